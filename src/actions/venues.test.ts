/*
 * Checks the reads of shops, transportation and experiences against the sandbox content route. The
 * table covers a good answer and a failure of each action, and the two tests after it cover an
 * answer without data and a change of property.
 */
import { PROPERTY_CHANGED } from '../app/constants/ownActionTypes';
import { getStore } from '../app/store/StoreHolder';
import { received, startSignedIn, testActions, turn } from '../testing/actions';
import { fetchRoomDetailsService, fetchRoomListService } from './rooms';
import { fetchExperienceList, fetchShopList, fetchTransportationData } from './venues';

const route = 'POST /content-system';
/**
 * Serves both as the list held before a read and as the expected result of an answer whose data is
 * null.
 */
const noExperiences = { products_by_category: [], product_type: 'experience' as const };

testActions([
  {
    name: 'fetchShopList',
    overlay: false,
    action: fetchShopList,
    route,
    state: { shops: { shopListAction: { shop_list: [] } } },
    answered: ['shops.shopListAction'],
    stored: {
      shops: {
        shopListAction: {
          shop_list: expect.arrayContaining([expect.objectContaining({ title: 'Sol & Sand' })]),
        },
      },
    },
    failed: [],
  },
  {
    name: 'fetchTransportationData',
    overlay: false,
    action: fetchTransportationData,
    route,
    answered: ['transportation.transportationAction'],
    failed: [],
  },
  {
    name: 'fetchExperienceList',
    overlay: false,
    action: fetchExperienceList,
    route,
    state: { experiences: { experienceListAction: noExperiences } },
    answered: ['experiences.experienceListAction'],
    failed: ['experiences.experienceListAction'],
    storedOnFailure: { experiences: { experienceListAction: null } },
  },
]);

// The same answer has two meanings: the experiences become an empty list, while the shops stay
// null and the failure is logged under the service name 'fetchShopData', not under the name of the
// action.
it('takes an answer without data for no experiences, but for shops that could not be read', async () => {
  startSignedIn();
  await turn(route, { status: 200, body: { data: null } });
  await getStore().dispatch(fetchExperienceList());
  await getStore().dispatch(fetchShopList());
  expect(getStore().getState()).toMatchObject({
    experiences: { experienceListAction: noExperiences },
    shops: { shopListAction: null },
  });
  expect(JSON.stringify(await received('/log'))).toMatch('fetchShopData');
});

it('lets go of all that was read at the other property', async () => {
  startSignedIn();
  const { dispatch, getState } = getStore();
  // Flattens the four slices into one list of their filled fields. Five reads that fill one field
  // each give 5, and a field that outlives the change of property would show up in the last check.
  const held = () => {
    const { rooms, shops, transportation, experiences } = getState();
    return Object.values({ ...rooms, ...shops, ...transportation, ...experiences }).filter(Boolean);
  };
  // Wrapped because this read needs the page of a room, while the others in the loop are called
  // without arguments.
  const readRoom = () => fetchRoomDetailsService('rooms-and-suites/deluxe-king');
  for (const read of [
    fetchRoomListService,
    readRoom,
    fetchShopList,
    fetchTransportationData,
    fetchExperienceList,
  ])
    await dispatch(read());
  expect(held()).toHaveLength(5);
  dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'MCR', by: 'drawer' } });
  expect(held()).toEqual([]);
});
