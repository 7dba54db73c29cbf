import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { updateTidewellCounter } from '../../actions/casino';
import { remoteConfigDefaults } from '../../config/remoteConfigDefaults';
import { startSignedIn } from '../../testing/actions';
import { SIGNED_OUT } from '../constants/ownActionTypes';
import type { SiteCode } from '../records/settings';
import { updateAppFooterNavigation } from '../store/commonActions';
import { setChangeLocation } from '../store/featureActions';
import { getStore } from '../store/StoreHolder';
import { useFooterTabs } from './useFooterTabs';

const menu = [{ navigation: 'balance', text: 'REWARDS' }];
const footer = [
  { navigation: 'book', text: 'Reserve' },
  { navigation: 'rewards', text: 'Rewards', sub_menus: menu },
  { navigation: 'casino', text: 'Casino', sign_in_required: true },
];

async function start(siteCode: SiteCode) {
  startSignedIn({}, siteCode);
  getStore().dispatch(updateTidewellCounter([1]));
  const { result } = await renderHook(useFooterTabs, {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>,
  });
  const names = () => result.current.tabList.map(({ text }) => text);
  return { result, names };
}
const send = (...actions: Parameters<ReturnType<typeof getStore>['dispatch']>[0][]) =>
  act(async () => {
    for (const action of actions) getStore().dispatch(action);
  });

it.each<[SiteCode, number]>([
  ['SVR', 0],
  ['MCR', 1],
])('makes the tabs of the footer that %s has set', async (siteCode, counters) => {
  const { result, names } = await start(siteCode);
  expect(names()).toEqual(['Home', 'Offers', 'Rewards', 'Book']);

  await send(updateAppFooterNavigation(footer));
  expect(names()).toEqual(['Reserve', 'Rewards', 'Casino']);
  expect(result.current.tabList[0].icon).toEqual(remoteConfigDefaults.footer_navigation_svr[3].icon);
  expect(getStore().getState()).toMatchObject({
    common: { navigationTabs: { [`${siteCode}-REWARDS`]: menu } },
    casino: { tidewellCounter: { length: counters } },
  });
});

it('looks at the sign-in only when a new footer comes', async () => {
  const { names } = await start('SVR');
  await send(updateAppFooterNavigation(footer));
  await send({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
  expect(names()).toContain('Casino');
  await send(updateAppFooterNavigation([...footer]));
  expect(names()).toEqual(['Reserve', 'Rewards']);
});

it('keeps the screens while a reservation of the other property is open', async () => {
  const { result } = await start('SVR');
  await send(setChangeLocation({ siteCode: 'MCR', isChange: true }), updateAppFooterNavigation(footer));
  expect(result.current.location).toBe('SVR');
});
