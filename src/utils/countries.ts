import countries from '../config/countries.json';

/** Looks up the two-letter code by country name, or the name by either code. Empty for an unknown country. */
export function getCountryDetails(field: 'name' | 'numericCode' | 'alpha2Code', value: string): string {
  const wanted = (field === 'numericCode' ? value.padStart(3, '0') : value).toLowerCase();
  const country = countries.find((one) => one[field].toLowerCase() === wanted);
  return (field === 'name' ? country?.alpha2Code : country?.name) ?? '';
}
