import table from '../src/config/endpointTable.json' with { type: 'json' };

export type TableEntry = { methods: string[]; SVR?: string; MCR?: string };

/** The sandbox's base path for each kind of service in the endpoint table. */
const places: Record<string, string> = {
  gateway: '/gateway',
  promotions: '/promotions',
  identity: '/identity',
  maps: '/maps',
  itinerary: '/integration',
  checkIn: '/integration',
  identityVerification: '/integration',
  campaignOffers: '/integration',
};

export const placed = (template: string, origin = '') =>
  template.replace(/^\{(\w+)\}/, (_, service: string) => origin + places[service]);

/** The endpoint map as an operator would set it for the second property, which has no tier service built in. */
export function secondPropertyEndpoints(): Record<string, string> {
  const entries = Object.entries<TableEntry>({
    ...table,
    TIER_DETAILS: { ...table.TIER_DETAILS, MCR: table.TIER_DETAILS.SVR },
  });
  return Object.fromEntries(
    entries.flatMap(([key, { MCR }]) => (MCR ? [[key, placed(MCR, '{local}')]] : [])),
  );
}
