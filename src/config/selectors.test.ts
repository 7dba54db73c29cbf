/*
 * Checks that selectGroup answers a null endPoints group with the built-in one of MCR, the second
 * default record, and hands out that very object.
 */
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { appSettingsDefaults } from './appSettingsDefaults';
import { selectGroup } from './selectors';

it('gives the built-in hosts of the selected property after a sign-out took its own away', () => {
  const store = createAppStore({ common: { selectedSettingsAction: { siteCode: 'MCR', endPoints: null } } });
  init(() => store);
  expect(selectGroup(store.getState(), 'endPoints')).toBe(appSettingsDefaults[1].endPoints);
});
