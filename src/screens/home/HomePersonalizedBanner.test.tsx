import { act, screen } from '@testing-library/react-native';
import { updateLoadReservation } from '../../actions/home';
import { getStore } from '../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { jane, startSignedIn } from '../../testing/actions';
import { showScreens } from '../../testing/screens';
import { HomePersonalizedBanner } from './HomePersonalizedBanner';

type State = NonNullable<Parameters<typeof startSignedIn>[0]>;

const nobody = { login: { status: false } };
const wallet = { pointBalanceProgressBar: { siteCode: 'SVR', playerId: jane.playerId, pointBalance: {} } };
const stay = (check_in_date: string) =>
  ({ homeReservations: { room_reservations: [{ status: 'RESERVED', check_in_date }] } }) as State['home'];

function show(state: State) {
  startSignedIn({ common: { selectedSettingsAction: appSettingsDefaults[0] }, ...state });
  return showScreens({ Home: HomePersonalizedBanner }, ['Home']);
}

it.each<[State, string]>([
  [{ auth: nobody }, 'Welcome to\nSolmere Velmora'],
  [{ auth: nobody, common: { selectedSettingsAction: null } }, 'Welcome'],
  [{ auth: { login: { ...jane, profileName: '  mary-ANN ' } } }, 'Welcome, Mary Ann'],
  [{ auth: { login: { ...jane, profileName: 'Old' }, userProfile: { firstName: 'JANE' } } }, 'Welcome, Jane'],
  [{}, 'Welcome, '],
])('greets %j', async (state, greeting) => {
  await show(state);
  expect(screen.getByRole('header', { name: /Welcome/ }).props.children).toBe(greeting);
});

const GUEST = 'homepersonalized_guest_content';
const LIST = 'homepersonalized_banner_reservation_list';
const CARD = 'reward_card_no_reservation_container';
const FIND = 'homepersonalized_banner_view_cant_find_reservation';

const shownParts = () => [GUEST, LIST, CARD, FIND].filter((id) => screen.queryByTestId(id));

it.each<[string, State, string[]]>([
  ['a visitor', { auth: nobody }, [GUEST]],
  ['a member with a stay', { wallet, home: stay('2099-01-01T15:00:00') }, [LIST]],
  ['a member whose stay has lapsed', { wallet, home: stay('2020-01-01T15:00:00') }, [CARD, FIND]],
  ['a member whose balance came first', { wallet, home: { isLoadReservation: true } }, []],
  ['a member whose stays cannot be read', { wallet }, [CARD, FIND]],
  ['a member of whom nothing has come yet', { home: { isLoadReservation: true } }, []],
])('shows %s what there is', async (_name, state, shown) => {
  await show(state);
  expect(shownParts()).toEqual(shown);
});

it('leaves her balance where it is while stays that could not be read are asked for again', async () => {
  await show({ wallet, home: { isLoadReservation: true } });
  for (const isReading of [false, true]) {
    await act(async () => getStore().dispatch(updateLoadReservation(isReading)));
    expect(shownParts()).toEqual([CARD, FIND]);
  }
});
