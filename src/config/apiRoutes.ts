import table from './endpointTable.json';

/** Names a route; its `key` is looked up in the endpoint map, or in the content system's registry. */
export type ApiRouteEntry = { key: string };

type RestRoutes = { [Key in keyof typeof table]: { key: Key } };

const restRoutes = Object.fromEntries(Object.keys(table).map((key) => [key, { key }])) as RestRoutes;

/** Pages of the content system: no endpoint map holds them. */
const contentRoutes = {
  HOME: { key: 'HOME' },
  DINING: { key: 'DINING' },
  DINING_DETAILS: { key: 'DINING_DETAILS' },
  EXPERIENCES: { key: 'EXPERIENCES' },
  EXPERIENCES_DETAILS: { key: 'EXPERIENCES_DETAILS' },
  EXPERIENCE_LIST: { key: 'EXPERIENCE_LIST' },
  EXPERIENCE_LIST_DETAILS: { key: 'EXPERIENCE_LIST_DETAILS' },
  ROOMS: { key: 'ROOMS' },
  ROOM_DETAILS: { key: 'ROOM_DETAILS' },
  SHOP: { key: 'SHOPS' },
  SHOW: { key: 'SHOWS' },
  SHOW_DETAILS: { key: 'SHOW_DETAILS' },
  TRANSPORTATION: { key: 'TRANSPORTATION' },
  TRANSPORTATION_DETAILS: { key: 'TRANSPORTATION_DETAILS' },
  CASINO: { key: 'CASINO' },
  CASINO_DETAILS: { key: 'CASINO_DETAILS' },
  CASINO_OTHER: { key: 'PROMOTIONS' },
  FEATURE_ROOM: { key: 'FEATURE_ROOM' },
  ROOM_NAME: { key: 'ROOM_NAME' },
  REGISTRATION_CARD: { key: 'REGISTRATION_CARD' },
  DEEP_LINK: { key: 'DEEP_LINK' },
  FAQ_CONTENT: { key: 'FAQ_CONTENT' },
  SITECORE_TERMS_APPUSAGE: { key: 'SITECORE_TERMS_APPUSAGE' },
  SITECORE_WALLET_CORAL_CARD_NO_HOST: { key: 'SITECORE_WALLET_CORAL_CARD_NO_HOST' },
  REWARD_BENEFIT: { key: 'REWARD_BENEFIT' },
  REWARD_DISCLAIMER: { key: 'REWARD_DISCLAIMER' },
  LEARN_MORE_DETAILS: { key: 'LEARN_MORE_DETAILS' },
} as const;

export const API_URL_ROUTES = { ...restRoutes, ...contentRoutes };

/** The kind of service that a caller addresses. It is only documentation: the URL comes from the endpoint map. */
export const HOST_TYPE = {
  AZURE_HOST: 'AZURE_HOST',
  EVERI_HOST: 'EVERI_HOST',
  AUTH_HOST: 'AUTH_HOST',
  MULE_HOST: 'MULE_HOST',
  GOOGLE_MAPS_HOST: 'GOOGLE_MAPS_HOST',
  IDME_HOST: 'IDME_HOST',
} as const;

export type HostType = keyof typeof HOST_TYPE;
