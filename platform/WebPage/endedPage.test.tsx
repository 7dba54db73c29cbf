import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { WebPage } from './index';
import type { WebPageProps } from './types';

let mockSystem = 'ios';
jest.mock('react-native-webview', () => ({
  get WebView() {
    return jest.requireActual(`react-native-webview/lib/WebView.${mockSystem}`).default;
  },
}));

const ended = { ios: 'onContentProcessDidTerminate', android: 'onRenderProcessGone' };
const view = () => screen.container.queryAll(({ type }) => type === 'RNCWebView').at(0);
const end = () => act(() => view()?.props[ended[mockSystem as keyof typeof ended]]({ nativeEvent: {} }));

async function turnTo(state: AppStateStatus) {
  Object.assign(AppState, { currentState: state });
  const [, listen] = jest.mocked(AppState.addEventListener).mock.lastCall ?? [];
  await act(() => listen?.(state));
}

async function open(props: Partial<WebPageProps> = {}) {
  await render(
    <NavigationContainer>
      <WebPage source={{ uri: 'https://resort.example/form' }} {...props} />
    </NavigationContainer>,
  );
  return view();
}

describe.each(['ios', 'android'])('a page that %s has ended', (system) => {
  beforeEach(() => {
    mockSystem = system;
  });

  it('is opened in a new view, once the guest is back', async () => {
    const onGone = jest.fn();
    const first = await open({ onGone });
    await end();
    expect(onGone).toHaveBeenCalledTimes(1);
    expect(view()).toBeDefined();
    expect(view()).not.toBe(first);

    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    await turnTo('background');
    await end();
    expect(view()).toBeUndefined();
    await turnTo('active');
    expect(view()?.props.newSource).toEqual({ uri: 'https://resort.example/form' });
  });

  it('is given up when it ends again and again', async () => {
    const onError = jest.fn();
    await open({ onError });
    await end();
    expect(onError).not.toHaveBeenCalled();
    await end();
    expect(onError).toHaveBeenCalledTimes(1);
    expect(view()).toBeUndefined();
  });
});

it('is not posted a second time', async () => {
  mockSystem = 'ios';
  const onError = jest.fn();
  await open({
    source: { uri: 'https://vendor.example/', method: 'POST', headers: {}, body: '{}' },
    onError,
  });
  await end();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(view()).toBeUndefined();
});
