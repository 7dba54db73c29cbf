import type { Focus } from './types';

export const outOfReach: Focus['outOfReach'] = () => ({});
export const holdsFocus: Focus['holdsFocus'] = () => ({});
export const useFocusHold: Focus['useFocusHold'] = () => {};
