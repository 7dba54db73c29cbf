import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList, View } from 'react-native';
import * as system from '../../../platform/system';
import { PHONE_WIDTH } from '../../../platform/window';
import { setIsHomeScreen, updateHomeReservations } from '../../actions/home';
import { useAppSelector } from '../../app/store/hooks';
import { getStore } from '../../app/store/StoreHolder';
import { showScreens } from '../../testing/screens';
import { startStay } from '../../testing/stays';
import { navigateToPage, navigationRef } from '../../utils/navigation';
import { MemberContent } from './MemberContent';

const LIST = 'homepersonalized_banner_reservation_carousel';

const Banner = () => (
  <MemberContent
    hasReservation={useAppSelector(({ home }) => Boolean(home.homeReservations?.dining_reservations?.length))}
  />
);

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
  await showScreens({ drawerNav: Banner });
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
    await book(0);
    await book(2);
    expect(report.mock.calls.filter(([name]) => name?.startsWith('sma_page'))).toEqual([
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
  await fireEvent.scroll(screen.getByTestId(LIST), {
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

it('Android builds the list anew only for a change that comes behind another screen', async () => {
  jest.spyOn(system, 'isAndroid').mockReturnValue(true);
  const list = () => screen.getByTestId(LIST, { includeHiddenElements: true });
  await show(3);
  const first = list();
  await book(4);
  await act(async () => navigateToPage(navigationRef, 'itinerary'));
  expect(list() === first).toBe(true);
  await book(2);
  expect(list() === first).toBe(false);
});

it('keeps where the first card stood when it was first laid out in front', async () => {
  await show(2);
  // The test renderer's views share one mocked `measure`, which never calls back by default.
  const { measure } = (View as unknown as { prototype: { measure: jest.Mock } }).prototype;
  const layOut = (pageY: number) => {
    measure.mockImplementation((answer) => answer(25, 20, 342, 250, 25, pageY));
    const { parent: frame } = screen.getAllByTestId('mobile_itinerary_card_container')[0];
    return act(async () => frame?.props.onLayout());
  };
  await layOut(100);
  await act(async () => getStore().dispatch(setIsHomeScreen(true)));
  for (const pageY of [0, 200, 300]) await layOut(pageY);
  expect(getStore().getState().common.sizeReservation).toMatchObject({ height: 250, width: 342, pageY: 200 });
});
