/*
 * Settings for reaching the backend, joined with the shared constant modules that are exported
 * again from here. The hosts are read from `accessSettings` once, when the module loads. The keys
 * of `BACKEND_URLS` equal the values of `PORTAVO_ENVIRONMENTS`, so an environment name can index
 * it directly.
 */
import { accessSettings } from '../../../../platform/accessSettings';

export * from './recordValues';
export * from './storageKeys';
export * from './texts';

const { BACKEND_HOSTS, EVENT_HOSTS } = accessSettings;

export const { STRIPE_PK, JUMIO_TOKEN, JUMIO_SECRET } = accessSettings;

/**
 * Only the event path is the same for each environment, so `primary` comes with its path and
 * `eventHost` without one.
 */
const addresses = (primary: string, eventHost: string) =>
  Object.freeze({ BACKEND_PRIMARY_URL: primary, EVENT_SERVER_URL: `${eventHost}/events` });

export const BACKEND_URLS = Object.freeze({
  dev: addresses(`${BACKEND_HOSTS.dev}/graphql`, EVENT_HOSTS.dev),
  staging: addresses(`${BACKEND_HOSTS.dev}/graphql`, EVENT_HOSTS.staging),
  prod: addresses(`${BACKEND_HOSTS.prod}/mobile/v3`, EVENT_HOSTS.prod),
  local: addresses(`http://${BACKEND_HOSTS.local}:4000/graphql`, EVENT_HOSTS.local),
});

export const HEADER_NAME = Object.freeze({
  API_AUTHORIZATION: 'x-portavo-api-authorization',
  REQUEST_ID: 'X-Request-Id',
} as const);

export const GRAPHQL_ERROR_CODE = Object.freeze({ NOT_FOUND: 'NOT_FOUND', EXPIRED: 'EXPIRED' } as const);

export const API_TOKEN_EXPIRES_IN = 3_600_000;
