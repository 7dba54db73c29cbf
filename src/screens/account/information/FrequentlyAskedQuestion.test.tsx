/*
 * Renders the question screen against a prepared content answer and checks the starting tab, the
 * opening of answers, the call to the property and the retry. Before each test an account is
 * started and the content request is answered with three categories, one of them disabled. The
 * tests then look at the rendered tabs and texts, at the store, and at a spy in place of the link
 * opener.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as links from '../../../../platform/links';
import { updateSelectedSettings } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { startAccount } from '../../../testing/account';
import { turn, turnBack } from '../../../testing/actions';
import { press, pressBackKey } from '../../../testing/payment';
import { showScreens } from '../../../testing/screens';
import { FrequentlyAskedQuestion } from './FrequentlyAskedQuestion';

/**
 * `navigation` is what the screen compares with its route data, so the category 'keys' is found by
 * 'keys_faq'.
 */
const category = (label: string, enable: boolean, faq: object[] = []) => ({
  enable,
  label,
  title: label,
  navigation: `${label}_faq`,
  faq,
});
const question = (name: string, enable = true) => ({ enable, question: `${name}?`, answer: `${name}!` });
/**
 * The disabled category stands first, so positions in this list and among the tabs differ: 'keys'
 * is third here and second on the screen.
 */
const data = {
  old: category('old', false),
  rooms: category('rooms', true, [question('Hidden', false), question('When'), question('Where')]),
  keys: category('keys', true),
};

const show = (start?: string) =>
  showScreens({ faq_screen: FrequentlyAskedQuestion }, ['faq_screen', { data: start }]);

beforeEach(async () => {
  await startAccount();
  await turn('/content-system', {
    status: 200,
    body: { data: { smJsonTypeCollection: { items: [{ data }] } } },
  });
});

// 'old_faq' belongs to a disabled category, which has no tab, so the first enabled one stays
// selected, as it does without a start value.
it.each([
  [undefined, 'rooms'],
  ['old_faq', 'rooms'],
  ['keys_faq', 'keys'],
])('opened with %s starts on %s', async (start, name) => {
  await show(start);
  await screen.findByRole('tab', { name, selected: true });
  expect(screen.getAllByRole('tab')).toHaveLength(2);
});

it('opens several answers at once, calls the property, and forgets the questions on leaving', async () => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue(undefined);
  getStore().dispatch(updateSelectedSettings({ ...appSettingsDefaults[0], checkInContact: '702 555 0100' }));
  await show();
  await press('faqcontent_data_question_1');
  await press('faqcontent_data_question_2');
  // The pattern takes one word followed by "?" or "!". 'When!' is still there after the second
  // press, so opening one answer does not close another.
  expect(screen.getAllByText(/^\w+[?!]$/).map(({ props }) => props.children)).toEqual([
    'When?',
    'When!',
    'Where?',
    'Where!',
  ]);
  await fireEvent.press(screen.getAllByText('Contact us')[0]);
  expect(openURL).toHaveBeenCalledWith('tel:+17025550100');
  await pressBackKey();
  // Leaving unmounts the screen, and the cleanup of its loading effect puts an empty list in the
  // store.
  await waitFor(() => expect(getStore().getState().faq.faq).toEqual([]));
});

it('says that the questions could not be read, and reads them again when asked', async () => {
  await turnBack();
  // Served for one request only, so the retry gets a different answer, one with a 'Digital Key'
  // category.
  await turn('/content-system', {
    status: 200,
    body: { data: { smJsonTypeCollection: { items: [] } } },
    times: 1,
  });
  await show('digitalkey_faq');
  await press('faq_retry_btn');
  await screen.findByRole('tab', { name: 'Digital Key', selected: true });
});
