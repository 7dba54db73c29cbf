/*
 * Drives the booking form, the rooms list and a room's page through the store and the navigator,
 * with the platform's alert and network modules mocked. A test seeds the store with
 * `startSignedIn`, mounts screens with `showScreens`, then presses controls and reads the outcome
 * from the current route, the store or the text on screen. Network state, clock and time zone
 * outlive a single test, so the hooks put them back.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { showAlert } from '../../../../platform/alert';
import { fetchNetworkState } from '../../../../platform/network';
import { fetchRoomDetailsService, updateRoomDetailsAction } from '../../../actions/rooms';
import { SIGNED_OUT } from '../../../app/constants/ownActionTypes';
import type { ContentCta, RoomDetailsContent } from '../../../app/records/content';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { emptyRoom } from '../../../content/transformers/rooms';
import { startSignedIn, turn, turnBack } from '../../../testing/actions';
import { openRoutes, showScreens } from '../../../testing/screens';
import { moment } from '../../../utils/moment';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { stayRecordOf } from '../dates/days';
import { BookRooms } from './BookRooms';
import { FloorPlan } from './FloorPlan';
import { openRoomCard } from './openRoomCard';
import { RoomDescription } from './RoomDescription';
import { RoomDetails } from './RoomDetails';
import { RoomsList } from './RoomsList';

jest.mock('../../../../platform/alert');
jest.mock('../../../../platform/network');
jest.mock('expo-video', () => ({ useVideoPlayer: (source: string) => source, VideoView: 'VideoView' }));

const [svr, mcr] = appSettingsDefaults;
const common = { selectedSettingsAction: svr, appSettingsAction: appSettingsDefaults };
const content = 'POST /content-system';
const press = async (testID: string) => fireEvent.press(await screen.findByTestId(testID));
const opened = () => navigationRef.getCurrentRoute();
const setOnline = (isConnected: boolean) =>
  jest.mocked(fetchNetworkState).mockResolvedValue({ type: 'wifi', isConnected, isInternetReachable: null });
const cta = (target_type: ContentCta['target_type'], target: string): ContentCta => ({
  title: '',
  cta_type: 'Primary',
  target_type,
  target,
});

// `clearAllMocks` forgets calls but keeps return values, so `setOnline(true)` is needed to undo an
// offline state left by the test before.
beforeEach(() => {
  jest.clearAllMocks();
  setOnline(true);
});

describe('the form', () => {
  const bookDateValues = stayRecordOf({ start: '2026-12-09', end: '2027-01-02' });
  const query = (rooms: number, adults: number) =>
    `&checkin=12/9/2026&checkout=1/2/2027&rooms=${rooms}&adults=${adults}&subchan=MAP`;

  let now: jest.SpyInstance;
  // The time is read in moment's default zone at the moment of the call, so a test that changes
  // the zone has to do so before it sets the clock.
  const setClock = (time: string) => now.mockReturnValue(moment(time).valueOf());
  beforeEach(() => {
    now = jest.spyOn(Date, 'now');
    setClock('2026-12-09 23:59');
  });
  // Without an argument, `setDefault` drops the default zone; otherwise the Los Angeles zone would
  // leak into later tests.
  afterEach(() => {
    now.mockRestore();
    moment.tz.setDefault();
  });

  // The form starts with 1 room and 2 adults. Five presses on each button would give 6 rooms and
  // -3 adults, so the expected 4 and 1 show both limits.
  it('asks the picked property for at most four rooms and at least one guest', async () => {
    startSignedIn({ common, book: { bookDateValues } });
    await showScreens({ book_rooms: BookRooms }, ['book_rooms']);
    await press('bookroom_location_toggle');
    await press('svr_select_location_btn_1');
    for (let times = 0; times < 5; times++) {
      await press('bookroom_increaseroom_btn');
      await press('bookroom_decreaseadults_btn');
    }
    await press('bookroom_checkavailability_btn');
    expect(opened()?.params).toMatchObject({
      extra: {
        headerTitle: 'BOOK A ROOM',
        targetUrl: mcr.endPoints?.shr + query(4, 1),
        isEncryptCookie: true,
      },
    });
    // The choice made in the form counts for this booking alone: the app's selected property stays
    // the first one.
    expect(getStore().getState()).toMatchObject({
      book: { tapFromBookTab: true },
      common: { selectedSettingsAction: svr },
    });
  });

  // Midnight of 9 December in New York is 21:00 on the 8th in Los Angeles, so an address worked
  // out from that instant in the new zone would ask for 12/8. The expected one still says 12/9.
  it('asks for the days that it shows after the phone has moved west', async () => {
    moment.tz.setDefault('America/New_York');
    startSignedIn({
      common,
      book: { bookDateValues: stayRecordOf({ start: '2026-12-09', end: '2027-01-02' }) },
    });
    moment.tz.setDefault('America/Los_Angeles');
    setClock('2026-12-08 12:00');
    await showScreens({ book_rooms: BookRooms }, ['book_rooms']);
    await press('bookroom_checkavailability_btn');
    expect(opened()?.params).toMatchObject({ extra: { targetUrl: svr.endPoints?.shr + query(1, 2) } });
  });

  // Neither the property nor the list of settings is passed here, only the code 'MCR', and the
  // engine's address must still be the one in the defaults.
  it('finds the engine when the settings have lost their hosts', async () => {
    startSignedIn({ book: { bookDateValues } }, 'MCR');
    await showScreens({ book_rooms: BookRooms }, ['book_rooms']);
    await press('bookroom_checkavailability_btn');
    expect(opened()?.params).toMatchObject({ extra: { targetUrl: mcr.endPoints?.shr + query(1, 2) } });
  });

  it.each<[string, () => Promise<unknown>]>([
    [
      'the guest comes back to it',
      async () => {
        await act(() => navigateToPage(navigationRef, 'shops'));
        await act(() => navigationRef.goBack());
      },
    ],
    [
      'the app wakes up',
      () =>
        act(() => {
          // Plays a return to the foreground by calling the listeners recorded on the mocked
          // `addEventListener`. Earlier calls were cleared before the test, so these belong to
          // this one.
          for (const [, handler] of jest.mocked(AppState.addEventListener).mock.calls) handler('active');
        }),
    ],
    ['its button is pressed', () => press('bookroom_checkavailability_btn')],
  ])('drops a stay whose first day has passed when %s', async (_name, happen) => {
    startSignedIn({ common, book: { bookDateValues } });
    await showScreens({ book_rooms: BookRooms }, ['book_rooms']);
    screen.getByText(bookDateValues.label);
    setClock('2026-12-10 00:01');
    await happen();
    await screen.findByText('Select Dates');
    // The stale stay must not reach the engine: even after a press on the button, the form is
    // still the top route.
    expect(openRoutes()).toEqual(['drawerNav', 'book_rooms']);
  });

  it('forgets the dates of a guest who signs out, and asks for new ones', async () => {
    startSignedIn({ common, book: { bookDateValues } });
    getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
    await showScreens({ book_rooms: BookRooms }, ['book_rooms']);
    expect(screen.getByTestId('bookroom_checkavailability_btn')).toBeDisabled();
    await fireEvent.press(screen.getByText('Select Dates'));
    expect(opened()).toMatchObject({ name: 'select_dates', params: { extra: { siteId: null } } });
  });
});

describe('the list', () => {
  const link = cta('Link', 'https://b.example?a b&propertyid=9');
  const page = cta('Content', 'king');
  // The expected address keeps its space unescaped, since `openRoomCard` asks only for
  // `ignoresCase`, and ends with the property's brand id.
  const booking = {
    name: 'web_view',
    params: { extra: { targetUrl: `${link.target}&${svr.brandId}`, isEncryptCookie: true } },
  };

  // The columns are the test's name, the card's calls to action, its product type, `isLink` and
  // the expected route. The second row has another link first and the page last, which shows that
  // the last entry of the matching type is taken. An empty target counts as no entry, so the last
  // row stays on the start screen.
  it.each<[string, ContentCta[], string, boolean | undefined, object]>([
    [
      'a card opens its room',
      [link, page],
      'Room',
      undefined,
      { name: 'room_details', params: { detailsId: 'king' } },
    ],
    ['BOOK opens the last link', [cta('Link', 'https://other.example'), link, page], 'Room', true, booking],
    ['a room without a page is booked', [link], 'Room', undefined, booking],
    [
      'an offer has a product page',
      [page],
      'Rooms-Offers',
      false,
      { name: 'book_details', params: { showType: 'roomExperiences' } },
    ],
    [
      'a partner gets its own address',
      [cta('Link', 'https://partner.example/king')],
      'Room',
      true,
      { name: 'web_view', params: { extra: { targetUrl: 'https://partner.example/king' } } },
    ],
    ['an empty link leads nowhere', [cta('Link', '')], 'Room', true, { name: 'drawerNav' }],
  ])('%s', async (_name, mobile_ctas, product_type, isLink, route) => {
    startSignedIn({ common });
    await showScreens({});
    openRoomCard(
      { sitecore_id: '1', onClickImageUrl: 'king', product_type, mobile_ctas },
      navigationRef,
      isLink,
    );
    await waitFor(() => expect(opened()).toMatchObject(route));
  });

  it('tells of a failed read without an alert, and reads again on request', async () => {
    startSignedIn({ common });
    // The content service answers 500 until `turnBack`, which has to run before the retry for the
    // second read to succeed.
    await turn(content, { status: 500 });
    await showScreens({ rooms_suites: RoomsList }, ['rooms_suites']);
    await screen.findByTestId('rooms_list_failed');
    await turnBack();
    await press('rooms_list_retry_btn');
    await screen.findByText('Deluxe King');
    expect(showAlert).not.toHaveBeenCalled();
  });

  it('alerts once when no room leads anywhere', async () => {
    const products_list = [{ sitecore_id: '1', onClickImageUrl: 'attic', title: 'Attic', mobile_ctas: [] }];
    const products_by_category = [{ category_title: 'Rooms', category_section: 1, products_list }];
    startSignedIn({
      common,
      rooms: { roomsListActions: { description: '', filters: [], products_by_category } },
    });
    setOnline(false);
    await showScreens({ rooms_suites: RoomsList }, ['rooms_suites']);
    await screen.findByTestId('rooms_list_empty');
    await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(1));
  });
});

const describing = (room: RoomDetailsContent) => () => <RoomDescription room={room} />;

describe('the page of a room', () => {
  // The id that the page asks for is the prefix plus the name, such as `rooms-and-suites/attic`; a
  // record dispatched by hand carries the same value as its slug.
  const open = (name: string) =>
    showScreens({ room_details: RoomDetails, floor_plan: FloorPlan }, [
      'room_details',
      { detailsId: `rooms-and-suites/${name}` },
    ]);

  it('leads to the floor plan and back, and to the engine', async () => {
    startSignedIn({ common });
    await open('deluxe-king');
    await press('rooms_roomdetails_floorplan_view_btn');
    await press('floor_plan_navigation_pop');
    expect(openRoutes()).toEqual(['drawerNav', 'room_details']);
    await press('rooms_roomdetails_bookroom_btn');
    expect(opened()?.params).toMatchObject({
      extra: {
        headerTitle: 'Book A Room',
        targetUrl: expect.stringContaining('subchan=MAP'),
        isEncryptCookie: true,
      },
    });
  });

  it('does not take the late answer for the room before, also when it could not ask for its own', async () => {
    startSignedIn({ common });
    setOnline(false);
    await open('corner-suite');
    await screen.findByTestId('rooms_roomdetails_failed');
    await getStore().dispatch(fetchRoomDetailsService('rooms-and-suites/deluxe-king'));
    // Absence takes time to prove: the search goes on for 100 ms, and its rejection is the pass.
    await expect(screen.findByText('Deluxe King', {}, { timeout: 100 })).rejects.toThrow();
    setOnline(true);
    // The network mock has to report a connection before this action is dispatched, as the page
    // reads its room again in response.
    getStore().dispatch({ type: 'CONNECTION_STATUS', payload: { isConnected: true } });
    await screen.findByText('Corner Suite');
  });

  it('says that it is gone, and offers no second try', async () => {
    startSignedIn({ common });
    await open('no-such-room');
    await screen.findByText('This page is no longer available.');
    expect(screen.queryByTestId('rooms_roomdetails_retry_btn')).toBeNull();
  });

  // The é becomes %C3%A9 and the bare space %20, while the %20 already in `A%20B` must not turn
  // into %2520.
  it("escapes the editor's booking address, and nothing in it twice", async () => {
    startSignedIn({ common });
    // With the network reported as down, the record dispatched below is what the page has to show.
    setOnline(false);
    await open('attic');
    const mobile_ctas = [cta('Link', 'https://b.example?room=Café King&rate=A%20B')];
    const room = { ...emptyRoom(), slug: 'rooms-and-suites/attic', mobile_ctas };
    await act(() => void getStore().dispatch(updateRoomDetailsAction(room)));
    await press('rooms_roomdetails_bookroom_btn');
    expect(opened()?.params).toMatchObject({
      extra: { targetUrl: expect.stringContaining('https://b.example?room=Caf%C3%A9%20King&rate=A%20B&') },
    });
  });

  it('shows its video and its tour, and no button that leads nowhere', async () => {
    startSignedIn({ common });
    setOnline(false);
    await open('attic');
    const room = {
      ...emptyRoom(),
      slug: 'rooms-and-suites/attic',
      video_link: 'https://video.example/attic',
      room_virtual_tour_link: 'https://tour.example',
      mobile_ctas: [cta('Link', '')],
    };
    await act(() => void getStore().dispatch(updateRoomDetailsAction(room)));
    await screen.findByTestId('rooms_roomdetails_video_container');
    expect(screen.queryByTestId('rooms_roomdetails_bookroom_btn')).toBeNull();
    await press('rooms_roomdetails_virtualroom_view_btn');
    expect(opened()?.params).toMatchObject({
      extra: { headerTitle: 'VIRTUAL ROOM', targetUrl: 'https://tour.example' },
    });
  });

  // The texts are joined without separators: `LongEXPLOREPLAN` is the description, the upper-cased
  // section title and the floor plan's title. The long description wins over the short one.
  it.each([
    [{}, ''],
    [{ short_description: 'Short' }, 'Short'],
    [{ description: 'Long', short_description: 'Short', room_floor_plan_image: 'a.png' }, 'LongEXPLOREPLAN'],
    [{ room_virtual_tour_link: 'https://tour.example' }, 'EXPLORETOUR'],
  ])('tells of %j', async (fields, text) => {
    startSignedIn({ common });
    // All three titles are filled in for each row, so the first two rows show that a title alone
    // does not bring up its section.
    const titles = {
      room_exploring_options_title: 'Explore',
      room_floor_plan_title: 'Plan',
      room_virtual_tour_title: 'Tour',
    };
    const Page = describing({ ...emptyRoom(), ...titles, ...fields });
    await showScreens({ drawerNav: Page });
    expect(screen.getByTestId('rooms_roomdetails_container')).toHaveTextContent(text);
  });
});
