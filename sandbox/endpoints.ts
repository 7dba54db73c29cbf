import table from '../src/config/endpointTable.json' with { type: 'json' };
import type { Handler, Routes } from './frame.ts';

type Key = keyof typeof table;
type TableEntry = { methods: string[]; SVR?: string; MCR?: string };

/** Where each kind of service that the table names stands in the sandbox. */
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

const placed = (template: string, origin = '') =>
  template.replace(/^\{(\w+)\}/, (_, service: string) => origin + places[service]);

/**
 * Routes for entries of the app's endpoint table, at the paths of both properties: "CHECKOUT", or with its method
 * "PUT USER_PROFILE" where an entry has several.
 */
export function endpointRoutes(handlers: { [Name in Key | `${'GET' | 'PUT'} ${Key}`]?: Handler }): Routes {
  const routes: Routes = {};
  for (const [name, handler] of Object.entries(handlers)) {
    const [key, asked] = name.split(' ').reverse();
    const { methods, SVR, MCR }: TableEntry = table[key as Key];
    for (const template of [SVR, MCR]) {
      const path = template && placed(template).split('?')[0].replaceAll('{_', '{');
      if (path) routes[`${asked ?? methods[0]} ${path}`] = handler;
    }
  }
  return routes;
}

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
