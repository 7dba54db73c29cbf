import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import * as system from '../../../platform/system';
import { PHONE_WIDTH } from '../../../platform/window';
import { updateHomeReservations } from '../../actions/home';
import { getStore } from '../../app/store/StoreHolder';
import { showScreens } from '../../testing/screens';
import { startStay } from '../../testing/stays';
import { navigateToPage, navigationRef } from '../../utils/navigation';
import { ReservationCarousel } from './ReservationCarousel';

function book(count: number) {
  const table = { restaurant_name: 'Noodles', booked_date_time: '2090-01-01T19:00:00' };
  const dining_reservations = Array.from({ length: count }, (_, id) => ({
    ...table,
    reservation_id: String(id),
  }));
  return act(async () => getStore().dispatch(updateHomeReservations({ dining_reservations })));
}

async function show(count: number) {
  const spies = startStay();
  await book(count);
  await showScreens({ drawerNav: ReservationCarousel });
  return spies;
}

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it.each([
  [1, 1, 0, 0],
  [4, 4, 0, 4],
  [7, 4, 1, 5],
])(
  '%i reservations give %i cards, %i tile and %i dots, and one page event',
  async (count, cards, tiles, dots) => {
    const { report } = await show(count);
    expect(screen.getAllByTestId('mobile_itinerary_card_container')).toHaveLength(cards);
    expect(screen.queryAllByText('VIEW ALL')).toHaveLength(tiles);
    expect(screen.queryAllByTestId(/^data_dots_/)).toHaveLength(dots);
    await book(2);
    expect(report.mock.calls).toEqual([
      ['sma_page_vozorerizo_homescreen', expect.objectContaining({ totalReservation: cards + tiles })],
    ]);
  },
);

it.each([
  [5, [3]],
  [2, [1]],
  [0, []],
])('Android returns to the card in view, or the last of the %i that are left', async (left, indexes) => {
  jest.useFakeTimers();
  jest.spyOn(system, 'isAndroid').mockReturnValue(true);
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockImplementation();
  await show(4);
  const size = { width: PHONE_WIDTH, height: 250 };
  await fireEvent.scroll(screen.getByTestId('homepersonalized_banner_reservation_carousel'), {
    nativeEvent: {
      contentOffset: { x: 3 * (PHONE_WIDTH - 40), y: 0 },
      layoutMeasurement: size,
      contentSize: size,
    },
  });
  await act(async () => navigateToPage(navigationRef, 'itinerary'));
  await book(left);
  await act(async () => jest.advanceTimersByTime(1000));
  expect(scroll.mock.calls.map(([{ index }]) => index)).toEqual(indexes);
});
