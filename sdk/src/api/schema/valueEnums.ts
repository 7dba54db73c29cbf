// The values of the backend schema's enumerations, as they are sent and compared.

export const AccessGrantState = Object.freeze({
  Canceled: 'CANCELED',
  CheckedOut: 'CHECKED_OUT',
  InHouse: 'IN_HOUSE',
  PreCheckIn: 'PRE_CHECK_IN',
} as const);

export const AccessGrantStatus = Object.freeze({ Active: 'ACTIVE', Canceled: 'CANCELED' } as const);

export const AccessGrantType = Object.freeze({
  Basic: 'BASIC',
  Hotel: 'HOTEL',
  Leasing: 'LEASING',
  Workcamp: 'WORKCAMP',
} as const);

export const ApiCallStatus = Object.freeze({
  Error: 'ERROR',
  Pending: 'PENDING',
  Success: 'SUCCESS',
} as const);

export const AssaCardType = Object.freeze({ Classic: 'Classic', DesFire: 'DESFire', Plus: 'Plus' } as const);

export const CallStatus = Object.freeze({
  Completed: 'COMPLETED',
  Initialized: 'INITIALIZED',
  InProgress: 'IN_PROGRESS',
  Missed: 'MISSED',
  Waiting: 'WAITING',
} as const);

export const CallType = Object.freeze({ Video: 'VIDEO', Voice: 'VOICE' } as const);

export const CharacteristicCategory = Object.freeze({
  NeedVoucher: 'NEED_VOUCHER',
  Parking: 'PARKING',
  RoomType: 'ROOM_TYPE',
  Service: 'SERVICE',
} as const);

export const CharacteristicRuleType = Object.freeze({ RoomType: 'ROOM_TYPE', Service: 'SERVICE' } as const);

export const ChargingState = Object.freeze({
  Charging: 'CHARGING',
  Full: 'FULL',
  Unplugged: 'UNPLUGGED',
} as const);

export const CredentialType = Object.freeze({
  AssaAbloyMobile: 'ASSA_ABLOY_MOBILE',
  DormakabaAmbianceMobile: 'DORMAKABA_AMBIANCE_MOBILE',
  DormakabaSystem_6000Mobile: 'DORMAKABA_SYSTEM_6000_MOBILE',
  MifareCard_1K: 'MIFARE_CARD_1K',
  MifarePlus: 'MIFARE_PLUS',
  MifareUltralight: 'MIFARE_ULTRALIGHT',
  MifareUltralightC: 'MIFARE_ULTRALIGHT_C',
  MiwaMobile: 'MIWA_MOBILE',
  OnityMobile: 'ONITY_MOBILE',
  OpenpathMobile: 'OPENPATH_MOBILE',
  Qr: 'QR',
  SaltoCardBlob: 'SALTO_CARD_BLOB',
  SaltoMobile: 'SALTO_MOBILE',
  WebsiteToken: 'WEBSITE_TOKEN',
} as const);

export const CreditCardType = Object.freeze({
  Amex: 'AMEX',
  Diners: 'DINERS',
  Discover: 'DISCOVER',
  Jcb: 'JCB',
  Maestro: 'MAESTRO',
  Mastercard: 'MASTERCARD',
  UnionPay: 'UNION_PAY',
  Visa: 'VISA',
} as const);

export const DispenserType = Object.freeze({
  F1_1000: 'F1_1000',
  F3_1000: 'F3_1000',
  LemurX: 'LEMUR_X',
} as const);

export const EntityType = Object.freeze({
  AccessGrant: 'ACCESS_GRANT',
  Kiosk: 'KIOSK',
  Location: 'LOCATION',
  Requirement: 'REQUIREMENT',
  System: 'SYSTEM',
  Tenant: 'TENANT',
  UnitType: 'UNIT_TYPE',
} as const);

export const FileStatus = Object.freeze({ Active: 'ACTIVE', Deleted: 'DELETED' } as const);

