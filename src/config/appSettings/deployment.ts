/*
 * Builds the part of a property's settings that depends on the deployment, choosing per-site
 * values by site code and mixing them with values both properties share. appSettingsDefaults calls
 * it once per site while that module loads and joins the result after the common and per-property
 * records. The environment is therefore read at import, and the addresses stay fixed from then on.
 */
import { AppConstants } from '../../app/constants/AppConstants';
import { GetEnvironmentValueOf } from '../../app/environment/environment';
import type { PropertySettings, SiteCode } from '../../app/records/settings';

/** Hosts, keys, numbers and places of a property, from the deployment settings. */
export function deploymentSettings(siteCode: SiteCode): PropertySettings {
  // Each site code needs an entry with a BOOKING record, because the nested reads below throw
  // without one and the import of appSettingsDefaults would fail with them.
  const own = GetEnvironmentValueOf('PROPERTIES')[siteCode];
  // Holds two shapes side by side: REWARDS and FRONT_DESK sit under a site code, while CHECK_IN
  // and CALL_CENTER are shared by both properties.
  const phones = GetEnvironmentValueOf('PHONES');
  const site = GetEnvironmentValueOf('CONTENTFUL')[siteCode].BASE_URL;
  const assets = AppConstants.BASE_ASSET_URL;
  // Nothing separates the base from "properties", so BASE_ASSET_URL has to end in a slash. The
  // folder is lower case: SVR gives properties/svr, and the header is then
  // properties/svr/header.png.
  const pictures = `${assets}properties/${siteCode.toLowerCase()}`;
  // Only the site and the name are filled in here. {_siteCode} and {_vyo-session} have no dollar
  // sign, so they stay in the returned address as literal placeholders.
  const vyoPage = (name: string) =>
    `${GetEnvironmentValueOf('VYO_SITE')}/{_siteCode}/present/${name}?embed=true&v2=true&{_vyo-session}`;
  return {
    position: own.POSITION,
    buildingId: own.BUILDING_ID,
    propertyId: own.BOOKING.PROPERTY_ID,
    brandId: `brandID=${own.BOOKING.BRAND_ID}&subchan=MAP`,
    propertySelector: { backgroundImgV2: `${pictures}/selector.jpg` },
    endPoints: {
      siteCore: { host: `${site}/`, route: '/svc/v1' },
      azure: AppConstants.BASE_AZURE_SOLMERE_API_URL,
      promoEndPoint: AppConstants.BASE_EVERI_PROMO_API_URL,
      assets: { host: assets, route: '' },
      shr: `${own.BOOKING.SITE}/ibe/index.aspx?propertyID=${own.BOOKING.PROPERTY_ID}&brandID=${own.BOOKING.BRAND_ID}&subchan=MAP`,
      shrBaseUrl: [`${own.BOOKING.SITE}/ibe/`],
      shrLoginEndPoint: `${AppConstants.BASE_AUTH_URL}/account/login`,
      shift4: { iframeHostEndpoint: GetEnvironmentValueOf('SHIFT4_SITE') },
    },
    assets: { headerImg: `${pictures}/header.png` },
    mapViewUrl: AppConstants.MAP_VIEW_URL[siteCode],
    privacyPolicy: `${site}/privacy-policy`,
    promoTermsConditions: `${site}/promotion-terms`,
    socialMedia: own.SOCIAL_MEDIA,
    tmApiKey: own.TICKET_API_KEY,
    encryptKey: GetEnvironmentValueOf('ENCRYPT_KEY'),
    mobilePay: {
      deferredManagementUrl: `${GetEnvironmentValueOf('CONTENTFUL.SVR.BASE_URL')}/hotel-information/hotel-and-rooms`,
    },
    rewardsMemberPhoneNumber: phones[siteCode].REWARDS,
    checkInContact: phones.CHECK_IN,
    solmereCallCenter: phones.CALL_CENTER,
    checkIn: { idmeApiUrl: AppConstants.IDME.VERIFY_URL },
    digitalKey: {
      apiKeys: {
        apiKey: AppConstants.PORTAVO_API_KEY,
        locationId: AppConstants[`PORTAVO_${siteCode}_LOCATION_ID`],
      },
      sdkScreen: { landingErrorFrontDeskNumber: phones[siteCode].FRONT_DESK },
    },
    settings: { placeApiKey: GetEnvironmentValueOf('MAPS_API_KEY') },
    solmereWallet: {
      shopRewards: { ctaUrl: `${site}/rewards-shop` },
      compDollarRedemptionUrl: `${site}/documents/redemption-list.pdf`,
    },
    vyoBanner: {
      bannerImage: `${pictures}/dining.jpg`,
      vyoPersonalizeEndPoint: vyoPage('personalize'),
      upcomingReservationEndpoint: vyoPage('itinerary'),
    },
  };
}
