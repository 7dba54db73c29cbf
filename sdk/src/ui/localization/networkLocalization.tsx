import { createContext, type PropsWithChildren, useCallback, useContext, useMemo, useReducer } from 'react';
import { accessStore } from '../../../../platform/accessStore';
import { ASYNC_STORAGE_KEY } from '../../api/constants/storageKeys';
import { LOG } from '../../api/logger';
import { DEFAULT_LOCALIZATION } from './DEFAULT_LOCALIZATION';
import { type ByScreen, GetLocalization, getLanguages, type Language, type Place } from './requests';

type Localizations = {
  localization?: ByScreen<string> | null;
  selectedLanguage?: Language;
  languages?: Language[];
};
type State = { localizations?: Localizations; accessGrantInfo?: Place };

export const UseNetworkLocalizationContext = createContext<
  State & { getLocalization?: (place: Place) => Promise<void> }
>({});
export const UseNetworkLocalizationDispatchContext = createContext<((update: State) => void) | undefined>(
  undefined,
);

export const useGetNetworkLocalization = () => useContext(UseNetworkLocalizationContext);

async function GetSelectedLanguage(): Promise<Language | null> {
  try {
    return JSON.parse((await accessStore.get(ASYNC_STORAGE_KEY.SELECTED_LANGUAGE)) ?? 'null');
  } catch (error) {
    LOG.error(error, 'Failed to get selectedLanguage');
    return null;
  }
}

/** A language is saved on the phone only after its texts have loaded. */
async function fetchLocalization(
  languages: Language[],
  selectedLanguage: Language,
  place: Place = {},
): Promise<State> {
  const { data } = await GetLocalization(selectedLanguage.id, place.tenantId, place.locationId);
  await accessStore.set({ [ASYNC_STORAGE_KEY.SELECTED_LANGUAGE]: JSON.stringify(selectedLanguage) });
  return {
    localizations: { localization: data.getLocalizationAnswer?.localization, selectedLanguage, languages },
  };
}

export function UseNetworkLocalizationProvider({ children }: PropsWithChildren) {
  const [state, update] = useReducer((held: State, change: State) => ({ ...held, ...change }), {
    localizations: {},
  });

  const getLocalization = useCallback(async ({ tenantId, locationId }: Place) => {
    try {
      const place = { tenantId, locationId };
      const languages = await getLanguages(place);
      update({ accessGrantInfo: place });
      const selectedLanguage =
        (await GetSelectedLanguage()) ?? languages.find(({ code }) => code === 'EN') ?? languages[0];
      if (!selectedLanguage) return;
      LOG.info({ selectedLanguage }, 'selectedLanguage');
      fetchLocalization(languages, selectedLanguage, place).then(update, (error) =>
        LOG.error(error, 'failed to fetch localization'),
      );
    } catch (error) {
      LOG.error(error, 'get language Error');
    }
  }, []);

  const store = useMemo(() => ({ ...state, getLocalization }), [state, getLocalization]);
  return (
    <UseNetworkLocalizationDispatchContext value={update}>
      <UseNetworkLocalizationContext value={store}>{children}</UseNetworkLocalizationContext>
    </UseNetworkLocalizationDispatchContext>
  );
}

export function useNetworkLocalizationConfig({ keyName }: { keyName?: string } = {}) {
  const { localizations = {}, accessGrantInfo } = useGetNetworkLocalization();
  const update = useContext(UseNetworkLocalizationDispatchContext);
  const { localization: fetched, selectedLanguage, languages = [] } = localizations;
  const defaults: ByScreen<string> = DEFAULT_LOCALIZATION;
  const textsOf = (screen: string): Record<string, string> => ({
    ...defaults[screen],
    ...(keyName && fetched?.[screen]),
  });

  function changeLanguage() {
    if (!selectedLanguage || languages.length === 0) return;
    const position = languages.findIndex(({ id }) => id === selectedLanguage.id);
    // After a failure the language stays as it was; the client has logged why.
    fetchLocalization(languages, languages[(position + 1) % languages.length], accessGrantInfo).then(
      update,
      () => {},
    );
  }

  return {
    localization: keyName ? textsOf(keyName) : {},
    generalLocalization: textsOf('general'),
    getNextLanguage: changeLanguage,
    shouldShowLanguage: () => languages.length > 1 && selectedLanguage !== undefined,
    getSelectedLanguageCode: () => selectedLanguage?.code,
  };
}
