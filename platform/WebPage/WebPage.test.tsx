import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps, Ref } from 'react';
import { Linking } from 'react-native';
import { cookieStore } from '../cookies';
import * as hardwareBack from '../hardwareBack';
import * as system from '../system';
import { WebPage } from './index';

const mockGoBack = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...props }: { ref: Ref<object> }) => {
    const { View } = jest.requireActual('react-native');
    jest.requireActual('react').useImperativeHandle(ref, () => ({ goBack: mockGoBack }));
    return <View testID="page" {...props} />;
  },
}));

const Stack = createStackNavigator();
const Page = () => <WebPage source={{ uri: 'https://resort.example' }} />;
const Cover = () => null;

it('leaves the back key to a screen that lies over the page', async () => {
  const onHardwareBack = jest.spyOn(hardwareBack, 'onHardwareBack');
  const navigation = createNavigationContainerRef<Record<string, undefined>>();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="page" component={Page} />
        <Stack.Screen name="cover" component={Cover} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => screen.getByTestId('page').props.onNavigationStateChange({ canGoBack: true }));
  const [pressBackKey] = onHardwareBack.mock.lastCall ?? [];
  expect(pressBackKey?.()).toBe(true);
  await act(() => navigation.navigate('cover'));
  expect(pressBackKey?.()).toBe(false);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});

async function show(props: ComponentProps<typeof WebPage>) {
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="page">{() => <WebPage {...props} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return screen.queryByTestId('page')?.props ?? {};
}

const site = { uri: 'https://resort.example/form' };
const ownText = { html: '<p>Terms</p>' };

it('hears the opened origin alone', async () => {
  const onMessage = jest.fn();
  const page = await show({ source: site, onMessage });
  for (const url of ['null', '', 'about:srcdoc', 'https://resort.example.net', 'https://resort.example/next'])
    page.onMessage({ nativeEvent: { url, data: url } });
  expect(onMessage.mock.calls).toEqual([['https://resort.example/next']]);
});

it('hears its script in an own text, but no frame that is as nameless as the page', async () => {
  const onMessage = jest.fn();
  const page = await show({ source: ownText, script: "ReactNativeWebView.postMessage('own')", onMessage });
  const postMessage = (data: string) => page.onMessage({ nativeEvent: { url: 'null', data } });
  postMessage('foreign');
  new Function('window', page.injectedJavaScript)({ ReactNativeWebView: { postMessage } });
  expect(onMessage.mock.calls).toEqual([['own']]);
});

it.each([
  [site, 'https://other.example', true, 'loads'],
  [site, 'about:srcdoc', false, 'loads'],
  [site, 'blob:https://resort.example/1', true, 'loads'],
  [site, 'tel:7025550101', true, 'opens outside'],
  [site, 'tel:7025550101', false, 'is refused'],
  [site, 'app://taken', true, 'is refused'],
  // Android's events have no such field.
  [site, 'https://taken.example', undefined, 'is refused'],
  [site, 'tel:7025550101', undefined, 'opens outside'],
  [ownText, 'about:blank', true, 'loads'],
  [ownText, 'https://cards.example', false, 'loads'],
  [ownText, 'https://resort.example', true, 'opens outside'],
  [ownText, 'mailto:desk@resort.example', true, 'opens outside'],
])('in %j, %s (top frame: %s) %s', async (source, url, isTopFrame, outcome) => {
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue();
  const page = await show({ source, onAddress: (address) => !address.includes('taken') });
  expect(page.originWhitelist).toEqual(['*']);
  expect(page.onShouldStartLoadWithRequest({ url, isTopFrame })).toBe(outcome === 'loads');
  expect(open.mock.calls).toEqual(outcome === 'opens outside' ? [[url]] : []);
});

it("drops a private page's cookies when it goes, but not those of a page that has opened since", async () => {
  const pages = (...keys: string[]) => (
    <NavigationContainer>
      {keys.map((key) => (
        <WebPage key={key} source={site} cookies={[]} />
      ))}
    </NavigationContainer>
  );
  const { rerender } = await render(pages('first'));
  await rerender(pages('first', 'second'));
  await cookieStore.replace(site.uri, [{ name: 'session', value: 'second' }]);
  await rerender(pages('second'));
  expect(await cookieStore.read(site.uri)).toHaveLength(1);
  await rerender(pages());
  expect(await cookieStore.read(site.uri)).toEqual([]);
});

describe('a posted page', () => {
  const source = {
    uri: 'https://vendor.example/launch',
    method: 'POST',
    headers: { key: '1' },
    body: '{}',
  } as const;
  const landing = 'https://games.example/spin/';
  const onAndroid = (answer: () => Promise<object>) => {
    jest.spyOn(system, 'isIOS').mockReturnValue(false);
    return jest.spyOn(globalThis, 'fetch').mockImplementation(answer as typeof fetch);
  };
  const speak = () => {
    for (const url of [landing, 'https://ads.example'])
      screen.getByTestId('page').props.onMessage({ nativeEvent: { url, data: url } });
  };

  it('is sent by the web view on iOS, and heard where it has landed', async () => {
    const onMessage = jest.fn();
    const page = await show({ source, cookies: [], onMessage });
    expect(page).toMatchObject({ source, incognito: true });
    for (const url of [landing, 'https://ads.example'])
      await act(() => page.onLoad({ nativeEvent: { url } }));
    speak();
    expect(onMessage.mock.calls).toEqual([[landing]]);
  });

  it("is sent by the app on Android, stands where it has landed and has the answer's cookies alone", async () => {
    await cookieStore.replace(landing, [{ name: 'former', value: 'guest' }]);
    const fetch = onAndroid(async () => {
      await cookieStore.replace(landing, [
        ...(await cookieStore.read(landing)),
        { name: 'game', value: '1' },
      ]);
      return { status: 201, url: landing, text: async () => 'Spin' };
    });
    const onMessage = jest.fn();
    const page = await show({ source, cookies: [], onMessage });
    const { uri, ...request } = source;
    expect(fetch.mock.calls).toEqual([[uri, expect.objectContaining(request)]]);
    expect(page).toMatchObject({ source: { html: 'Spin', baseUrl: landing }, incognito: false });
    expect(await cookieStore.read(landing)).toMatchObject([{ name: 'game' }]);
    speak();
    expect(onMessage.mock.calls).toEqual([[landing]]);
  });

  it('is not shown on Android when it is refused', async () => {
    onAndroid(async () => new Response('No', { status: 403 }));
    const onError = jest.fn();
    await show({ source, onError });
    expect(onError).toHaveBeenCalledWith(expect.any(String), 403);
    expect(screen.queryByTestId('page')).toBeNull();
  });
});
