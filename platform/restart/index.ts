import { reloadAppAsync } from 'expo';

/** Runs the app's code from the beginning, as after closing and opening the app. */
export const restartApp = () => reloadAppAsync();
