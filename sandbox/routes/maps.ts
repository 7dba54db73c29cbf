import { endpointRoutes } from '../endpoints.ts';
import { json } from '../frame.ts';

const streets = [
  { name: 'Main Street', postalCode: '89001' },
  { name: 'Maple Avenue', postalCode: '89002' },
  { name: 'Lake Road', postalCode: '89003' },
];

const component = (type: string, long_name: string, short_name = long_name) => ({
  long_name,
  short_name,
  types: [type],
});

/** Knows three streets of one town, with every house number. */
export const mapsRoutes = endpointRoutes({
  ADDRESS_AUTOCOMPLETE: ({ query }) => {
    const number = /\d+/.exec(query.input)?.[0] ?? '1';
    const typed = query.input.replace(/\d+/, '').trim().toLowerCase();
    const found = query.components === 'country:US' ? streets : [];
    const predictions = found
      .filter(({ name }) => name.toLowerCase().includes(typed))
      .map(({ name, postalCode }) => ({
        place_id: `${postalCode}-${number}`,
        description: `${number} ${name}, Springfield, NV, USA`,
        structured_formatting: { main_text: `${number} ${name}` },
        terms: [number, name, 'Springfield', 'NV', 'USA'].map((value) => ({ value })),
      }));
    return json({ status: predictions.length ? 'OK' : 'ZERO_RESULTS', predictions });
  },
  ADDRESS_DETAILS: ({ query }) => {
    const [postalCode, number] = query.placeid.split('-');
    const street = streets.find((one) => one.postalCode === postalCode);
    if (!street) return json({ status: 'NOT_FOUND' });
    const address_components = [
      component('street_number', number),
      component('route', street.name),
      component('locality', 'Springfield'),
      component('administrative_area_level_1', 'Nevada', 'NV'),
      component('country', 'United States', 'US'),
      component('postal_code', postalCode),
    ];
    return json({ status: 'OK', result: { address_components } });
  },
});
