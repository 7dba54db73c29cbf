/*
 * Presses cards of each list with different product types and checks where they lead, with which
 * parameters, and what is reported. Navigation is a mock, so the target is read from the action it
 * was given, while the store is the real one.
 */
import { getStore } from '../../../app/store/StoreHolder';
import { received } from '../../../testing/actions';
import { startAtVelmora } from '../../../testing/book';
import { openNightlife, openRestaurant, openShow } from './cardPress';

const lists = { dining: openRestaurant, shows: openShow, nightlife: openNightlife };

/**
 * `product` is spread last and so overrides the default fields. Each press must also raise the
 * `tapFromBookTab` flag, whatever the target. The result joins the target's name and params with
 * the reported events.
 */
async function pressCard(list: keyof typeof lists, product: object) {
  const { events } = startAtVelmora();
  const navigation = { dispatch: jest.fn(), goBack: jest.fn() };
  lists[list]({ sitecore_id: 'id', title: 'Title', onClickImageUrl: 'page', ...product }, navigation);
  await received();
  expect(getStore().getState().book.tapFromBookTab).toBe(true);
  return { ...navigation.dispatch.mock.lastCall?.[0].payload, events: events() };
}

/**
 * Expected for cards of the shows list only, as `openShow` alone passes it.
 */
const eventName = 'solmere_error_shows_landing';

// Types are given capitalized to show that case does not matter; an empty or null type falls back
// to the list's own. A restaurant in the nightlife list becomes `dining` but keeps
// `isFromNightLife`.
it.each([
  ['dining', 'Restaurant', { showType: 'dining', isFromDining: true, selectedLocId: '1' }],
  ['dining', '', { showType: 'dining', isFromShow: false, selectedLocId: '1' }],
  ['dining', 'Experience', { showType: 'experiences', selectedLocId: '1' }],
  ['shows', 'Show', { showType: 'shows', isFromShow: true, eventName }],
  ['shows', null, { showType: 'shows', isFromShow: false, eventName }],
  ['shows', 'Venue', { showType: 'venue', isFromShow: false, eventName }],
  ['nightlife', '', { showType: 'nightlife', isFromNightLife: true }],
  ['nightlife', 'Restaurant', { showType: 'dining', isFromNightLife: true }],
] as const)('a card of the %s list with the type %j', async (list, product_type, origin) => {
  const { name, params, events } = await pressCard(list, { product_type });
  expect([name, params]).toEqual([
    'book_details',
    { ...origin, data: expect.objectContaining({ product_type }) },
  ]);
  expect(events).toEqual([`solmere_action_${origin.showType}_landing_card`]);
});

// The press is still reported as a `shows` card, although the web view opens in place of the
// details page.
it('a show with a secure address of its own opens there', async () => {
  expect(await pressCard('shows', { onClickImageUrl: 'https://tickets.example' })).toMatchObject({
    name: 'web_view',
    params: { extra: { headerTitle: 'Title', targetUrl: 'https://tickets.example' } },
    events: ['solmere_action_shows_landing_card'],
  });
});
