import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { setSlideUpState } from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn } from '../testing/actions';
import * as analytics from '../utils/analytics';
import { SlideUpModal } from './SlideUpModal';

const calls: string[] = [];
const note = (name: string) => () => void calls.push(name);
const record = {
  isShow: true,
  textHeader: 'Leave check-in?',
  buttonDone: 'Continue',
  buttonCancel: 'End',
  listOption: [{ text: 'Share key', image: 1, onClick: note('option') }],
  buttonCloseAction: note('close'),
  analyticTracking: { isTracked: true, when: 'onShow', event: 'opened' },
};
const show = (data: object) => act(async () => getStore().dispatch(setSlideUpState({ ...record, ...data })));
const later = () => act(() => new Promise((resolve) => setTimeout(resolve, 350)));

beforeEach(async () => {
  calls.length = 0;
  startSignedIn();
  jest.spyOn(analytics, 'triggerAnalytics').mockImplementation(note('event') as never);
  await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <Provider store={getStore()}>
        <SlideUpModal />
      </Provider>
    </SafeAreaInsetsContext>,
  );
});

const done = { buttonDoneAction: note('done') };
const cancel = { buttonCancelAction: note('cancel') };

it.each<[string, string, object, string[], string[]]>([
  ['the primary button', 'slideUpModalDoneButton', done, [], ['done']],
  ['a primary button without a task', 'slideUpModalDoneButton', {}, ['close'], []],
  ['the secondary button', 'slideUpModalCancelButton', cancel, ['close'], ['cancel']],
  ['the cross', 'slideUpModalCloseButton', { ...done, ...cancel }, ['close'], []],
  ['a choice', 'Share keybutton', done, ['close', 'option'], []],
])('%s closes the sheet before its task begins', async (_, label, actions, atOnce, afterwards) => {
  await show(actions);
  await userEvent.press(screen.getByLabelText(label));
  expect(getStore().getState().common.modalSlideUpData).toEqual({ isShow: false, key: null });
  expect(calls).toEqual(['event', ...atOnce]);
  await later();
  expect(calls).toEqual(['event', ...atOnce, ...afterwards]);
});

it('takes no touch before it has stood still for a moment, whenever it opens', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const pass = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));
  const isGuarded = () => screen.queryByTestId('second_touch_guard') !== null;
  for (const textHeader of ['Leave check-in?', 'Check out?']) {
    await show({ textHeader });
    await pass(849);
    expect(isGuarded()).toBe(true);
    await pass(1);
    expect(isGuarded()).toBe(false);
  }
  jest.useRealTimers();
});

it('is reported once however often its content changes', async () => {
  await show({});
  await show({ textHeader: 'Still there?' });
  expect(screen.getByText('Still there?')).toBeTruthy();
  expect(calls).toEqual(['event']);
});
