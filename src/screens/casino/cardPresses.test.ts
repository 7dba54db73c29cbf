/*
 * Checks from one table what a press on a casino card reports and what it opens, for the slots
 * list and the promotions list. Navigation is a stub and openURL a spy, so each target can be read
 * back from the recorded calls.
 */
import * as links from '../../../platform/links';
import type { ContentCta } from '../../app/records/content';
import { startAtMarivel } from '../../testing/casino';
import { watchEvents } from '../../testing/events';
import { openCasinoPromotion, openSlotsCard } from './cardPresses';

const SLOTS = 'sma_action_slots_landing_card: Dice';
const OTHER = 'sma_action_other_casino_landing_card: Dice';
const presses = { slots: openSlotsCard, promotion: openCasinoPromotion };

// The columns are the list, the product type, the button's fields, the events in order and the
// target. A null button means a card without buttons, and a null target means that nothing opens.
it.each<[keyof typeof presses, string, Partial<ContentCta> | null, string[], object | string | null]>([
  ['slots', 'Casino', null, ['sma_error_slots_landing: Ctas Not Setup'], null],
  ['slots', 'Casino', { target: '' }, [SLOTS, 'sma_error_slots_landing: Link Not Setup'], null],
  [
    'slots',
    'Casino',
    { target: 'https://a.example' },
    [SLOTS],
    { name: 'web_view', params: { extra: { headerTitle: 'Dice' } } },
  ],
  ['slots', 'Casino', {}, [SLOTS], { name: 'book_details', params: { showType: 'Casino' } }],
  ['slots', 'tidewell', {}, [SLOTS], null],
  ['slots', 'Casino', { target: 'tel:1', target_type: 'Link' }, [SLOTS], 'tel:1'],
  ['promotion', 'Casino', null, ['sma_error_other_casino_landing: Ctas Not Setup'], null],
  ['promotion', 'Casino', { target: 'https://a.example', target_type: 'Link' }, [OTHER], 'https://a.example'],
  [
    'promotion',
    'Casino',
    { target_product_type: 'Restaurant' },
    [OTHER],
    {
      params: {
        showType: 'dining',
        data: { sitecore_id: 'dice', type: 'dining', product_type: 'dining', property: 'MCR' },
      },
    },
  ],
])('a %s card of the kind %s with the call %j', async (list, product_type, call, expectedEvents, opened) => {
  startAtMarivel();
  const events = watchEvents();
  // The spy outlives a row, so the calls of earlier rows are cleared.
  const openURL = jest.spyOn(links, 'openURL').mockClear().mockResolvedValue();
  const navigation = { dispatch: jest.fn(), goBack: jest.fn() };
  // The row's fields override the defaults, so {} stands for a content link to 'dice'.
  const mobile_ctas = call ? [{ target: 'dice', target_type: 'CONTENT', ...call } as ContentCta] : [];

  presses[list](
    Object.freeze({ sitecore_id: '1', onClickImageUrl: '', title: 'Dice', product_type, mobile_ctas }),
    navigation,
  );
  expect(await events()).toEqual(expectedEvents);
  const targets = [
    ...navigation.dispatch.mock.calls.map(([{ payload }]) => payload),
    ...openURL.mock.calls.flat(),
  ];
  // Arrays must match in length here, so the empty list proves that neither navigation nor a link
  // was used.
  expect(targets).toMatchObject(opened ? [opened] : []);
});
