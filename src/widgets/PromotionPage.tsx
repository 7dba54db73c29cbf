import { useEffect, useEffectEvent, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import { sendHttp } from '../../platform/http';
import { WebPage } from '../../platform/WebPage';
import { AppConstants } from '../app/constants/AppConstants';
import type { Launch } from '../utils/promotionLaunch';

type Props = {
  url: string;
  launch: Launch;
  onExit: () => void;
  onLoadEnd: () => void;
  /** With a status: the vendor has answered, but not with the game. */
  onError: (reason: string, status?: number) => void;
};

/** The game's own frame tells it that the guest wants to leave. */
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

/** Web views send no headers with a POST on Android, so the app itself asks for the page. */
const fetchGame = (url: string, { headers, body }: Launch) =>
  sendHttp({
    method: 'POST',
    url,
    headers: { 'Ocp-Apim-Subscription-Key': AppConstants.AZURE_SUBSCRIPTION_KEY_PROMO, ...headers },
    body,
  });

/** A promotion's game. It is made for a phone held sideways, so it is drawn turned. */
export function PromotionPage({ url, launch, onExit, onLoadEnd, onError }: Props) {
  const [html, setHtml] = useState<string | null>(null);
  const [{ width, height }, setSize] = useState<Pick<LayoutRectangle, 'width' | 'height'>>({
    width: 0,
    height: 0,
  });
  const load = useEffectEvent(() =>
    fetchGame(url, launch).then(
      ({ status, body }) =>
        status === 200 ? setHtml(body) : onError(`The game answered with status ${status}`, status),
      (error) => onError(String(error)),
    ),
  );
  useEffect(() => void load(), []);

  const turned = {
    width: height,
    height: width,
    left: (width - height) / 2,
    top: (height - width) / 2,
  };
  return (
    <View
      testID="promo_web_container"
      style={styles.container}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {html !== null && (
        <View style={[styles.game, turned]}>
          <WebPage
            source={{ html, baseUrl: url }}
            cookies={[]}
            script={FORWARD_EXIT}
            onMessage={(text) => isExit(text) && onExit()}
            onLoadEnd={onLoadEnd}
            onError={onError}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  game: { position: 'absolute', transform: [{ rotate: '90deg' }] },
});
