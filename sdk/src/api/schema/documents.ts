/*
 * Gives each operation text its parsed GraphQL document under an exported name. `documentOf` looks
 * the text up in a map that `gql.ts` fills once at load, so nothing is parsed here. The export
 * names mostly follow the operation name inside the query, while the keys of `operationTexts` are
 * the SDK's own names.
 */
import { documentOf } from './gql';
import { operationTexts } from './operationTexts';

export const ExchangeInternalApiKeyForAccessTokenDocument = documentOf(operationTexts.EXCHANGE_API_TOKEN);
export const InvalidateCredentialDocument = documentOf(operationTexts.CANCEL_CREDENTIAL);
export const PerformCheckInDocument = documentOf(operationTexts.CHECKIN);
export const PerformCheckOutDocument = documentOf(operationTexts.CHECKOUT);
export const GetAccessGrantByLocationIdAndConfirmationCodeDocument = documentOf(
  operationTexts.GET_RESERVATION_BY_CONFIRMATION_CODE,
);
export const GetAllTenantLocationsDocument = documentOf(operationTexts.GET_ALL_TENANT_LOCATIONS);
export const Get_UserDocument = documentOf(operationTexts.GET_USER);
/**
 * Reads the users of one grant; `onlySecondaryUsers` may be left out.
 */
export const RetrieveAccessGrantUsersDocument = documentOf(operationTexts.GET_ALL_USERS);
/**
 * The query itself is not limited to signatures: the `where` variable decides which files come
 * back.
 */
export const FileToEntitiesDocument = documentOf(operationTexts.GET_LEASE_SIGNATURE);
/**
 * `$file` has type `Upload`, so the request must go out as a multipart form, as the upload client
 * sends it.
 */
export const UploadSignedAgreementFileDocument = documentOf(operationTexts.UPLOAD_SIGNED_AGREEMENT);
export const UploadSignatureFileDocument = documentOf(operationTexts.UPLOAD_SIGNATURE);
export const GetThemeDocument = documentOf(operationTexts.GET_THEME);
export const GetLocalizationDocument = documentOf(operationTexts.GET_LOCALIZATION);
/**
 * Takes no variables and finds only languages with a localization for the system itself.
 */
export const GetLanguageDocument = documentOf(operationTexts.GET_SYSTEM_LANGUAGE);
export const GetLanguagesDocument = documentOf(operationTexts.GET_LANGUAGES);
export const ExchangeUserForPrimaryAccessTokenDocument = documentOf(
  operationTexts.EXCHANGE_PRIMARY_ACCESS_TOKEN,
);
export const ExchangeRefreshTokenDocument = documentOf(operationTexts.REFRESH_USER_TOKEN);
/**
 * Returns a single grant despite its key; this is the operation with which `init` verifies the
 * grant.
 */
export const FindAccessGrantByIdDocument = documentOf(operationTexts.FIND_ACCESS_GRANTS_BY_ID);
export const UpdateUserDocument = documentOf(operationTexts.UPDATE_USER);
/**
 * Selects only the payment provider of the grant's location. `FindAccessGrantByIdDocument` has the
 * wider selection.
 */
export const AccessGrantDocument = documentOf(operationTexts.GET_ACCESS_GRANT_PAYMENT_PROVIDER);
export const GetCustomPaymentRequirementDocument = documentOf(operationTexts.GET_PAYMENT_REQUIREMENT_CONFIG);
export const SendMobileKeyNotificationUpdateDocument = documentOf(
  operationTexts.SEND_MOBILE_KEY_STATUS_NOTIFICATION,
);
export const AssaCreateEndpointInvitationDocument = documentOf(operationTexts.CREATE_ENDPOINT_INVITATION);
export const CreateSeosMobileKeyDocument = documentOf(operationTexts.CREATE_SEOS_MOBILE_KEY);
export const DeleteManyCredentialDocument = documentOf(operationTexts.DELETE_MANY_CREDENTIAL);
/**
 * The mutation has no selection of fields, so its result is a plain value, not an object.
 */
export const AssaTerminateEndpointDocument = documentOf(operationTexts.TERMINATE_ENDPOINT);
export const CreateAssaKeyDocument = documentOf(operationTexts.CREATE_ASSA_MOBILE_KEY);
export const GetEndpointTmsIdDocument = documentOf(operationTexts.GET_ASSA_TMS_ID);
export const CreateAssaEndpointDocument = documentOf(operationTexts.CREATE_ASSA_ENDPOINT);
