import countries from '../config/countries.json';

/** The two-letter code of a country's name, or the name of a country's number; empty for an unknown one. */
export function getCountryDetails(field: 'name' | 'numericCode', value: string): string {
  const wanted = (field === 'numericCode' ? value.padStart(3, '0') : value).toLowerCase();
  const country = countries.find((one) => one[field].toLowerCase() === wanted);
  return (field === 'name' ? country?.alpha2Code : country?.name) ?? '';
}
