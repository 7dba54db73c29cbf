/*
 * Checks which tab a route's parameters lead to, running `hintOf` and `getBookTabindex` together
 * on one fixed set of tabs.
 */
import { getBookTabindex, hintOf, visibleTabsOf } from './tabs';

/**
 * Leaves rooms, Dining, shows and spa at 0 to 3; either spelling of the visibility flag is enough.
 */
const tabs = visibleTabsOf([
  { id: 'rooms', label: 'Rooms', isVisible: true },
  { id: 'nightlife', label: 'Nightlife', isVisible: false },
  { id: 'Dining', label: 'Dining', isVisible: false, is_visible: true },
  { id: 'shows', label: 'Shows', isVisible: true },
  { id: 'spa', label: 'Spa', isVisible: true },
]);

// `restaurants` is not a known word, so the last index, 2, decides. Index 7 is clamped to 3.
it.each([
  [{ extra: 'Restaurant' }, 2, 'Dining'],
  [{ extra: 'restaurants' }, 2, 'shows'],
  [{ extra: '', tab: 'Book' }, 2, 'rooms'],
  [{ extra: { fromHamburgerMenu: true } }, 1, 'Dining'],
  [{ extra: 'entertainment' }, 0, 'shows'],
  [{ extra: 'Nightlife' }, 1, 'Dining'],
  [{ extra: 'spa' }, 0, 'spa'],
  [undefined, 7, 'spa'],
])('%j after tab %i shows %s', (params, lastActive, shown) => {
  expect(tabs[getBookTabindex(tabs, hintOf(params), lastActive)].key).toBe(shown);
});
