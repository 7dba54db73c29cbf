import { getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { SiteCode } from '../app/records/settings';
import { getStore } from '../app/store/StoreHolder';
import { loadRemoteConfigData, remoteConfig } from '../services/remoteConfig';
import { startSignedIn } from '../testing/actions';
import { getSiteCode } from '../utils/site';
import { changeProperty } from './propertyChange';

const preferences = jest.requireActual<typeof import('../app/preferences/DBManager')>(
  '../app/preferences/DBManager',
);

const values = {
  app_feature_flags_SVR: '{"faq":true}',
  app_feature_flags_MCR: '{"shift4":true}',
  footer_navigation_svr: '[{"navigation":"home","text":"SVR"}]',
  footer_navigation_mcr: '[{"navigation":"home","text":"MCR"}]',
};
const keyCard = { accessGrantId: 'grant' };

beforeEach(async () => {
  startSignedIn({
    common: { isAppMaintenanceAck: true },
    home: { currentTab: 'Rewards', recommendations: ['old'] },
    offers: { lastActiveOffersTab: 1 },
    wallet: { compDollarExpirationList: null, pointBalanceProgressBarError: true },
    digitalKey: { listDigitalKey: [keyCard] as never },
  });
  jest.spyOn(remoteConfig, 'getAll').mockReturnValue(values);
  await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, 'SVR');
  await setValueDB(PREF_KEYS.SELECTED_LOCATION, '0');
  loadRemoteConfigData();
});

const inForce = () => {
  const { common, home, offers, wallet, digitalKey } = getStore().getState();
  return {
    siteCode: getSiteCode(),
    stored: [getValueDB(PREF_KEYS.SELECTED_LOCATION), getValueDB(PREF_KEYS.SELECTED_SITE_CODE)],
    settings: common.selectedSettingsAction?.siteCode,
    flags: common.featureFlags,
    footer: common.appFooterData[0].text,
    isNoticeRead: common.isAppMaintenanceAck,
    tab: home.currentTab,
    recommendations: home.recommendations,
    keys: digitalKey.listDigitalKey,
    offersTab: offers.lastActiveOffersTab,
    balanceError: wallet.pointBalanceProgressBarError,
  };
};
const atMcr = {
  siteCode: 'MCR',
  stored: ['1', 'MCR'],
  settings: 'MCR',
  flags: { shift4: true },
  footer: 'MCR',
};
const anew = { isNoticeRead: false, tab: 'Home', recommendations: null, keys: [] };
const asBefore = { isNoticeRead: false, tab: 'Rewards', recommendations: ['old'], keys: [keyCard] };

it.each([
  ['drawer', { ...anew, offersTab: -1, balanceError: false }],
  ['link', { ...anew, offersTab: 1, balanceError: true }],
  ['search', { ...asBefore, offersTab: -1, balanceError: true }],
] as const)('a change by the %s brings all of the other property', async (by, more) => {
  await getStore().dispatch(changeProperty('MCR', by));
  expect(inForce()).toEqual({ ...atMcr, ...more });
});

it('loads the stays of the new property', async () => {
  await getStore().dispatch(changeProperty('MCR', 'drawer'));
  const load = () => getStore().getState().home.homeReservations?.room_reservations;
  while (!load()) await new Promise(setImmediate);
  expect(load()).toMatchObject([{ reservation_id: '600001' }, { reservation_id: '600002' }]);
});

it('drops a change that still waits for the tabs', async () => {
  const change = { siteCode: 'MCR' as SiteCode, isChange: true };
  getStore().dispatch({ type: 'CHANGE_LOCATION', payload: change });
  await getStore().dispatch(changeProperty('SVR', 'drawer'));
  expect(getSiteCode()).toBe('SVR');
  expect(JSON.parse(getValueDB(PREF_KEYS.LOC_CHANGE_FMR) || '')).toEqual({
    siteCode: 'SVR',
    isChange: false,
  });
});

it('does not fall back to the old property when its choice cannot be stored', async () => {
  const { setValue } = preferences;
  jest
    .spyOn(preferences, 'setValue')
    .mockImplementation((key, ...rest) =>
      key === 'selectedSiteCode' ? Promise.reject(new Error('full')) : setValue(key, ...rest),
    );
  await getStore().dispatch(changeProperty('MCR', 'link'));
  expect(inForce()).toMatchObject({ siteCode: 'MCR', settings: 'MCR', tab: 'Home' });
});
