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
      const path = template
        ?.split('?')[0]
        .replace(/^\{(\w+)\}/, (_, service: string) => places[service])
        .replaceAll('{_', '{');
      if (path) routes[`${asked ?? methods[0]} ${path}`] = handler;
    }
  }
  return routes;
}
