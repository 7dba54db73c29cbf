import * as device from '../../platform/device';
import { openPreferences } from '../../platform/preferences';
import { getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { getStore, init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { appSettingsDefaults } from '../config/appSettingsDefaults';
import { remoteConfigDefaults } from '../config/remoteConfigDefaults';
import { getAppUpdateType } from '../utils/appVersion';
import {
  getSavedRemoteConfigData,
  loadRemoteConfigData,
  remoteConfig,
  updateRemoteConfigStore,
} from './remoteConfig';

/** The operator's texts for both properties; the notices tell whose they are. */
const good = (settings: unknown = appSettingsDefaults) => ({
  app_feature_flags_SVR: '{"digitalKey":true}',
  app_feature_flags_MCR: '{"checkOut":true}',
  app_under_maintenance_svr: '{"maintenanceTitle":"SVR"}',
  app_under_maintenance_mcr: '{"maintenanceTitle":"MCR"}',
  app_endpoints_SVR: '{"FAQ":"https://example.com/svr"}',
  app_endpoints_MCR: '{"FAQ":"https://example.com/mcr"}',
  footer_navigation_svr: '[{"navigation":"home","text":"SVR"}]',
  footer_navigation_mcr: '[{"navigation":"home","text":"MCR"}]',
  app_update_notification: '{"forceUpdateProperties":{"app_update_force_version":"2.0"}}',
  app_settings: JSON.stringify(settings),
});

async function load(values: Record<string, string>, keys?: string[]) {
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(JSON.stringify(values)));
  await remoteConfig.fetch();
  await remoteConfig.activate();
  loadRemoteConfigData(keys);
  // The copy is written in the background.
  await new Promise(setImmediate);
}

function inForce() {
  const { common, endpoints } = getStore().getState();
  return {
    flags: common.featureFlags,
    notice: common.appUnderMaintenance.maintenanceTitle,
    endpoints: endpoints.urls,
    footer: common.appFooterData.map(({ text }) => text),
    update: common.appUpdateData?.forceUpdateProperties?.app_update_force_version,
    site: common.selectedSettingsAction?.siteCode,
  };
}

const restart = () => init(createAppStore);

describe.each([
  ['SVR', 0, { digitalKey: true }, 'https://example.com/svr'],
  ['MCR', 1, { checkOut: true }, 'https://example.com/mcr'],
] as const)('at %s', (site, position, flags, faq) => {
  const expected = { flags, notice: site, endpoints: { FAQ: faq }, footer: [site], update: '2.0', site };

  beforeEach(async () => {
    restart();
    jest.spyOn(console, 'log').mockImplementation();
    await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, site);
    await setValueDB(PREF_KEYS.APP_SETTINGS, '');
    await setValueDB(PREF_KEYS.REMOTE_CONFIG_CACHE_DATA, '{}');
  });

  it('takes over the values of this property only, and has them at the next start', async () => {
    await load(good());
    expect(inForce()).toEqual(expected);
    restart();
    updateRemoteConfigStore([], getSavedRemoteConfigData());
    expect(inForce()).toEqual(expected);
  });

  it('starts with the built-in values when the operator sets none for it', async () => {
    await load({ app_update_notification: '{}' });
    const suffix = site.toLowerCase() as 'svr' | 'mcr';
    expect(inForce()).toMatchObject({
      flags: remoteConfigDefaults[`app_feature_flags_${site}`],
      notice: remoteConfigDefaults[`app_under_maintenance_${suffix}`].maintenanceTitle,
      endpoints: remoteConfigDefaults[`app_endpoints_${site}`],
      footer: ['Home', 'Offers', 'Rewards', 'Book'],
      site,
    });
  });

  it('goes back to the built-in value of what the operator withdraws', async () => {
    await load(good());
    const { footer_navigation_svr: _, footer_navigation_mcr: __, ...others } = good();
    await load(others, [`footer_navigation_${site.toLowerCase()}`]);
    expect(inForce()).toEqual({ ...expected, footer: ['Home', 'Offers', 'Rewards', 'Book'] });
  });

  it.each([undefined, 'null', '[]', '""', '', '{}', '{"enableApp', 'over', '0', 'false'])(
    'ends a notice and a forced update with the value %j, and keeps the other settings',
    async (text) => {
      jest.replaceProperty(device, 'appVersion', '1.0');
      const notice = `app_under_maintenance_${site.toLowerCase()}`;
      const lockouts = {
        [notice]: '{"enableAppMaintenance":true}',
        app_update_notification: good().app_update_notification,
      };
      const lockedOut = () => {
        const { appUnderMaintenance, appUpdateData, featureFlags } = getStore().getState().common;
        return [appUnderMaintenance.enableAppMaintenance, getAppUpdateType(appUpdateData), featureFlags];
      };
      const startAgain = () => {
        restart();
        updateRemoteConfigStore([], getSavedRemoteConfigData());
      };

      await load({ ...good(), ...lockouts });
      startAgain();
      expect(lockedOut()).toEqual([true, 'FORCE', flags]);
      const ended = Object.fromEntries(Object.keys(lockouts).map((key) => [key, text as string]));
      await load({ ...good(), ...ended }, Object.keys(lockouts));
      expect(lockedOut().slice(0, 2)).toEqual([false, '']);
      startAgain();
      expect(lockedOut()).toEqual([false, '', flags]);
    },
  );

  it.each(['<html>', '"text"', 'null', '7', ''])(
    'keeps the settings when every value is %j',
    async (text) => {
      await load(good());
      const broken = Object.fromEntries(Object.keys(good()).map((key) => [key, text]));
      await load(broken);
      const { notice: _, update: __, ...settings } = expected;
      expect(inForce()).toMatchObject(settings);
      restart();
      await load(broken);
      expect(getStore().getState().common.selectedSettingsAction?.siteCode).toBe(site);
    },
  );

  it('finds the last good values of a property whose new ones are broken', async () => {
    await load(good());
    const other = site === 'SVR' ? 'MCR' : 'SVR';
    await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, other);
    await load(good());
    const ofThisProperty = Object.keys(good()).filter((key) => key.toUpperCase().endsWith(`_${site}`));
    await load({ ...good(), ...Object.fromEntries(ofThisProperty.map((key) => [key, '{"cut'])) });
    await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, site);
    loadRemoteConfigData();
    const { notice: _, ...settings } = expected;
    expect(inForce()).toMatchObject(settings);
  });

  it('takes groups that screens rely on from the built-in settings of the same property', async () => {
    const own = {
      ...appSettingsDefaults[position],
      locationName: 'Renamed',
      dining: null,
      bookSection: 'rooms',
      drawerMenu: ['Book a Room', null],
    };
    const settings = [{}, {}].map((other, i) => (i === position ? own : other));
    await load(good(settings));
    const { dining, bookSection, drawerMenu, endPoints } = appSettingsDefaults[position];
    expect(getStore().getState().common.selectedSettingsAction).toMatchObject({
      locationName: 'Renamed',
      dining,
      bookSection,
      drawerMenu,
      endPoints,
    });
    expect(getStore().getState().common.appSettingsAction?.[1 - position]).toMatchObject({
      siteCode: appSettingsDefaults[1 - position].siteCode,
    });
  });

  it('changes nothing but what the operator names', async () => {
    const suffix = site.toLowerCase() as 'svr' | 'mcr';
    const directions = { title: 'How do I get to my room?', descLine: 'From the lobby:' };
    const checkIn = { checkinModal: { roomDirectionTooltipModalMM: directions } };
    await load({
      // A property without changes of its own may be left out.
      app_settings: JSON.stringify(position === 0 ? [{ checkIn }] : [null, { checkIn }]),
      app_update_notification: '{"forceUpdateProperties":{"app_update_force_version":"9.0"}}',
      [`app_under_maintenance_${suffix}`]: '{"enableAppMaintenance":true}',
    });
    const { common } = getStore().getState();
    const expected = structuredClone(appSettingsDefaults);
    Object.assign(expected[position].checkIn?.checkinModal ?? {}, {
      roomDirectionTooltipModalMM: {
        ...appSettingsDefaults[position].checkIn?.checkinModal?.roomDirectionTooltipModalMM,
        ...directions,
      },
    });
    expect(common.appSettingsAction).toEqual(expected);
    expect(common.appUpdateData?.forceUpdateProperties).toEqual({
      ...remoteConfigDefaults.app_update_notification.forceUpdateProperties,
      app_update_force_version: '9.0',
    });
    expect(common.appUnderMaintenance).toEqual({
      ...remoteConfigDefaults[`app_under_maintenance_${suffix}`],
      enableAppMaintenance: true,
    });
  });

  // Without these, nothing is restricted, offered or sold, or a built-in rule or text applies.
  it.each([
    { physicalKeyRoomRestriction: [] },
    { roomTypeCategory: [] },
    { bookSection: [] },
    { drawerMenu: [] },
    { tmApiKey: null },
    { retainIDtimeout: null },
    { findReservation: null },
    { solmereWallet: { shopRewards: null } },
    { checkIn: { checkinInfoCard: null, checkinConfirmationScreen: null } },
  ])('lets the operator say that there is none: %j', async (none: object) => {
    await load({ app_settings: JSON.stringify([none, none]) });
    expect(getStore().getState().common.selectedSettingsAction).toMatchObject(none);
  });

  it('builds in what a complete record lacks, unless it means to have none', async () => {
    const complete = appSettingsDefaults.map((settings) => {
      const { checkOut, bookSection, physicalKeyRoomRestriction, tmApiKey, ...others } = settings;
      return others;
    });
    await load(good(complete));
    restart();
    updateRemoteConfigStore([], getSavedRemoteConfigData());
    const { checkOut, bookSection } = appSettingsDefaults[position];
    const settings = getStore().getState().common.selectedSettingsAction;
    expect(settings).toMatchObject({ checkOut, bookSection });
    expect([settings?.physicalKeyRoomRestriction, settings?.tmApiKey]).toEqual([undefined, undefined]);
  });

  it('ends a notice whose parameter was the only one, also for the next start', async () => {
    await load({ [`app_under_maintenance_${site.toLowerCase()}`]: '{"enableAppMaintenance":true}' });
    const isClosed = () => getStore().getState().common.appUnderMaintenance.enableAppMaintenance;
    expect(isClosed()).toBe(true);
    await load({});
    expect(isClosed()).toBe(false);
    restart();
    updateRemoteConfigStore([], getSavedRemoteConfigData());
    expect(isClosed()).toBe(false);
  });

  it('keeps what it has when a foreign document answers', async () => {
    await load(good());
    await expect(load({ message: 'Welcome to the gateway' })).rejects.toThrow();
    await remoteConfig.activate();
    loadRemoteConfigData();
    expect(inForce()).toEqual(expected);
  });

  it('leaves out of a list item what has not the form that screens read', async () => {
    const entry = { text: 'Spa', navigation: 'shops' };
    const drawerMenu = [
      {
        title: {},
        menus: [
          null,
          entry,
          { text: {}, navigation: 7 },
          { ...entry, sub_menus: 'slots' },
          { ...entry, sub_menus: [null, entry] },
        ],
      },
      { title: 'A', menus: {} },
    ];
    await load(good(appSettingsDefaults.map((settings) => ({ ...settings, drawerMenu }))));
    expect(getStore().getState().common.selectedSettingsAction?.drawerMenu).toEqual([
      { menus: [entry, entry, { ...entry, sub_menus: [entry] }] },
      { title: 'A' },
    ]);
  });

  it('checks every list of the settings, also one that only the other property has built in', async () => {
    const dining = { id: 'dining', label: 'Dining', isVisible: true };
    const lists = {
      bookSection: [{ ...dining, id: 7 }, dining, { ...dining, label: null }],
      roomTypeCategory: [null, { roomTypeName: 'Tower', roomTypeCodes: 7 }],
      physicalKeyRoomRestriction: ['VILLA', {}],
    };
    await load(good(appSettingsDefaults.map((settings) => ({ ...settings, ...lists }))));
    const { bookSection, roomTypeCategory, physicalKeyRoomRestriction } =
      getStore().getState().common.selectedSettingsAction ?? {};
    expect([bookSection, roomTypeCategory, physicalKeyRoomRestriction]).toEqual([
      [dining],
      [{ roomTypeName: 'Tower' }],
      ['VILLA'],
    ]);
  });

  it('leaves out the footer entries that cannot be shown, and keeps the last footer when none is left', async () => {
    const key = `footer_navigation_${site.toLowerCase()}`;
    const slots = { navigation: 'slots', text: 'Slots' };
    const broken = { navigation: 'home', text: 7 };
    const casino = { navigation: 'casino', text: 'Casino' };
    const footer = [
      broken,
      { ...casino, icon: { Source: {} }, sub_menus: [null, { navigation: 'poker' }, slots] },
    ];
    for (const entries of [footer, [broken]]) {
      await load({ ...good(), [key]: JSON.stringify(entries) });
      restart();
      updateRemoteConfigStore([], getSavedRemoteConfigData());
      expect(getStore().getState().common.appFooterData).toEqual([
        { ...casino, icon: {}, sub_menus: [slots] },
      ]);
    }
  });

  it('takes a field of the wrong type as text or from the built-in values, also in a saved copy', async () => {
    const suffix = site.toLowerCase() as 'svr' | 'mcr';
    const values = {
      app_update_notification: { forceUpdateProperties: { app_update_force_version: 1 } },
      [`app_under_maintenance_${suffix}`]: { maintenanceTitle: { text: 'Closed' }, isFullScreen: true },
      [`app_feature_flags_${site}`]: { VYO: 'no', inbox: false },
    };
    const { maintenanceTitle } = remoteConfigDefaults[`app_under_maintenance_${suffix}`];
    const mended = { update: '1', notice: maintenanceTitle, flags: { VYO: true, inbox: false } };
    const texts = Object.entries(values).map(([key, value]) => [key, JSON.stringify(value)]);
    await load(Object.fromEntries(texts));
    expect(inForce()).toMatchObject(mended);

    await setValueDB(PREF_KEYS.REMOTE_CONFIG_CACHE_DATA, JSON.stringify(values));
    restart();
    updateRemoteConfigStore([], getSavedRemoteConfigData());
    expect(inForce()).toMatchObject(mended);
  });

  it('is known by its own site code, however the settings spell it', async () => {
    const misspelt = { siteCode: site.toLowerCase(), siteId: 'one' };
    await load(good([misspelt, misspelt]));
    const { siteCode, siteId } = appSettingsDefaults[position];
    expect(getStore().getState().common.selectedSettingsAction).toMatchObject({ siteCode, siteId });
  });

  it('puts only the changed keys in force and saves all', async () => {
    const before = inForce();
    await load(good(), [`app_under_maintenance_${site.toLowerCase()}`, 'app_gone']);
    expect(inForce()).toEqual({ ...before, notice: site });
    expect(JSON.parse(getValueDB(PREF_KEYS.REMOTE_CONFIG_CACHE_DATA) || '{}')).toMatchObject({
      app_feature_flags_SVR: { digitalKey: true },
      app_feature_flags_MCR: { checkOut: true },
    });
  });
});

