/*
 * Runs the combined localization and theme provider against a faked server. `start` answers
 * requests by operation name, mounts the hooks and calls `init`; the tests then check the merged
 * texts, the language that was selected and stored, and the switch to the next one. The access
 * store is shared between tests, so it is cleared before each.
 */
import { act, renderHook } from '@testing-library/react-native';
import { accessStore } from '../../../../platform/accessStore';
import { sendHttp } from '../../../../platform/http';
import { NetworkLocalizationAndThemeProvider, useNetworkLocalizationAndTheme } from './initProviders';
import { useNetworkLocalizationConfig } from './networkLocalization';
import { useNetworkThemeConfig } from './networkTheme';
import type { Place } from './requests';

jest.mock('../../../../platform/http');
jest.mock('../../../../platform/credentials');

const language = (code: string) => ({ id: `id-${code}`, code, name: code });
/**
 * Gives undefined when nothing is stored, which matches the selected code when there is no
 * language.
 */
const stored = async () => JSON.parse((await accessStore.get('SELECTED_LANGUAGE')) ?? 'null')?.code;
/**
 * Runs a step and then waits one timer turn inside `act`, so that the promise chains it started
 * can finish. The step's own result is not awaited.
 */
const settled = (step: () => void) =>
  act(async () => {
    step();
    await new Promise((resolve) => setTimeout(resolve));
  });

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  await accessStore.remove('SELECTED_LANGUAGE');
});

/** Texts in Italian cannot be had. Without a tenant and a location, Spanish is the only language. */
async function start(codes: string[], place: Place = { tenantId: 'resort', locationId: 'tower' }) {
  jest.mocked(sendHttp).mockImplementation(async ({ body }) => {
    const { operationName, variables } = JSON.parse(String(body));
    const { languageId, locationId } = variables;
    // Stands for a failed request, which lets tests name a language whose texts never arrive.
    if (languageId === 'id-IT') throw new Error('offline');
    // The logout text carries the language and location ids of the request, so a test can tell
    // from the screen text which request was answered.
    const localization = {
      general: { start: 'Go' },
      profileScreen: { logout: `${languageId} ${locationId}`, extra: 'New' },
    };
    const answers: Record<string, object> = {
      getLanguages: { languages: codes.map(language) },
      getLanguage: { languages: [language('ES')] },
      getLocalization: { getLocalizationAnswer: { localization } },
      getTheme: {
        getThemeAnswer: { setting: { general: { font: 'serif' }, profileScreen: { at: locationId } } },
      },
    };
    return { status: 200, body: JSON.stringify({ data: answers[operationName] }) };
  });
  // The hooks are spread into one object. `unnamed` stays apart because its keys would overwrite
  // those of the named call.
  const { result } = await renderHook(
    () => ({
      ...useNetworkLocalizationAndTheme(),
      ...useNetworkLocalizationConfig({ keyName: 'profileScreen' }),
      ...useNetworkThemeConfig({ keyName: 'profileScreen' }),
      unnamed: useNetworkLocalizationConfig(),
    }),
    { wrapper: NetworkLocalizationAndThemeProvider },
  );
  await settled(() => result.current.init(place));
  return result;
}

it("lays a location's texts over the built-in ones and hands out its theme", async () => {
  // `cancelText` is not in the server's answer, so it shows that built-in texts remain below the
  // fetched ones. The hook called without a key name keeps the built-in "Start" although the
  // server sent "Go".
  expect((await start(['EN'])).current).toMatchObject({
    locationId: 'tower',
    localization: { logout: 'id-EN tower', extra: 'New', cancelText: 'Cancel' },
    generalLocalization: { start: 'Go' },
    unnamed: { generalLocalization: { start: 'Start' } },
    theme: { at: 'tower' },
    generalTheme: { font: 'serif' },
  });
});

// Columns: the listed languages, the stored value beforehand, the expected code and whether a
// choice is offered. In the last row IT comes first and its texts fail, so nothing is selected or
// stored, and DE is not tried instead.
it.each([
  ['English', ['DE', 'EN'], null, 'EN', true],
  ['the first language', ['DE', 'FR'], null, 'DE', true],
  ['the only language, and offers no choice', ['DE'], null, 'DE', false],
  ['the stored language, listed or not', ['DE', 'EN'], JSON.stringify(language('FR')), 'FR', true],
  ['English when the stored one is garbled', ['DE', 'EN'], '{', 'EN', true],
  ['none of an empty list', [], null, undefined, false],
  ['none whose texts cannot be had', ['IT', 'DE'], null, undefined, false],
])('selects %s', async (_name, codes, before, selected, offersChoice) => {
  if (before) await accessStore.set({ SELECTED_LANGUAGE: before });
  const { current } = await start(codes);
  // State and store are compared together, because they must agree.
  expect([current.getSelectedLanguageCode(), await stored()]).toEqual([selected, selected]);
  expect(current.shouldShowLanguage()).toBe(offersChoice);
});

it("takes the system's languages when the tenant is unknown", async () => {
  // An empty tenant id leads to `getLanguage`, which knows only ES, although EN is what the tenant
  // would list.
  const { current } = await start(['EN'], { tenantId: '', locationId: 'tower' });
  expect(current.localization.logout).toBe('id-ES tower');
});

// From EN the choice moves to the next entry and wraps at the end, as in the second row. In the
// third, the texts for IT fail, so EN stays both shown and stored.
it.each([
  [['EN', 'DE', 'FR'], 'DE'],
  [['FR', 'DE', 'EN'], 'FR'],
  [['EN', 'IT'], 'EN'],
])('goes on from English in %j to %s', async (codes, next) => {
  const result = await start(codes);
  await settled(result.current.getNextLanguage);
  expect([result.current.localization.logout, await stored()]).toEqual([`id-${next} tower`, next]);
});
