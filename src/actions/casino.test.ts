/*
 * Checks that a failed second read of the casino content leaves the store as the first read filled
 * it.
 */
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn, turn } from '../testing/actions';
import { fetchOtherCasino, fetchSlots } from './casino';

it('keeps the games and promotions that it has when new ones cannot be read', async () => {
  startSignedIn({}, 'MCR');
  const { dispatch, getState } = getStore();
  const readBoth = () => Promise.all([dispatch(fetchSlots()), dispatch(fetchOtherCasino())]);
  await readBoth();
  const { casino } = getState();
  expect(casino).toMatchObject({
    slotsLandingData: {
      products_by_category: [{ category_title: 'New Slots' }, { category_title: 'High Limit' }],
    },
    otherCasinoLandingData: { casino_list: [{ title: 'Saturday Table Tournament' }, {}, {}] },
  });
  // From here on content requests are answered with 500, so both repeated reads fail.
  await turn('POST /content-system', { status: 500 });
  await readBoth();
  // `casino` was captured after the first read; a count of 0 shows that the failures also released
  // the overlay.
  expect(getState()).toMatchObject({ casino, common: { overlayCount: 0 } });
});
