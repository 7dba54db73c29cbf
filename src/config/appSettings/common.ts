/*
 * Holds the settings that are the same for both properties, as plain data built once when the
 * module loads. `shareWith`, `vyoBanner` and `pushNotificationPrompt` have entries in
 * `commonTexts` too, with other fields, so combining the two objects with a shallow spread would
 * lose one side of each.
 */
import type { PropertySettings } from '../../app/records/settings';
import { pushEndpoints } from './pushEndpoints';

/**
 * Appended to the sign-in scope only; the scope for changing the e-mail address does without it.
 * Scopes are separated by single spaces, so a new one must keep that form.
 */
const CUSTOMER_SCOPES =
  'CustomerInfo.Full CustomerInfo.Read.Client General.Read.Client General.Read.Partner CustomerInfo.Read.Partner CustomerInfo.Write.Client';

/** What both properties share, apart from texts and from what belongs to the deployment. */
export const commonSettings: PropertySettings = {
  locations: [
    { id: 'SVR', label: 'Solmere and Marivel Velmora' },
    { id: 'MCR', label: 'Marivel Castamer' },
  ],
  countryFlagUrl: '/-/media/images/solmere resorts global/mobile/flags/',
  pushEndpoints,
  auth0Scope: {
    authenticationScope: `openid profile email offline_access ${CUSTOMER_SCOPES}`,
    changeEmailScope: 'openid code email change:email',
  },
  mobilePay: {
    countryCode: 'US',
    currencyCode: 'USD',
    supportedNetworks: ['Visa', 'MasterCard', 'AmEx', 'Discover'],
    paymentLabel: 'Solmere Resorts',
    deferredPaymentLabel: 'Remaining payment for reservation.',
  },
  shift4: {
    accessBlockSettings: { clientIP: '127.0.0.1', version: '2.1' },
    settings: { minHeight: 500, keyboardVerticalOffset: 28 },
  },
  forceUpdateProperties: { tnc_version: '1' },
  shareWith: { resendLinkDuration: '30000' },
  vyoBanner: { tokenExpiration: '3600' },
  pushNotificationPrompt: { coolDownMinutes: [10080, 20160, 43200, 86400] },
  timeOutConfig: 60000,
  thresholdConfig: 60,
  repeatTimeOut: 1000,
  ShowShopHours: false,
  featureFlags: null,
};
