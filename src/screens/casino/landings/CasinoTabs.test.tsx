/*
 * Drives the casino tabs through the real store and checks which landing appears, what is
 * remembered and what is fetched again. The tabs come either from the stored footer settings or
 * from the entry that openFromMenu passes as a route parameter. Cases that need a failing service
 * set it before the screen opens, because the landing loads its cards on showing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { fetchOtherCasino, fetchSlots } from '../../../actions/casino';
import { getCombinedPromotionsList } from '../../../actions/offers';
import { PROPERTY_CHANGED } from '../../../app/constants/ownActionTypes';
import { getStore } from '../../../app/store/StoreHolder';
import { turn, turnBack } from '../../../testing/actions';
import { currentParams, PATIENT, press } from '../../../testing/book';
import { startAtMarivel } from '../../../testing/casino';
import { watchEvents } from '../../../testing/events';
import { showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { CasinoTabs } from './CasinoTabs';

const slots = { navigation: 'slots', text: 'Slots' };
const navigationTabs = { 'MCR-CASINO': [slots, { navigation: 'other', text: 'More' }] };
const text = (words: string) => screen.findByText(words, {}, PATIENT);
const casino = () => getStore().getState().casino;
const openFromMenu = (entry: typeof slots & { sign_in_required?: boolean }) =>
  showScreens({ casino_tab_screen: CasinoTabs }, [
    'casino_tab_screen',
    { extra: { fromHamburgerMenu: true, subMenus: [entry] } },
  ]);

it("shows the footer's tabs, remembers the last, and opens a card without changing it", async () => {
  // The remembered index 2 lies outside the two tabs, so the screen falls back to index 0 and
  // shows the slots first.
  startAtMarivel({}, { common: { navigationTabs }, casino: { lastOpenedCasinoTab: 2 } });
  const events = watchEvents();
  await showScreens({ Casino: CasinoTabs }, ['Casino']);
  await text('Copper Canyon');
  await fireEvent.press(screen.getByText('MORE'));
  const card = await text('Free Lessons at Noon');
  // The cards are kept as text, because an object held by reference would change along with the
  // store and the comparison below would pass even after a change in place.
  const held = JSON.stringify(casino().otherCasinoLandingData);
  await fireEvent.press(card);

  expect(currentParams()).toMatchObject({
    showType: 'casino',
    data: { product_type: 'casino', type: 'Other Casino' },
  });
  expect(JSON.stringify(casino().otherCasinoLandingData)).toBe(held);
  expect(casino().lastOpenedCasinoTab).toBe(1);
  expect(await events()).toContain('solmere_action_other_landing: More');
});

it("shows the menu's one tab without a bar, and a failure with a way to try again", async () => {
  // The footer's tabs are in the store here as well, yet the menu's single entry is the one shown,
  // since fromHamburgerMenu takes precedence.
  startAtMarivel({}, { common: { navigationTabs } });
  await turn('POST /content-system', { status: 500 });
  await openFromMenu(slots);
  await screen.findByTestId('slotslanding_failed', {}, PATIENT);
  await turnBack();
  await press('slotslanding_retry_btn');
  await text('Copper Canyon');
  expect(screen.getByText('CASINO')).toBeTruthy();
  expect(screen.queryByRole('tab')).toBeNull();
});

it('shows the other cards again after a visit to promotions that have none', async () => {
  startAtMarivel();
  await openFromMenu({ navigation: 'other', text: 'More' });
  await text('Free Lessons at Noon');
  await act(() => navigateToPage(navigationRef, 'Offers'));
  // This fetch empties the cards that both screens share, so their return below depends on the
  // landing loading them again when it regains focus.
  await act(() => getStore().dispatch(getCombinedPromotionsList('', false, '')));
  await act(() => navigationRef.goBack());
  await text('Free Lessons at Noon');
});

it('orders the rows by the number of their section', async () => {
  // The row with the empty section is dropped, while '0' is a non-empty string and stays. Sorting
  // by number gives 0, 2, 10; sorting as text would put 10 before 2.
  const products_by_category = ['10', '', '2', '0'].map((section) => ({
    category_title: `Row ${section}`,
    category_section: section,
    product_type: '',
    products_list: [{ sitecore_id: section, onClickImageUrl: '' }],
  }));
  startAtMarivel({}, { casino: { slotsLandingData: { products_by_category } } });
  // With the service failing, the rows can come from nowhere but the stored data.
  await turn('POST /content-system', { status: 500 });
  await openFromMenu(slots);
  expect(screen.getAllByText(/^Row/).map(({ props }) => props.children)).toEqual([
    'Row 0',
    'Row 2',
    'Row 10',
  ]);
});

it("leaves a members' tab empty without a profile", async () => {
  startAtMarivel();
  // The same entry without sign_in_required does show its landing in the cases above, so the flag
  // alone makes the difference.
  await openFromMenu({ ...slots, sign_in_required: true });
  expect(screen.queryByTestId('slotslanding_container')).toBeNull();
});

it("keeps none of one property's cards for the other", async () => {
  startAtMarivel();
  const { dispatch } = getStore();
  await Promise.all([dispatch(fetchSlots()), dispatch(fetchOtherCasino())]);
  // This proves that both lists were filled; without it the null check below could pass though
  // nothing had been loaded.
  expect([casino().slotsLandingData, casino().otherCasinoLandingData]).not.toContain(null);
  dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'SVR', by: 'drawer' } });
  expect(casino()).toMatchObject({ slotsLandingData: null, otherCasinoLandingData: null });
});
