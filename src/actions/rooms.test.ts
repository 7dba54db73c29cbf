/*
 * Runs both room reads through the shared table of answered and failed cases, then covers what a
 * table cannot express. One test lets two page reads overlap and expects the page that was asked
 * for last. The other asks for a room that has no page and expects the caller's own analytics
 * event.
 */
import { AnalyticsTracker } from '../app/analytics/tracker';
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn, testActions, turn } from '../testing/actions';
import { fetchRoomDetailsService, fetchRoomListService } from './rooms';

const route = 'POST /content-system';
const king = 'rooms-and-suites/deluxe-king';
const suite = 'rooms-and-suites/corner-suite';

testActions([
  {
    name: 'fetchRoomListService',
    overlay: false,
    action: fetchRoomListService,
    route,
    state: { rooms: { roomsListActions: { description: '', filters: [], products_by_category: [] } } },
    answered: ['rooms.roomsListActions'],
    stored: {
      rooms: {
        roomsListActions: {
          products_by_category: [
            { category_title: 'Rooms' },
            { category_title: 'Packages' },
            { category_title: 'Suites' },
          ],
        },
      },
    },
    failed: ['rooms.roomsListActions'],
    storedOnFailure: { rooms: { roomsListActions: null } },
  },
  {
    name: 'fetchRoomDetailsService',
    overlay: false,
    action: () => fetchRoomDetailsService(king),
    route,
    answered: ['rooms.roomDetails'],
    stored: { rooms: { roomDetails: { title: 'Deluxe King' } } },
    failed: [],
  },
]);

it('shows the room that was opened last, whatever answer comes last', async () => {
  startSignedIn();
  // The delay is spent on one request, the king's. Its answer therefore comes after the suite's
  // although it was asked for earlier.
  await turn(route, { delay: 50, times: 1 });
  const first = getStore().dispatch(fetchRoomDetailsService(king));
  await getStore().dispatch(fetchRoomDetailsService(suite));
  // The check has to wait for the slow read too, or it would pass before the late answer had a
  // chance to replace the suite.
  await first;
  expect(getStore().getState().rooms.roomDetails?.title).toBe('Corner Suite');
});

it('reports a room without a page under the name that the caller gives', async () => {
  startSignedIn();
  const track = jest.spyOn(AnalyticsTracker, 'track').mockResolvedValue(undefined);
  const event = { linkName: 'Link Not Setup', linkId: 'no-room', eventName: 'sma_state_room' };
  await getStore().dispatch(fetchRoomDetailsService('no-room', event));
  // The tracking may still be pending when the dispatch resolves, so it gets 20 ms.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(track).toHaveBeenCalledWith(event.eventName, expect.objectContaining({ action_link_id: 'no-room' }));
});