export const FileType = Object.freeze({
  AmenityImageFile: 'AMENITY_IMAGE_FILE',
  InfoItemImageFile: 'INFO_ITEM_IMAGE_FILE',
  OriginalAgreementFile: 'ORIGINAL_AGREEMENT_FILE',
  ResourceImageFile: 'RESOURCE_IMAGE_FILE',
  ServiceImageFile: 'SERVICE_IMAGE_FILE',
  SignedAgreementFile: 'SIGNED_AGREEMENT_FILE',
  UnitTypeImageFile: 'UNIT_TYPE_IMAGE_FILE',
} as const);

export const IdVerification = Object.freeze({
  Completed: 'COMPLETED',
  NotRequired: 'NOT_REQUIRED',
  Required: 'REQUIRED',
} as const);

export const IdVerificationResultStatus = Object.freeze({
  ApprovedVerified: 'APPROVED_VERIFIED',
  DeniedFraud: 'DENIED_FRAUD',
  DeniedUnsupportedIdCountry: 'DENIED_UNSUPPORTED_ID_COUNTRY',
  DeniedUnsupportedIdType: 'DENIED_UNSUPPORTED_ID_TYPE',
  ErrorNotReadableId: 'ERROR_NOT_READABLE_ID',
  NoIdUploaded: 'NO_ID_UPLOADED',
} as const);

export const InfoContentType = Object.freeze({
  ExternalUrl: 'EXTERNAL_URL',
  ImageAndDescription: 'IMAGE_AND_DESCRIPTION',
  PdfViewer: 'PDF_VIEWER',
} as const);

export const InfoType = Object.freeze({
  Category: 'CATEGORY',
  CityGuide: 'CITY_GUIDE',
  InfoItem: 'INFO_ITEM',
  KeyPickup: 'KEY_PICKUP',
  KeyReturn: 'KEY_RETURN',
  Laundry: 'LAUNDRY',
  NoticeToVacate: 'NOTICE_TO_VACATE',
  Parking: 'PARKING',
  TrashRecycling: 'TRASH_RECYCLING',
} as const);

export const InternalApiKeyType = Object.freeze({ MobileSdk: 'MOBILE_SDK' } as const);

export const KeycardOrigin = Object.freeze({ Dashboard: 'DASHBOARD', Kiosk: 'KIOSK' } as const);

export const LoyaltyType = Object.freeze({ Cendyn: 'CENDYN' } as const);

export const NotificationStatus = Object.freeze({
  Created: 'CREATED',
  Failed: 'FAILED',
  Processing: 'PROCESSING',
  Sent: 'SENT',
} as const);

export const NotificationTransport = Object.freeze({
  Email: 'EMAIL',
  ExternalApi: 'EXTERNAL_API',
  InApp: 'IN_APP',
  Pn: 'PN',
  Sms: 'SMS',
} as const);

export const NotificationType = Object.freeze({
  ApiTest: 'API_TEST',
  BookingConfirmation: 'BOOKING_CONFIRMATION',
  CheckedIn: 'CHECKED_IN',
  CheckedOut: 'CHECKED_OUT',
  CheckoutSurvey: 'CHECKOUT_SURVEY',
  CheckInReminder: 'CHECK_IN_REMINDER',
  CheckOutReminder: 'CHECK_OUT_REMINDER',
  CredentialStatusChange: 'CREDENTIAL_STATUS_CHANGE',
  EngageMobileApp: 'ENGAGE_MOBILE_APP',
  JoinLoyalty: 'JOIN_LOYALTY',
  MissedCall: 'MISSED_CALL',
  MobileWebConfirmation: 'MOBILE_WEB_CONFIRMATION',
  OperatorUpdate: 'OPERATOR_UPDATE',
  PdfRegCard: 'PDF_REG_CARD',
  PeriphericalStatus: 'PERIPHERICAL_STATUS',
  Receipt: 'RECEIPT',
  Requirement: 'REQUIREMENT',
  ResendCode: 'RESEND_CODE',
  ResendIdEmail: 'RESEND_ID_EMAIL',
  ResetPassword: 'RESET_PASSWORD',
  RnrFailureLoc2Usr: 'RNR_FAILURE_LOC2USR',
  RnrFailurePrt2Loc: 'RNR_FAILURE_PRT2LOC',
  RoomInformation: 'ROOM_INFORMATION',
  RoomNotAssigned: 'ROOM_NOT_ASSIGNED',
  RoomReady: 'ROOM_READY',
  ServiceRequest: 'SERVICE_REQUEST',
  ShareMobileCredential: 'SHARE_MOBILE_CREDENTIAL',
  SignedLease: 'SIGNED_LEASE',
  SignCode: 'SIGN_CODE',
  SpecialRequest: 'SPECIAL_REQUEST',
} as const);

