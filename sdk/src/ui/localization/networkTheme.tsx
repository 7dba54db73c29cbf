import { createContext, type PropsWithChildren, useCallback, useContext, useMemo, useState } from 'react';
import { LOG } from '../../api/logger';
import { type ByScreen, GetTheme, type Place } from './requests';

type Store = { themes?: ByScreen<unknown>; getTheme?: (place: Place) => Promise<void> };

export const UseNetworkThemeContext = createContext<Store>({});

export const useGetNetworkTheme = () => useContext(UseNetworkThemeContext);

export function UseNetworkThemeProvider({ children }: PropsWithChildren) {
  const [themes, setThemes] = useState<ByScreen<unknown>>({});

  const getTheme = useCallback(async ({ tenantId, locationId }: Place) => {
    try {
      const { data } = await GetTheme(tenantId, locationId);
      setThemes(data.getThemeAnswer?.setting ?? {});
    } catch (error) {
      LOG.error(error, 'Failed to get Theme');
    }
  }, []);

  const store = useMemo(() => ({ themes, getTheme }), [themes, getTheme]);
  return <UseNetworkThemeContext value={store}>{children}</UseNetworkThemeContext>;
}

export function useNetworkThemeConfig({ keyName }: { keyName?: string } = {}) {
  const { themes } = useGetNetworkTheme();
  return { theme: { ...(keyName && themes?.[keyName]) }, generalTheme: { ...themes?.general } };
}
