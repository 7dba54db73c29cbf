/*
 * Exercises fetchFaqData with hand-made content and with the content of the sandbox. The first
 * test feeds it incomplete categories and expects a cleaned list, the second compares two
 * properties, and the last expects a failed or empty read to reject and to clear the stored list.
 */
import { entry } from '../../sandbox/content/entries.ts';
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn, turn } from '../testing/actions';
import { contentPages } from '../testing/contentPages';
import { fetchFaqData } from './faq';

const read = () => getStore().dispatch(fetchFaqData());
const state = () => getStore().getState();

it('gives every category all its fields, in the order of their keys, and skips what is no text', async () => {
  startSignedIn();
  // The key 2 is written after 'last' but comes first in the result, because Object.values lists
  // integer keys before the others. 'last' has text where a list belongs, so it ends with no
  // questions.
  const data = {
    last: { enable: '', label: null, faq: 'None yet' },
    2: {
      enable: 1,
      label: 'Key',
      navigation: 'key_faq',
      title: 'Digital Key',
      faq: [
        null,
        { question: 'How?', answer: 'Hold it\\n\\nto the lock' },
        { question: 'Why?' },
        { answer: 'So' },
        { question: 'Where?', answer: { text: 'Here' } },
        { enable: 0, question: 'How many?', answer: 2 },
      ],
    },
    gone: null,
  };
  // The FAQ entry stands second, so taking the first document of the response would find no
  // questions.
  contentPages([], [entry('SmJsonType', 'Others', { data: {} }), entry('SmJsonType', 'FAQs', { data })]);
  const list = {
    faq: [
      {
        enable: true,
        label: 'Key',
        navigation: 'key_faq',
        title: 'Digital Key',
        faq: [
          { enable: false, question: 'How?', answer: 'Hold it\n\nto the lock', isOpen: false },
          { enable: false, question: 'How many?', answer: '2', isOpen: false },
        ],
      },
      { enable: false, label: '', navigation: '', title: '', faq: [] },
    ],
  };
  expect(await read()).toEqual(list);
  expect(state()).toMatchObject({ faq: list, common: { overlayCount: 0 } });
});

it.each([
  ['SVR', 'main lobby'],
  ['MCR', 'river lobby'],
] as const)('answers at %s what its own guests ask', async (siteCode, place) => {
  startSignedIn({}, siteCode);
  const { faq } = await read();
  expect(faq.map(({ navigation }) => navigation)).toEqual(['checkin_faq', 'digitalkey_faq', 'checkout_faq']);
  expect(faq[0].faq.at(-1)?.answer).toContain(place);
});

it.each([
  ['the service fails', { status: 500 }],
  ['there are none', { status: 200, body: { data: {} } }],
])('tells the caller when %s, and keeps no old questions', async (_name, change) => {
  startSignedIn();
  // Fills the store first, so that the empty list at the end proves that the failure cleared it.
  await read();
  await turn('POST /content-system', change);
  await expect(read()).rejects.toThrow();
  expect(state()).toMatchObject({ faq: { faq: [] }, common: { overlayCount: 0 } });
});
