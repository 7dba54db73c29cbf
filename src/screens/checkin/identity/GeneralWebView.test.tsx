import { act, screen } from '@testing-library/react-native';
import * as alerts from '../../../../platform/alert';
import { getStore } from '../../../app/store/StoreHolder';
import { press, startCheckin } from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { pop } from '../../../utils/navigation';
import { GeneralWebView } from './GeneralWebView';

jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    const { View } = jest.requireActual('react-native');
    return <View testID="page" {...props} />;
  },
}));

const dataModal = {
  targetUrl: 'https://provider.example/authorize',
  idmeInterceptUrl: 'https://app.example/idme',
  closeConfirmationButtonCancel: 'END',
};
const below = ['drawerNav', 'id_verification_screen'];
const code = () => getStore().getState().checkin.idmeCode;
const page = () => screen.getByTestId('page').props;
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function goTo(url: string) {
  let isLoaded = true;
  await act(() => {
    isLoaded = page().onShouldStartLoadWithRequest({ url, isTopFrame: true });
  });
  return isLoaded;
}

beforeEach(async () => {
  await startCheckin();
  jest.useFakeTimers();
  const extra = { url: dataModal.targetUrl, title: 'ID.ME', dataModal, isFromIDme: true as const };
  await showScreens(
    { general_webview: GeneralWebView },
    ['id_verification_screen'],
    ['general_webview', { extra }],
  );
});
afterEach(() => jest.useRealTimers());

it("takes the first code that goes to the app's host, in a private page", async () => {
  expect(page().incognito).toBe(true);
  expect(await goTo('https://provider.example/step?code=theirs')).toBe(true);
  expect(await goTo('https://app.example/idme?error=access_denied')).toBe(true);
  expect(await goTo('https://app.example/other?code=a%2Fb')).toBe(false);
  expect(await goTo('https://app.example/idme?code=second')).toBe(true);
  expect([code(), openRoutes()?.at(-1)]).toEqual(['a/b', 'general_webview']);
  await wait(500);
  expect(openRoutes()).toEqual(below);
});

it.each([
  ['while the question is open', false],
  ['just after the guest has answered it', true],
])('keeps a code that comes %s', async (_name, hasAnswered) => {
  await press('back_navigation_header_right_btn');
  if (hasAnswered) await press('slideup_modal_cancel_btn');
  await goTo('https://app.example/idme?code=good');
  expect(getStore().getState().common.modalSlideUpData.isShow).toBe(false);
  await wait(1000);
  expect([code(), openRoutes()]).toEqual(['good', below]);
});

it('takes no second screen along when it is swiped away after the code', async () => {
  await goTo('https://app.example/idme?code=good');
  await act(() => pop());
  await wait(1000);
  expect(openRoutes()).toEqual(below);
});

const failToLoad = () =>
  act(() => page().onError({ preventDefault() {}, nativeEvent: { description: 'offline' } }));

it('leaves a page in place when the next one does not load', async () => {
  const alert = jest.spyOn(alerts, 'showAlert').mockImplementation();
  await act(() => page().onLoadEnd());
  await failToLoad();
  expect(page().source).toEqual({ uri: dataModal.targetUrl });
  expect(alert).toHaveBeenCalledTimes(1);
});

it('begins anew when the system has ended the page, and tells of one that keeps ending', async () => {
  const end = () => act(() => page().onContentProcessDidTerminate());
  await act(() => page().onLoadEnd());
  await end();
  expect(page().source).toEqual({ uri: dataModal.targetUrl });
  await act(() => page().onLoadEnd());
  await end();
  screen.getByText(/There was a problem/);
});

it('tells of a page that does not load, and can be ended', async () => {
  await failToLoad();
  screen.getByText(/There was a problem/);
  await press('back_navigation_header_right_btn');
  await press('slideup_modal_cancel_btn');
  await wait(300);
  expect([code(), openRoutes()]).toEqual(['cancel', below]);
});