export const NullsOrder = Object.freeze({ First: 'first', Last: 'last' } as const);

export const OriginType = Object.freeze({
  Backend: 'BACKEND',
  Dashboard: 'DASHBOARD',
  IntegrationServer: 'INTEGRATION_SERVER',
  Kiosk: 'KIOSK',
  LogicServer: 'LOGIC_SERVER',
  MobileApp: 'MOBILE_APP',
  MobileSdk: 'MOBILE_SDK',
  MobileWeb: 'MOBILE_WEB',
  PassServer: 'PASS_SERVER',
  Scheduler: 'SCHEDULER',
  Unknown: 'UNKNOWN',
} as const);

export const PaymentAccountEntity = Object.freeze({
  Default: 'DEFAULT',
  Kiosk: 'KIOSK',
  MobileApp: 'MOBILE_APP',
  MobileSdk: 'MOBILE_SDK',
  MobileWeb: 'MOBILE_WEB',
} as const);

export const PaymentProviderType = Object.freeze({
  Concardis: 'CONCARDIS',
  Elavon: 'ELAVON',
  Freedompay: 'FREEDOMPAY',
  PciProxy: 'PCI_PROXY',
  Shift4: 'SHIFT4',
  Square: 'SQUARE',
  Stripe: 'STRIPE',
} as const);

export const PaymentTransactionStatus = Object.freeze({
  Authorized: 'AUTHORIZED',
  Captured: 'CAPTURED',
  Failed: 'FAILED',
  Pending: 'PENDING',
} as const);

export const PaymentType = Object.freeze({ BankAccount: 'BANK_ACCOUNT', CreditCard: 'CREDIT_CARD' } as const);

export const PaymentVerificationStatus = Object.freeze({
  Approved: 'APPROVED',
  Rejected: 'REJECTED',
} as const);

export const PmsType = Object.freeze({
  Agilysys: 'AGILYSYS',
  Cloudbeds: 'CLOUDBEDS',
  HotelKey: 'HOTEL_KEY',
  Infor: 'INFOR',
  Lms: 'LMS',
  Mews: 'MEWS',
  Opera: 'OPERA',
  OperaOhip: 'OPERA_OHIP',
  Oscar: 'OSCAR',
  Sabre: 'SABRE',
  Stayntouch: 'STAYNTOUCH',
  Tsixty: 'TSIXTY',
  Zrp: 'ZRP',
} as const);

export const QueryMode = Object.freeze({ Default: 'default', Insensitive: 'insensitive' } as const);

export const RequirementStatus = Object.freeze({
  Completed: 'COMPLETED',
  ContactUser: 'CONTACT_USER',
  Failed: 'FAILED',
  NotRequired: 'NOT_REQUIRED',
  Processing: 'PROCESSING',
  Redo: 'REDO',
  Required: 'REQUIRED',
  VerifyInformation: 'VERIFY_INFORMATION',
} as const);

