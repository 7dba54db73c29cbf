import { act } from '@testing-library/react-native';
import { handleDynamicLink } from '../../actions/dynamicLink';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { followInvitations } from '../../screens/sharewith/followInvitations';
import { AuthService } from '../../services/AuthService';
import { doLogout } from '../../services/session';
import { received } from '../../testing/actions';
import { startCheckin } from '../../testing/payment';
import { openRoutes, showScreens } from '../../testing/screens';
import { guardCheckin } from '../../utils/checkinGuard';
import { navigateToNamed, navigationRef, pop } from '../../utils/navigation';
import { AppConstants } from '../constants/AppConstants';
import { getValueDB, PREF_KEYS, setValueDB } from '../preferences/PrefManager';
import { setSlideUpState } from '../store/commonActions';
import { getStore } from '../store/StoreHolder';
import { reloadConnection } from './connection';
import { handleOpenURL } from './links';

const APP = AppConstants.LIVE_ACTIVITY.HOST_STG;
const INVITATION = `https://${AppConstants.DYNAMIC_LINK_PREFIX}/secondary_sharewith?token=a`;
const STEPS = ['drawerNav', 'profile_check_in', 'payment_summary_screen', 'shift4_credit_card_screen'];

const state = () => getStore().getState();
const isTop = (name: string) => () => openRoutes()?.at(-1) === name;
const link = (url: string) => () => handleOpenURL({ url });

/** Does something, and lets all that follows from it happen. */
async function perform(action: () => unknown, ms = 200) {
  await act(async () => void action());
  await act(() => jest.advanceTimersByTimeAsync(ms));
}

beforeEach(async () => {
  const settings = { ...appSettingsDefaults[0], forceUpdateProperties: { tnc_version: '2' } };
  await startCheckin({ common: { selectedSettingsAction: settings } });
  await setValueDB(PREF_KEYS.LOGIN_INFO, '{"status":true}');
  await setValueDB(PREF_KEYS.TNC_VERSION, '1');
  await setValueDB(PREF_KEYS.IS_TC_ACCEPTED, true);
  await setValueDB(PREF_KEYS.IS_PROPERTY_SELECTED, true);
  await showScreens({});
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  for (const name of STEPS.slice(1)) await perform(() => navigateToNamed(navigationRef, name));
});
afterEach(() => void jest.useRealTimers());

describe.each<[string, () => unknown, () => boolean]>([
  ['a link to a tab', link(`${APP}dining`), isTop('Book')],
  ['a link to a page', link(`${APP}dining?onClickImageUrl=steak`), isTop('book_details')],
  ['a link of the other property', link(`${APP}inbox?siteCode=MCR`), isTop('change_property_screen')],
  [
    'an invitation of the other property',
    link(`${INVITATION}&siteCode=MCR`),
    isTop('change_property_screen'),
  ],
  ['an invitation', link(INVITATION), () => Boolean(state().shareWith.dynamicLink)],
  ['new terms', () => getStore().dispatch(reloadConnection()), () => !getValueDB(PREF_KEYS.IS_TC_ACCEPTED)],
])('%s', (_name, interrupt, hasHappened) => {
  it('does not wait for a check-in that has sent no payment', async () => {
    await perform(interrupt);
    expect(hasHappened()).toBe(true);
  });

  it('waits from the payment on until the last step is left', async () => {
    guardCheckin();
    await perform(interrupt);
    expect([hasHappened(), openRoutes()]).toEqual([false, STEPS]);
    await perform(() => pop(2));
    expect(hasHappened()).toBe(false);
    await perform(() => pop());
    expect(hasHappened()).toBe(true);
  });
});

it('follows the last of several links that waited, and still asks for new terms', async () => {
  guardCheckin();
  await perform(() => getStore().dispatch(reloadConnection()));
  await perform(link(`${APP}dining?onClickImageUrl=steak`));
  await perform(link(`${INVITATION}&siteCode=MCR`));
  await perform(() => pop(3));
  expect(openRoutes()).toEqual(['drawerNav', 'change_property_screen']);
  expect(getValueDB(PREF_KEYS.IS_TC_ACCEPTED)).toBe(false);
});

it('holds up an invitation that was under way when the payment went out', async () => {
  getStore().dispatch(handleDynamicLink(INVITATION));
  const end = followInvitations();
  guardCheckin();
  await perform(() => {}, 5000);
  expect([await received('/gateway/sharewith'), openRoutes()]).toEqual([[], STEPS]);
  await perform(() => pop(3), 5000);
  end();
  expect(openRoutes()).toEqual(['drawerNav', 'error_share_with']);
});

it('asks for no new terms over an open key', async () => {
  await perform(link(`${APP}digitalkey?confirmationId=1`));
  await perform(() => getStore().dispatch(reloadConnection()));
  expect([getValueDB(PREF_KEYS.IS_TC_ACCEPTED), openRoutes()?.at(-1)]).toEqual([true, 'digital_key_screen']);
});

it('opens the key at once', async () => {
  guardCheckin();
  await perform(link(`${APP}digitalkey?confirmationId=1`));
  expect(openRoutes()).toEqual([...STEPS, 'digital_key_screen']);
});

it('lets nothing wait after a sign-out, nor for the next check-in', async () => {
  jest.spyOn(AuthService, 'logout').mockResolvedValue();
  guardCheckin();
  await perform(link(`${APP}dining`));
  await perform(doLogout);
  expect(openRoutes()).toEqual(['drawerNav', 'Book']);
  await perform(() => navigateToNamed(navigationRef, 'payment_summary_screen'));
  await perform(link(`${APP}dining`));
  expect(openRoutes()).toEqual(['drawerNav', 'Book']);
});

it.each([`${APP}dining`, `${APP}dining?siteCode=MCR`, INVITATION])(
  'closes the slide-up when %s is followed, and no sooner',
  async (url) => {
    guardCheckin();
    await perform(() => getStore().dispatch(setSlideUpState({ isShow: true, textHeader: 'Payment failed' })));
    await perform(link(url));
    expect(state().common.modalSlideUpData.isShow).toBe(true);
    await perform(() => pop(3));
    expect(state().common.modalSlideUpData.isShow).toBe(false);
  },
);
