import { json, type Routes } from '../frame.ts';
import { resort } from '../resort.ts';

/** `PUT /remote-config/app_under_maintenance_svr` with a JSON body sets a parameter; the app picks it up. */
export const remoteConfigRoutes: Routes = {
  'GET /remote-config': ({ origin }) =>
    json(JSON.parse(JSON.stringify(resort.remoteConfig).replaceAll('{local}', origin))),
  'PUT /remote-config/{name}': ({ params, body }) => {
    resort.remoteConfig[params.name] = body;
    return json(resort.remoteConfig);
  },
  'DELETE /remote-config/{name}': ({ params }) => {
    delete resort.remoteConfig[params.name];
    return json(resort.remoteConfig);
  },
};
