import { AppConstants } from '../app/constants/AppConstants';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { API_URL_ROUTES, type ApiRouteEntry, HOST_TYPE } from '../config/apiRoutes';
import type { UrlParams } from '../utils/url';
import { getApiURL } from './getApiURL';

const useProperty = (siteCode: string, urls: Record<string, string> = {}) =>
  init(() => createAppStore({ common: { selectedSettingsAction: { siteCode } }, endpoints: { urls } }));

const gateway = AppConstants.BASE_AZURE_SOLMERE_API_URL;
const promotions = AppConstants.BASE_EVERI_PROMO_API_URL;
const R = API_URL_ROUTES;

it.each<[string, ApiRouteEntry, UrlParams, string | undefined]>([
  [
    'SVR',
    R.CHECKIN_VALIDATION,
    { playerId: 123, reservationId: 456 },
    `${gateway}/checkin/v3.1/validation?playerId=123&reservationId=456&siteId=1`,
  ],
  [
    'MCR',
    R.CHECKIN_VALIDATION,
    { playerId: 123, reservationId: 456 },
    `${gateway}/checkin/v2.1/validation?playerId=123&reservationId=456&siteId=2`,
  ],
  ['SVR', R.EVERI_ACCESS_TOKEN, {}, `${promotions}/p-promo/v2.1/SVR/token`],
  ['MCR', R.FREEDOM_PAY_INIT, {}, `${gateway}/payment/v2.1/init`],
  [
    'MCR',
    R.DIGITAL_KEY_TOKEN,
    { email: 'a+b@example.com', confirmationId: '7#1', firstName: 'Ana&Eva', lastName: 'Manullang' },
    `${gateway}/digitalkeys/v2.1/token?email=a%2Bb%40example.com&confirmationId=7%231&firstName=Ana%26Eva&lastName=Manullang`,
  ],
  ['MCR', R.PAYMENT_KEY, {}, undefined],
  ['SVR', R.INTERESTS, {}, undefined],
])('at %s finds the address of %p with the built-in endpoints', (siteCode, route, params, expected) => {
  useProperty(siteCode);
  expect(getApiURL(HOST_TYPE.AZURE_HOST, route, params)).toBe(expected);
});

it('takes every route from the map in force, however small it is', () => {
  useProperty('SVR', { CHECKOUT: 'https://host/out?{_siteId}' });
  expect(getApiURL(HOST_TYPE.AZURE_HOST, R.CHECKOUT)).toBe('https://host/out?siteId=1');
  expect(getApiURL(HOST_TYPE.AZURE_HOST, R.FREEDOM_PAY_INIT)).toBeUndefined();
});
