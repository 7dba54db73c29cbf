import { primaryClient } from '../../api/client/primaryClient';
import GraphqlOperations from '../../api/GraphqlOperations';

export type Place = { tenantId?: string; locationId?: string };
export type Language = { id: string; code: string; name: string };

/** By screen key, with "general" for what holds everywhere. */
export type ByScreen<Value> = Record<string, Record<string, Value> | undefined>;

export const GetTheme = async (tenantId?: string, locationId?: string) => ({
  data: await primaryClient.query<{ getThemeAnswer: { setting: ByScreen<unknown> | null } }>(
    GraphqlOperations.GET_THEME,
    { tenantId, locationId },
  ),
});

export const GetLocalization = async (languageId: string, tenantId?: string, locationId?: string) => ({
  data: await primaryClient.query<{ getLocalizationAnswer: { localization: ByScreen<string> | null } }>(
    GraphqlOperations.GET_LOCALIZATION,
    { languageId, tenantId, locationId },
  ),
});

export async function getLanguages({ tenantId, locationId }: Place) {
  type Answer = { languages: Language[] };
  const { languages } = await (tenantId && locationId
    ? primaryClient.query<Answer>(GraphqlOperations.GET_LANGUAGES, { tenantId, locationId })
    : primaryClient.query<Answer>(GraphqlOperations.GET_SYSTEM_LANGUAGE));
  return languages ?? [];
}
