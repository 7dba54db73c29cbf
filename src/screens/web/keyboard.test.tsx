import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import * as system from '../../../platform/system';
import { startSignedIn } from '../../testing/actions';
import { showScreens } from '../../testing/screens';
import { VYOWebContentScreen } from '../casino/promotion/VYOWebContentScreen';
import { CardEntryPage } from '../payment/card/CardEntryPage';
import { NativeWebViewModal } from './NativeWebViewModal';

jest.mock('react-native-webview', () => ({
  WebView: () => {
    const { View } = jest.requireActual('react-native');
    return <View testID="page" />;
  },
}));

const { WebView } = jest.requireMock('react-native-webview');
const CardForm = () => (
  <CardEntryPage processor="shift4" summary={{}}>
    <WebView />
  </CardEntryPage>
);
const KEYBOARD = 300;

describe.each([
  ['the card form', CardForm],
  ['a booking or identity page', NativeWebViewModal],
  ['the stay page', VYOWebContentScreen],
])('%s', (_name, Screen) => {
  it.each([
    ['Android', true, true],
    ['Android', false, false],
    ['iOS', true, false],
  ])('on %s with the keyboard shown (%s) leaves its height free: %s', async (name, isVisible, expected) => {
    startSignedIn();
    jest.spyOn(system, 'isAndroid').mockReturnValue(name === 'Android');
    jest.spyOn(system, 'isIOS').mockReturnValue(name === 'iOS');
    jest
      .mocked(useKeyboardState)
      .mockImplementation((select) => select?.({ isVisible, height: KEYBOARD } as never));
    await showScreens({ web_view: Screen as never }, [
      'web_view',
      { extra: { targetUrl: 'https://resort.example' } },
    ]);
    const paddings = [];
    for (let view = (await screen.findByTestId('page')).parent; view; view = view.parent)
      paddings.push(StyleSheet.flatten(view.props.style)?.paddingBottom);
    expect(paddings.includes(KEYBOARD)).toBe(expected);
  });
});
