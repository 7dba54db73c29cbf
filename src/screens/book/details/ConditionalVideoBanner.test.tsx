/*
 * Renders the banner on a screen of its own and looks for the web view that plays the video. The
 * first group checks the address written into the player's page, then runs the injected script by
 * hand to see the player revealed. The second checks that no web view is created at all.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PATIENT, startAtVelmora } from '../../../testing/book';
import { showScreens } from '../../../testing/screens';
import { ConditionalVideoBanner } from './ConditionalVideoBanner';

const film = (uri: string) => ({ content: { uri }, is_video: true });

/**
 * Page takes no props, so playerOf must fill this before it renders the screen.
 */
let slides: ReturnType<typeof film>[];
const Page = () => <ConditionalVideoBanner banners={slides} />;

async function playerOf(...banners: ReturnType<typeof film>[]) {
  startAtVelmora();
  slides = banners;
  await showScreens({ shops: Page }, ['shops']);
  return screen.container.queryAll(({ type }) => type === 'RNCWebView')[0];
}

// An address without a query gains `?loop=1&controls=1`, its `&` escaped as `&#38;`. One that
// already has a `?` gets nothing added, and quotes and angle brackets cannot end the attribute.
it.each([
  ['https://videos.example/1', 'https://videos.example/1?loop=1&#38;controls=1'],
  ['https://videos.example/1?h=2', 'https://videos.example/1?h=2'],
  ['https://videos.example/?"><script>', 'https://videos.example/?&#34;&#62;&#60;script&#62;'],
])('plays %s, and shows it once the player has spoken', async (uri, source) => {
  const player = await playerOf(film(uri));
  expect(player.props.source.html).toContain(`<iframe src="${source}" `);
  expect(screen.getByTestId('book_details_video')).not.toBeVisible();
  const postMessage = (data: string) => fireEvent(player, 'message', { nativeEvent: { url: 'null', data } });
  const run = new Function('window', 'document', player.props.injectedJavaScript);
  run({ ReactNativeWebView: { postMessage } }, { readyState: 'complete', body: {} });
  await waitFor(() => expect(screen.getByTestId('book_details_video')).toBeVisible(), PATIENT);
});

// The second case has a video, but behind a picture, and the first slide alone decides.
it.each([
  ['an address that is not a web page', [film('javascript:alert(1)')]],
  ['a later slide', [{ ...film('/one.jpg'), is_video: false }, film('https://videos.example/clip.mp4')]],
])('starts no player for %s', async (_name, banners) => {
  expect(await playerOf(...banners)).toBeUndefined();
});