it('starts with the built-in values when the saved copy cannot be read, and reports that', async () => {
  restart();
  jest.spyOn(console, 'log').mockImplementation();
  const fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
  await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, 'SVR');
  openPreferences().set(PREF_KEYS.REMOTE_CONFIG_CACHE_DATA, '{"app_feature_flags_SVR":{');
  updateRemoteConfigStore([], getSavedRemoteConfigData());
  expect(inForce()).toMatchObject({ site: 'SVR', flags: remoteConfigDefaults.app_feature_flags_SVR });
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(JSON.stringify(fetch.mock.calls)).toContain('getSavedRemoteConfigData');
});

it('ends a notice that is withdrawn in development, where the names differ', async () => {
  await jest.isolateModulesAsync(async () => {
    const manifest = await import('../../package.json');
    jest.replaceProperty(manifest, 'environment', 'development');
    const store = await import('../app/store/StoreHolder');
    store.init((await import('../app/store/store')).createAppStore);
    const development = await import('./remoteConfig');
    const fetch = jest.spyOn(globalThis, 'fetch');
    const isClosed = async (document: object) => {
      fetch.mockResolvedValueOnce(new Response(JSON.stringify(document)));
      await development.remoteConfig.fetch();
      await development.remoteConfig.activate();
      development.loadRemoteConfigData();
      return store.getStore().getState().common.appUnderMaintenance.enableAppMaintenance;
    };
    expect(await isClosed({ app_under_maintenance_svr_dev: '{"enableAppMaintenance":true}' })).toBe(true);
    expect(await isClosed({ app_under_maintenance_svr: '{"enableAppMaintenance":true}' })).toBe(false);
  });
});
