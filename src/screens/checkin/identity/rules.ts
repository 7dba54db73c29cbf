import { AppConstants } from '../../../app/constants/AppConstants';
import type { UserProfile } from '../../../app/records/account';
import type { IdentityProfile } from '../../../app/records/checkin';
import type { PropertySettings } from '../../../app/records/settings';
import type { CheckinProfile } from '../../../app/reducers/checkin';
import type { IdVerificationParams } from '../../../app/routes/checkin';
import type { WebViewExtra } from '../../../app/routes/frame';
import { getDialogTexts } from '../../../config/dialogTexts';
import { getCountryDetails } from '../../../utils/countries';
import { moment } from '../../../utils/moment';
import { getCurrentTime } from '../../../utils/site';
import { getIdmeClientId, hasMissingDataFromKeys } from './idVerification';

const { IDME, KEYS_TO_CHECK, RESERVATION } = AppConstants;

export type IdentityData = NonNullable<IdentityProfile['body']>;
export type Names = { firstName: string; lastName: string };

/** The task that the guest is verifying their identity for. */
export function taskOf({ origin }: IdVerificationParams): 'key' | 'find' | 'checkin' {
  if (origin === 'digital_key_button' || origin === 'share_with_validators') return 'key';
  return origin === 'reservation_found_screen' || origin === 'interstitial_screen' ? 'find' : 'checkin';
}

export const isVerified = (profile: IdentityProfile | null) =>
  profile?.headers?.isVerified === true && profile.headers.isAgeVerified === true;

type Known = { isForKey: boolean; isOnFile: boolean; hasStored: boolean; isIdMatch: boolean };

/** Which proof is still needed once it is known whether the resort has seen a document. */
export function proofNeeded({ isForKey, isOnFile, hasStored, isIdMatch }: Known) {
  if (!isOnFile && !isForKey) return 'document';
  if (!hasStored) return 'phone';
  return isForKey && isIdMatch ? 'none' : 'nameMatch';
}

export const verifiedNumberOf = ({ confItem, validationLink }: IdVerificationParams) =>
  confItem || validationLink?.primaryConfirmationId || '';

export const confirmationIdOf = ({ item }: IdVerificationParams) =>
  item?.confirmationId || item?.confirmation_id;

const CLOSE_QUESTION = {
  find: 'endFindReservation',
  key: 'endGetDigitalKey',
  checkin: 'endCheckinProcess',
} as const;

/** The start and redirect URLs of the provider's pages, and the texts of the prompt shown before leaving them. */
export function webStepOf(
  params: IdVerificationParams,
  isByPhone: boolean,
  playerId: string,
  settings: PropertySettings | null,
): WebViewExtra {
  const number = verifiedNumberOf(params);
  const query = [
    `client_id=${getIdmeClientId(settings)}`,
    `redirect_uri=${encodeURIComponent(IDME.REDIRECT_URL)}`,
    'response_type=code',
    `scope=${isByPhone ? IDME.SCOPE_PHONE : IDME.SCOPE_DOCUMENT}`,
    'state=optional',
    `eid=${encodeURIComponent(number ? `C_${number}` : `P_${playerId}`)}`,
  ];
  const question = getDialogTexts(CLOSE_QUESTION[taskOf(params)], settings);
  return {
    headerTitle: 'ID.ME',
    targetUrl: `${settings?.checkIn?.idmeApiUrl || IDME.VERIFY_URL}?${query.join('&')}`,
    idmeInterceptUrl: IDME.REDIRECT_URL,
    closeConfirmationTitle: question.title,
    closeConfirmationMessage: question.body,
    closeConfirmationButtonAccept: question.button,
    closeConfirmationButtonCancel: question.secondButton,
  };
}

/** `live` is the provider's result since the app started; `data` is that, or else what is stored on the phone. */
export type Identity = { live?: IdentityData; data: IdentityData; names: Names };

/** The profile that the guest is to review. */
export function checkinProfileOf(
  { live, data, names }: Identity,
  account: UserProfile | null,
): CheckinProfile {
  const home = account?.addresses?.[0] ?? {};
  const [address, secondAddress, city, state, zip] = data.address
    ? [data.address, '', data.city, data.state, data.zip]
    : [home.address1, home.address2, home.city, home.stateProvince, home.postalCode];
  // A document names its country, or gives its two-letter code.
  const documentCountry = live?.country ?? '';
  const country = home.countryCode
    ? getCountryDetails('numericCode', home.countryCode)
    : getCountryDetails('alpha2Code', documentCountry) || documentCountry;
  return {
    userStatus: '',
    name: `${names.firstName} ${names.lastName}`,
    emailAddress: live?.email || account?.onlineEmail || '',
    mobileNumber: live?.phone || account?.phoneCell || '',
    countryCodeNumber: '',
    countryFlagPhone: null,
    dateOfBirth: live?.birth_date || account?.dateOfBirth || '',
    address: address ?? '',
    secondAddress: secondAddress ?? '',
    city: city ?? '',
    state: state ?? '',
    zip: zip ?? '',
    country,
    countryCode: getCountryDetails('name', country),
    isFromIDme: true,
  };
}

/** The same for a guest who comes to the review without the identity check. */
export function accountProfileOf(account: UserProfile | null): CheckinProfile {
  const names = { firstName: account?.firstName ?? '', lastName: account?.lastName ?? '' };
  const profile = checkinProfileOf({ data: {}, names }, account);
  return { ...profile, name: profile.name.trim(), isFromIDme: false };
}

type Reviewed = { data: IdentityData; account: UserProfile | null; isOnFile: boolean; hadStored: boolean };

/** Whether the resort knows enough of the guest to do without the review of the profile. */
export function maySkipProfile({ data, account, isOnFile, hadStored }: Reviewed): boolean {
  if (account?.credit === 'Y') return true;
  if (!isOnFile || hasMissingDataFromKeys(data, KEYS_TO_CHECK)) return false;
  return (
    hadStored || (account?.addresses?.[0]?.address1 === data.address && account?.phoneCell === data.phone)
  );
}

/** Until five in the morning of the day of arrival the call centre helps, from then on the front desk. */
export function isBeforeArrival({ origin, item }: IdVerificationParams): boolean {
  const checkinDate = item?.checkinDate;
  const arrival = typeof checkinDate === 'string' ? moment.utc(checkinDate, moment.ISO_8601) : moment.utc();
  if (!arrival.isValid()) return false;
  if (origin === 'interstitial_screen') return true;
  if (item?.itineraryStatus === RESERVATION.INHOUSE) return false;
  const [, , now] = getCurrentTime();
  return now.format('YYYY-MM-DD HH:mm') < arrival.format('YYYY-MM-DD [05:00]');
}
