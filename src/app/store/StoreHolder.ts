import type { AppStore } from './store';

let store: AppStore;

/** Builds the one store of the run. */
export function init(factory: () => AppStore) {
  store = factory();
}

/** The store for code outside components. Call it where it is needed, not while a module loads. */
export const getStore = () => store;
