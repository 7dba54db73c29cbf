import { useLayoutEffect } from 'react';
import type { ScreenNavigation } from '../app/routes/RouteParams';
import { getBackNavigationHeader } from './headers';

type Screen = { route?: { params?: object }; navigation: ScreenNavigation };

/** Gives a screen its title and the back button. A view without a route of its own leaves the header alone. */
export function useBackHeader({ route, navigation }: Screen, title: string) {
  useLayoutEffect(() => {
    if (route) navigation.setOptions(getBackNavigationHeader(route, navigation, title));
  }, [route, navigation, title]);
}
