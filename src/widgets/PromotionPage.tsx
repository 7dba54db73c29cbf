import { useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import { WebPage } from '../../platform/WebPage';
import { AppConstants } from '../app/constants/AppConstants';
import { OffersStyles } from '../styles/OffersStyles';
import type { Launch } from '../utils/promotionLaunch';

type Props = {
  url: string;
  launch: Launch;
  onExit: () => void;
  onLoadEnd: () => void;
  /** `status` is set when the vendor responded with an HTTP error instead of the game. */
  onError: (reason: string, status?: number) => void;
};

/** Forwards the "GoBack" message that the game's frame posts when the guest wants to leave. */
const FORWARD_EXIT = `addEventListener('message', ({ data }) => {
  try {
    const message = typeof data === 'string' ? JSON.parse(data) : data;
    if (message?.action === 'GoBack') window.ReactNativeWebView.postMessage(JSON.stringify(message));
  } catch {}
});`;

function isExit(text: string) {
  try {
    const { event, action } = JSON.parse(text);
    return event === 'ROUTE' && action === 'GoBack';
  } catch {
    return false;
  }
}

/** A promotion's game. It is made for landscape, so it is rendered rotated. */
export function PromotionPage({ url, launch, onExit, onLoadEnd, onError }: Props) {
  const [{ width, height }, setSize] = useState<Pick<LayoutRectangle, 'width' | 'height'>>({
    width: 0,
    height: 0,
  });
  const headers = {
    'Ocp-Apim-Subscription-Key': AppConstants.AZURE_SUBSCRIPTION_KEY_PROMO,
    ...launch.headers,
  };

  const shift = (height - width) / 2;
  const turned = {
    width: height,
    height: width,
    transform: [{ rotate: '90deg' }, { translateY: shift }, { translateX: shift }],
  };
  return (
    <View
      testID="promo_web_container"
      style={styles.container}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      <View style={[OffersStyles.webContainer, turned]}>
        <WebPage
          source={{ uri: url, method: 'POST', headers, body: launch.body }}
          cookies={[]}
          script={FORWARD_EXIT}
          onMessage={(text) => isExit(text) && onExit()}
          onLoadEnd={onLoadEnd}
          onError={onError}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
});