export const RequirementType = Object.freeze({
  BusinessIdVerification: 'BUSINESS_ID_VERIFICATION',
  CaptureSecurityDeposit: 'CAPTURE_SECURITY_DEPOSIT',
  FaceMatch: 'FACE_MATCH',
  HealthCheck: 'HEALTH_CHECK',
  IdVerification: 'ID_VERIFICATION',
  ManualCheckIn: 'MANUAL_CHECK_IN',
  MatchNames: 'MATCH_NAMES',
  MrzIdVerification: 'MRZ_ID_VERIFICATION',
  PaymentAuthorization: 'PAYMENT_AUTHORIZATION',
  PaymentCapture: 'PAYMENT_CAPTURE',
  PaymentStatus: 'PAYMENT_STATUS',
  PmsConfirmation: 'PMS_CONFIRMATION',
  TermsAndConditionsConfirmation: 'TERMS_AND_CONDITIONS_CONFIRMATION',
  UserInformation: 'USER_INFORMATION',
} as const);

export const ResourceControlType = Object.freeze({ Automatic: 'AUTOMATIC', Manual: 'MANUAL' } as const);

export const ResourceType = Object.freeze({
  Door: 'DOOR',
  Lock: 'LOCK',
  Reader: 'READER',
  Relay: 'RELAY',
  Zone: 'ZONE',
} as const);

export const ResourceVendor = Object.freeze({
  AssaAbloy: 'ASSA_ABLOY',
  AssaAbloyVisionline: 'ASSA_ABLOY_VISIONLINE',
  DormakabaAmbiance: 'DORMAKABA_AMBIANCE',
  DormakabaAtlas: 'DORMAKABA_ATLAS',
  DormakabaSystem_6000: 'DORMAKABA_SYSTEM_6000',
  Miwa: 'MIWA',
  None: 'NONE',
  Onity: 'ONITY',
  Openpath: 'OPENPATH',
  Salto: 'SALTO',
  Schlage: 'SCHLAGE',
  Shift4Utg: 'SHIFT4_UTG',
  Yale: 'YALE',
} as const);

export const RetryCheckinStatus = Object.freeze({
  Aborted: 'ABORTED',
  Active: 'ACTIVE',
  Completed: 'COMPLETED',
  Failed: 'FAILED',
} as const);

export const RfidTagType = Object.freeze({
  ClassicEv1_1K: 'CLASSIC_EV1_1K',
  ClassicEv1_4K: 'CLASSIC_EV1_4K',
  DesFire: 'DESFire',
  PlusEv1_2K: 'PLUS_EV1_2K',
  UltralightC: 'ULTRALIGHT_C',
  UltralightEv1: 'ULTRALIGHT_EV1',
} as const);

export const Role = Object.freeze({ Admin: 'ADMIN', Agent: 'AGENT', User: 'USER' } as const);

export const SecurityDepositPolicy = Object.freeze({
  FixedAmount: 'FIXED_AMOUNT',
  PerNight: 'PER_NIGHT',
} as const);

export const ServiceRequestStatus = Object.freeze({ Approved: 'APPROVED', Denied: 'DENIED' } as const);

export const ServiceStatus = Object.freeze({ Active: 'ACTIVE', Inactive: 'INACTIVE' } as const);

export const ServiceType = Object.freeze({
  Comparable: 'COMPARABLE',
  EarlyCheckIn: 'EARLY_CHECK_IN',
  Food: 'FOOD',
  Housekeeping: 'HOUSEKEEPING',
  LateCheckOut: 'LATE_CHECK_OUT',
  Packages: 'PACKAGES',
  Room: 'ROOM',
} as const);

export const SortOrder = Object.freeze({ Asc: 'asc', Desc: 'desc' } as const);

export const UserRecordType = Object.freeze({
  Call: 'CALL',
  FaceLiveness: 'FACE_LIVENESS',
  FaceUpload: 'FACE_UPLOAD',
  IdVerification: 'ID_VERIFICATION',
  MrzIdVerification: 'MRZ_ID_VERIFICATION',
  Payment: 'PAYMENT',
  PaymentAuthorization: 'PAYMENT_AUTHORIZATION',
} as const);
