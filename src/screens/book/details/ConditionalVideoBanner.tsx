import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebPage } from '../../../../platform/WebPage';
import { PHONE_WIDTH } from '../../../../platform/window';
import type { BannerSlide } from '../../../app/records/book';
import { Colors } from '../../../styles/Colors';
import { isWebAddress } from '../../../utils/bookingHost';
import { HomeBanner } from '../../../widgets/HomeBanner';
import { IMAGE_HEIGHT } from '../parallax';

type Props = {
  banners: BannerSlide[];
  /** Set while another screen covers this one. The player cannot be paused, so it is unmounted to stop its sound. */
  isStopped?: boolean;
};

/** The player of a video when that is the first slide, else all slides to swipe through. */
export function ConditionalVideoBanner({ banners, isStopped }: Props) {
  if (!banners[0]?.is_video) return <HomeBanner banners={banners} />;
  const { uri } = banners[0].content;
  if (!isWebAddress(uri)) return null;
  return <View style={styles.box}>{!isStopped && <Player key={uri} address={uri} />}</View>;
}

function Player({ address }: { address: string }) {
  const [isLoading, setIsLoading] = useState(true);
  const html = playerPage(address.includes('?') ? address : `${address}?loop=1&controls=1`);
  return (
    <View testID="book_details_video" style={[styles.player, isLoading && styles.unseen]}>
      <WebPage isPlayer source={{ html }} script={showWhenLoaded} onMessage={() => setIsLoading(false)} />
    </View>
  );
}

const asAttribute = (text: string) => text.replace(/[&"'<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Dark throughout, so that nothing flashes while the player loads. */
const playerPage = (address: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
  html, body, #cover { margin: 0; overflow: hidden; background: ${Colors.MONOCHROME_1}; }
  iframe, #cover { position: fixed; top: 0; left: 0; width: 100%; height: 100%; border: 0; }
  iframe { visibility: hidden; opacity: 0; transition: opacity 0.3s; }
  .loaded iframe { visibility: visible; opacity: 1; }
  .loaded #cover { display: none; }
</style>
<iframe src="${asAttribute(address)}" allow="autoplay; fullscreen; picture-in-picture"></iframe>
<div id="cover"></div>`;

/** "load" fires once the page's frames have loaded, which may be before this script runs. */
const showWhenLoaded = `
  const show = () => setTimeout(() => {
    document.body.className = 'loaded';
    ReactNativeWebView.postMessage('loaded');
  }, 500);
  if (document.readyState === 'complete') show();
  else window.addEventListener('load', show);`;

const styles = StyleSheet.create({
  box: { width: PHONE_WIDTH, height: IMAGE_HEIGHT, backgroundColor: Colors.MONOCHROME_1 },
  player: { flex: 1 },
  unseen: { opacity: 0 },
});
