import { GetEnvironmentValueOf } from '../app/environment/environment';
import type { SiteCode } from '../app/records/settings';
import { isRecord } from '../utils/isRecord';
import table from './endpointTable.json';

type TableEntry = { methods: string[]; SVR?: string; MCR?: string };

/** Route key to URL template. */
export type EndpointMap = Record<string, string>;

/** For each kind of service in the endpoint table, the deployment setting with its base URL, or with each property's. */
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

function serviceUrl(service: string, siteCode: SiteCode): string {
  if (service === 'identity') return identityProviderUrl();
  const url: unknown = GetEnvironmentValueOf(SERVICE_SETTINGS[service as keyof typeof SERVICE_SETTINGS]);
  return String(isRecord(url) ? url[siteCode] : url);
}

/** The endpoint map that a property uses until the remote configuration supplies another. */
export function builtInEndpoints(siteCode: SiteCode): EndpointMap {
  const map: EndpointMap = {};
  for (const [key, route] of Object.entries<TableEntry>(table)) {
    const template = route[siteCode];
    if (template)
      map[key] = template.replace(/^\{(\w+)\}/, (_, service: string) => serviceUrl(service, siteCode));
  }
  return map;
}
