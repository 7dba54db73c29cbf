import states from '../config/states.json';

export type StateEntry = { name: string; isoCode: string; countryCode: string };

/** The states of a country by their names; none for a code that is not known. */
export function getStatesOfCountry(countryCode: string): StateEntry[] {
  const line = (states as Record<string, string | undefined>)[countryCode];
  return (line?.split('|') ?? [])
    .map((entry) => {
      const [isoCode, name] = entry.split(':');
      return { name, isoCode, countryCode };
    })
    .sort((one, other) => (one.name < other.name ? -1 : 1));
}
