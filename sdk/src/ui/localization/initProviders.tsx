/*
 * Builds three provider and hook pairs, for texts, theme or both, from one factory. Each provider
 * mounts its stores and, inside them, a state that remembers the place; calling `init` from the
 * hook saves the place and starts the chosen fetches.
 */
import {
  type ComponentType,
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useMemo,
  useState,
} from 'react';
import { UseNetworkLocalizationProvider, useGetNetworkLocalization } from './networkLocalization';
import { UseNetworkThemeProvider, useGetNetworkTheme } from './networkTheme';
import type { Place } from './requests';

/** A provider around `Stores`, and its hook: the host calls `init` once it knows the guest's tenant and location. */
function initProvider(Stores: ComponentType<PropsWithChildren>, fetches: { texts?: true; theme?: true }) {
  // Outside its provider the hook still works, but `init` does nothing and no place is known.
  const InitContext = createContext<Place & { init: (place: Place) => void }>({ init: () => {} });

  // Has to be rendered inside `Stores`, since it reads their contexts.
  function InitState({ children }: PropsWithChildren) {
    const { getLocalization } = useGetNetworkLocalization();
    const { getTheme } = useGetNetworkTheme();
    const [state, setState] = useState<Place>({});
    const init = useCallback(
      (place: Place) => {
        // Replaces the whole place, so an id left out of a later call is forgotten. The fetches
        // get `place` directly, because the new state is only visible on the next render.
        setState(place);
        if (fetches.texts) getLocalization?.(place);
        if (fetches.theme) getTheme?.(place);
      },
      [getLocalization, getTheme],
    );
    // Keeps the same object until the place or `init` changes, so other renders do not update the
    // consumers.
    const value = useMemo(() => ({ ...state, init }), [state, init]);
    return <InitContext value={value}>{children}</InitContext>;
  }

  const Provider = ({ children }: PropsWithChildren) => (
    <Stores>
      <InitState>{children}</InitState>
    </Stores>
  );
  const useInit = () => useContext(InitContext);
  // `as const` makes this a pair, so that destructuring gives each part its own type.
  return [Provider, useInit] as const;
}

const NetworkLocalizationConfigProvider = UseNetworkLocalizationProvider;
const NetworkThemeConfigProvider = UseNetworkThemeProvider;
const NetworkLocalizationAndThemeConfigProvider = ({ children }: PropsWithChildren) => (
  <UseNetworkLocalizationProvider>
    <UseNetworkThemeProvider>{children}</UseNetworkThemeProvider>
  </UseNetworkLocalizationProvider>
);

export const [NetworkLocalizationAndThemeProvider, useNetworkLocalizationAndTheme] = initProvider(
  NetworkLocalizationAndThemeConfigProvider,
  { texts: true, theme: true },
);
export const [NetworkLocalizationProvider, useNetworkLocalization] = initProvider(
  NetworkLocalizationConfigProvider,
  { texts: true },
);
export const [NetworkThemeProvider, useNetworkTheme] = initProvider(NetworkThemeConfigProvider, {
  theme: true,
});
