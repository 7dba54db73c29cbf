import table from '../src/config/endpointTable.json' with { type: 'json' };
import { placed, type TableEntry } from './endpointPlaces.ts';
import type { Handler, Routes } from './frame.ts';

type Key = keyof typeof table;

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
