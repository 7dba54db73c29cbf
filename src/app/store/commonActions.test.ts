/*
 * Checks against a real store that holds of the loading overlay are counted: a release called
 * twice counts once, and a lowering without a raise leaves no debt. The new store before each test
 * starts with no holds.
 */
import { fetchLoadingOverlay, fetchRequestFailure, holdOverlay } from './commonActions';
import { getStore, init } from './StoreHolder';
import { createAppStore } from './store';

const overlayCount = () => getStore().getState().common.overlayCount;

beforeEach(() => init(() => createAppStore()));

it('keeps the overlay up until the last of its holders lets go', () => {
  const first = holdOverlay();
  const second = holdOverlay();
  first();
  first();
  expect(overlayCount()).toBe(1);
  // The last release changes the overlay status in the store, and that clears this error.
  getStore().dispatch(fetchRequestFailure('kept while the overlay stays'));
  second();
  expect(getStore().getState().common).toMatchObject({ overlayCount: 0, error: null });
});

it('forgets lowerings that nobody raised', () => {
  const { dispatch } = getStore();
  dispatch(fetchLoadingOverlay(false));
  dispatch(fetchLoadingOverlay(true));
  expect(overlayCount()).toBe(1);
  dispatch(fetchLoadingOverlay(false));
  expect(overlayCount()).toBe(0);
});
