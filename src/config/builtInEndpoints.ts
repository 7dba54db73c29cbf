import { GetEnvironmentValueOf } from '../app/environment/environment';
import table from './endpointTable.json';

type TableEntry = { methods: string[]; SVR?: string; MCR?: string };

/** Route key to URL template. */
export type EndpointMap = Record<string, string>;

/** For each kind of service in the endpoint table, the deployment setting that holds its base URL. */
const SERVICE_SETTINGS = {
  gateway: 'BASE_AZURE_SOLMERE_API_URL',
  promotions: 'BASE_EVERI_PROMO_API_URL',
  maps: 'MAPS_API_URL',
  itinerary: 'ITINERARY_API_URL',
  checkIn: 'CHECKIN_API_URL',
  identityVerification: 'IDENTITY_VERIFICATION_API_URL',
  campaignOffers: 'CAMPAIGN_OFFERS_API_URL',
};

/** The setting names the identity provider by its host, with a scheme only where that is not https. */
export function identityProviderUrl(): string {
  const domain = String(GetEnvironmentValueOf('AUTH0_DOMAIN'));
  return domain.includes('://') ? domain : `https://${domain}`;
}

function serviceUrl(service: string): string {
  return service === 'identity'
    ? identityProviderUrl()
    : String(GetEnvironmentValueOf(SERVICE_SETTINGS[service as keyof typeof SERVICE_SETTINGS]));
}

/** The endpoint map that a property uses until the remote configuration supplies another. */
export function builtInEndpoints(siteCode: 'SVR' | 'MCR'): EndpointMap {
  const map: EndpointMap = {};
  for (const [key, route] of Object.entries<TableEntry>(table)) {
    const template = route[siteCode];
    if (template) map[key] = template.replace(/^\{(\w+)\}/, (_, service: string) => serviceUrl(service));
  }
  return map;
}
