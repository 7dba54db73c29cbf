// The scalar fields of each model of the backend.

export const AccessGrantResIdScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  Id: 'id',
  LocationId: 'locationId',
  ResId: 'resId',
  Type: 'type',
} as const);

/**
 * The values cannot be derived from the keys: `GotCodResponse` stands for 'gotCODResponse', and
 * lowering its first letter would give another name. Related objects that the grant queries
 * select, such as `location` and `credentials`, have no entry; only their scalar links, such as
 * `LocationId`, do.
 */
export const AccessGrantScalarFieldEnum = Object.freeze({
  Address: 'address',
  ArrivalTime: 'arrivalTime',
  Code: 'code',
  ConfirmationCode: 'confirmationCode',
  CreatedAt: 'createdAt',
  EndDate: 'endDate',
  EndTime: 'endTime',
  EndsAt: 'endsAt',
  FloorPlan: 'floorPlan',
  GotCodResponse: 'gotCODResponse',
  GracePeriods: 'gracePeriods',
  HousekeepingDate: 'housekeepingDate',
  HousekeepingRRule: 'housekeepingRRule',
  Id: 'id',
  IdVerification: 'idVerification',
  IdVerificationResultId: 'idVerificationResultId',
  LastPolledAt: 'lastPolledAt',
  LocationId: 'locationId',
  MaxKeys: 'maxKeys',
  Metadata: 'metadata',
  NoticeDate: 'noticeDate',
  NumKeysDispensed: 'numKeysDispensed',
  QrCodeImageUrl: 'qrCodeImageUrl',
  RetryCheckin: 'retryCheckin',
  RetryCheckinStartsAt: 'retryCheckinStartsAt',
  RoomNumber: 'roomNumber',
  StartDate: 'startDate',
  StartTime: 'startTime',
  StartsAt: 'startsAt',
  State: 'state',
  Status: 'status',
  TenantId: 'tenantId',
  Type: 'type',
  UidOnLocation: 'uidOnLocation',
  UpdatedAt: 'updatedAt',
  UserId: 'userId',
} as const);

/**
 * The group carries no location of its own; `LocationId` is on the amenity.
 */
export const AmenityGroupScalarFieldEnum = Object.freeze({ Id: 'id', Title: 'title' } as const);

/**
 * `AmenityGroupId` corresponds to `Id` in the group's enum above.
 */
export const AmenityScalarFieldEnum = Object.freeze({
  AmenityGroupId: 'amenityGroupId',
  Description: 'description',
  Id: 'id',
  ImageUrl: 'imageUrl',
  LocationId: 'locationId',
  MoreInfoLink: 'moreInfoLink',
  Title: 'title',
} as const);

/**
 * Has no `Id`, so code that handles these enums alike must not count on one.
 */
export const AuthChallengeScalarFieldEnum = Object.freeze({
  Challenge: 'challenge',
  CreatedAt: 'createdAt',
  ExpiresAt: 'expiresAt',
  UserId: 'userId',
} as const);

/**
 * The room is called 'room' here but 'roomNumber' on an access grant, so the two names are not
 * interchangeable.
 */
export const CallRecordScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  AgentId: 'agentId',
  CallerId: 'callerId',
  CreatedAt: 'createdAt',
  Duration: 'duration',
  Id: 'id',
  KioskId: 'kioskId',
  LocationId: 'locationId',
  Origin: 'origin',
  Room: 'room',
  Status: 'status',
  TenantId: 'tenantId',
  Type: 'type',
} as const);

export const CharacteristicScalarFieldEnum = Object.freeze({
  Category: 'category',
  CreatedAt: 'createdAt',
  Id: 'id',
  LocationId: 'locationId',
  Name: 'name',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * The credential queries select a subset of these, such as 'data', 'isActive' and 'serialNumber'.
 * The logger masks string values under 'keyId' and 'accessGrantId' by their names, so another
 * spelling would escape that mask.
 */
export const CredentialScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  CancelledAt: 'cancelledAt',
  CreatedAt: 'createdAt',
  Data: 'data',
  ExpiresAt: 'expiresAt',
  HasPaymentCapability: 'hasPaymentCapability',
  Id: 'id',
  IsActive: 'isActive',
  KeyId: 'keyId',
  KeycardDispensed: 'keycardDispensed',
  KeycardOrigin: 'keycardOrigin',
  SerialNumber: 'serialNumber',
  Type: 'type',
  UpdatedAt: 'updatedAt',
  UsageCounter: 'usageCounter',
  UserId: 'userId',
} as const);

/**
 * Belongs to a location and has no status; the fields of a requirement on a grant are in
 * `RequirementScalarFieldEnum`.
 */
export const DefaultRequirementScalarFieldEnum = Object.freeze({
  Id: 'id',
  LocationId: 'locationId',
  Metadata: 'metadata',
  Type: 'type',
} as const);

/**
 * Links a `DeviceId` to an access grant, whereas `DeviceScalarFieldEnum` links a device to a user.
 */
export const DeviceRegistrationScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  CreatedAt: 'createdAt',
  DeviceId: 'deviceId',
  Id: 'id',
  Vendor: 'vendor',
} as const);

/**
 * There is no 'deviceId' here: the device has `Id` and, apart from it, `UniqueId`.
 */
export const DeviceScalarFieldEnum = Object.freeze({
  CreatedAt: 'createdAt',
  Id: 'id',
  IsPrimary: 'isPrimary',
  LastSeenAt: 'lastSeenAt',
  UniqueId: 'uniqueId',
  UpdatedAt: 'updatedAt',
  UserId: 'userId',
} as const);

/**
 * `EntityId` is to be read together with `EntityType`, since the id alone does not tell the kind
 * of entity. `FileId` is the scalar link; the `fileToEntities` query selects the nested `file`
 * instead.
 */
export const FileToEntityScalarFieldEnum = Object.freeze({
  EntityId: 'entityId',
  EntityType: 'entityType',
  FileId: 'fileId',
  Id: 'id',
  RequirementId: 'requirementId',
  UserAccessGrantRequirementId: 'userAccessGrantRequirementId',
} as const);

/**
 * `Type` and `InfoTypeId` are separate fields. The small picture is 'thumbnailImage' here, but
 * 'thumbnail' on a service.
 */
export const InfoItemScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  ContentType: 'contentType',
  CreatedAt: 'createdAt',
  Description: 'description',
  Id: 'id',
  ImageUrl: 'imageUrl',
  InfoTypeId: 'infoTypeId',
  LocationId: 'locationId',
  MoreInfoLink: 'moreInfoLink',
  ThumbnailImage: 'thumbnailImage',
  Title: 'title',
  Type: 'type',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * Refers to the key by `InternalApiKeyId`, not by the key's own text.
 */
export const InternalApiCallScalarFieldEnum = Object.freeze({
  CreatedAt: 'createdAt',
  Id: 'id',
  InternalApiKeyId: 'internalApiKeyId',
  KioskId: 'kioskId',
  Operation: 'operation',
  Status: 'status',
  UpdatedAt: 'updatedAt',
  UserId: 'userId',
} as const);

/**
 * `Id` and `Key` differ: the first identifies the record, the second is the field for the key
 * itself.
 */
export const InternalApiKeyScalarFieldEnum = Object.freeze({
  CreatedAt: 'createdAt',
  Id: 'id',
  IsValid: 'isValid',
  Key: 'key',
  LastSeenAt: 'lastSeenAt',
  TenantId: 'tenantId',
  Type: 'type',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * The serial field is 'serial' here, not 'serialNumber' as on credentials, passes and
 * registrations.
 */
export const KioskDispenserConfigScalarFieldEnum = Object.freeze({
  CreatedAt: 'createdAt',
  Description: 'description',
  DispenserType: 'dispenserType',
  Id: 'id',
  IsActive: 'isActive',
  KioskId: 'kioskId',
  Serial: 'serial',
  UpdatedAt: 'updatedAt',
  Usage: 'usage',
} as const);

/**
 * Unlike `AuthChallengeScalarFieldEnum`, it has an `Id` and refers to a kiosk instead of a user.
 */
export const KioskEnrollmentChallengeScalarFieldEnum = Object.freeze({
  CreatedAt: 'createdAt',
  ExpiresAt: 'expiresAt',
  Id: 'id',
  KioskId: 'kioskId',
} as const);

/**
 * Having a dispenser and being connected to it are separate fields. The kiosk, its dispenser and
 * its terminal each have their own last-seen time, so one does not stand for another.
 */
export const KioskScalarFieldEnum = Object.freeze({
  BatteryLevel: 'batteryLevel',
  BuildNumber: 'buildNumber',
  ChargingState: 'chargingState',
  ClerkId: 'clerkId',
  CreatedAt: 'createdAt',
  DispenserLastSeenAt: 'dispenserLastSeenAt',
  DispenserType: 'dispenserType',
  HasDispenser: 'hasDispenser',
  HasTerminal: 'hasTerminal',
  Id: 'id',
  IsDispenserConnected: 'isDispenserConnected',
  IsStripeReaderConnected: 'isStripeReaderConnected',
  LastSeenAt: 'lastSeenAt',
  LocationId: 'locationId',
  MaintenanceEndsAt: 'maintenanceEndsAt',
  MaintenanceStartsAt: 'maintenanceStartsAt',
  Metadata: 'metadata',
  Name: 'name',
  PowerSwitchId: 'powerSwitchId',
  RfidTagType: 'rfidTagType',
  ServerUrl: 'serverUrl',
  TenantId: 'tenantId',
  TerminalLastSeenAt: 'terminalLastSeenAt',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * The same three fields that both language queries select.
 */
export const LanguageScalarFieldEnum = Object.freeze({ Code: 'code', Id: 'id', Name: 'name' } as const);

/**
 * `EntityType` and `EntityId` together say whom a text belongs to. `GET_LANGUAGES` filters on this
 * pair: for type TENANT the id must equal `$tenantId`, for LOCATION `$locationId`.
 */
export const LocalizationScalarFieldEnum = Object.freeze({
  ComponentId: 'componentId',
  EntityId: 'entityId',
  EntityType: 'entityType',
  Id: 'id',
  LanguageId: 'languageId',
  Localization: 'localization',
} as const);

/**
 * Does not list the locations of the group; `LocationGroupToLocationScalarFieldEnum` has the
 * fields that link them.
 */
export const LocationGroupScalarFieldEnum = Object.freeze({
  CreatedAt: 'createdAt',
  Id: 'id',
  Name: 'name',
  TenantId: 'tenantId',
} as const);

/**
 * A link between two models without an `Id`: a row is described by its group and its location.
 */
export const LocationGroupToLocationScalarFieldEnum = Object.freeze({
  CreatedAt: 'createdAt',
  LocationGroupId: 'locationGroupId',
  LocationId: 'locationId',
} as const);

/**
 * The location's own key is `Id`; 'locationId' appears only on models that refer to it. The two
 * printing retry limits count different things, one cards and the other writing attempts.
 * 'vendorServers' and 'paymentProvider' can be queried on a location but are nested objects, so
 * they are not listed.
 */
export const LocationScalarFieldEnum = Object.freeze({
  Address: 'address',
  CountryCode: 'countryCode',
  CreatedAt: 'createdAt',
  DefaultEndTime: 'defaultEndTime',
  DefaultStartTime: 'defaultStartTime',
  Email: 'email',
  EmailBccList: 'emailBccList',
  EmailCcList: 'emailCcList',
  EmailFrom: 'emailFrom',
  EmailTemplateId: 'emailTemplateId',
  ExternalId: 'externalId',
  IconUrl: 'iconUrl',
  Id: 'id',
  ImageUrl: 'imageUrl',
  LanguageId: 'languageId',
  Lat: 'lat',
  LimitOfCardsToUseOnPrintingRetry: 'limitOfCardsToUseOnPrintingRetry',
  LimitOfWritingAttemptsOnPrintingRetry: 'limitOfWritingAttemptsOnPrintingRetry',
  Lng: 'lng',
  LogoUrl: 'logoUrl',
  LoyaltyConfig: 'loyaltyConfig',
  LoyaltyType: 'loyaltyType',
  Name: 'name',
  NotificationsConfig: 'notificationsConfig',
  PhoneNumber: 'phoneNumber',
  PmsConfig: 'pmsConfig',
  PmsId: 'pmsId',
  PmsType: 'pmsType',
  PostalCode: 'postalCode',
  ProcessReservations: 'processReservations',
  SecurityDeposit: 'securityDeposit',
  SecurityDepositPolicy: 'securityDepositPolicy',
  TenantId: 'tenantId',
  TermsAndConditionsUrl: 'termsAndConditionsUrl',
  Timezone: 'timezone',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * Can refer to a tenant, a location group and a location, each by its own field. The SDK's `User`
 * type reads only 'companyName' and 'tenantId' of these.
 */
export const MembershipScalarFieldEnum = Object.freeze({
  CompanyName: 'companyName',
  ExternalProfileId: 'externalProfileId',
  Id: 'id',
  IsDefault: 'isDefault',
  LastSeenAt: 'lastSeenAt',
  LocationGroupId: 'locationGroupId',
  LocationId: 'locationId',
  Role: 'role',
  TenantId: 'tenantId',
  UserId: 'userId',
} as const);

/**
 * `ScheduledTime` and `SentAt` are separate, so a planned time says nothing about whether the
 * notification went out.
 */
export const NotificationScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  ConfigId: 'configId',
  CreatedAt: 'createdAt',
  Id: 'id',
  LocationId: 'locationId',
  Payload: 'payload',
  ScheduleKey: 'scheduleKey',
  ScheduledTime: 'scheduledTime',
  SentAt: 'sentAt',
  Status: 'status',
  TenantId: 'tenantId',
  Transport: 'transport',
  Type: 'type',
  UserId: 'userId',
} as const);

/**
 * Names both a grant and a resource, and has its own code, start and end beside those of the
 * grant.
 */
export const OverrideScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  Code: 'code',
  EndTime: 'endTime',
  Id: 'id',
  ResourceId: 'resourceId',
  StartTime: 'startTime',
} as const);

/**
 * 'authenticationToken' ends in "token", so the logger masks a string logged under that name.
 */
export const PassScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  AuthenticationToken: 'authenticationToken',
  CreatedAt: 'createdAt',
  GoogleClassId: 'googleClassId',
  GoogleObjectId: 'googleObjectId',
  Id: 'id',
  PassTypeId: 'passTypeId',
  SerialNumber: 'serialNumber',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * Has no 'accessGrantId'; the link to a grant is on `PaymentTransactionScalarFieldEnum`. The
 * provider field is 'providerType' here and 'paymentProviderType' there.
 */
export const PaymentScalarFieldEnum = Object.freeze({
  CardType: 'cardType',
  CreatedAt: 'createdAt',
  CustomerId: 'customerId',
  ExpMonth: 'expMonth',
  ExpYear: 'expYear',
  Id: 'id',
  LastFour: 'lastFour',
  LocationId: 'locationId',
  NameOnCard: 'nameOnCard',
  ProviderType: 'providerType',
  TenantId: 'tenantId',
  Token: 'token',
  Type: 'type',
  UpdatedAt: 'updatedAt',
  UserId: 'userId',
  VerificationStatus: 'verificationStatus',
} as const);

/**
 * Has no link to a payment record: only the grant, the invoice number and the provider type give
 * its context.
 */
export const PaymentTransactionScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  Amount: 'amount',
  CreatedAt: 'createdAt',
  Id: 'id',
  InvoiceNumber: 'invoiceNumber',
  PaymentProviderType: 'paymentProviderType',
  Status: 'status',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * These are field names, not settings: the entry for the endpoint password holds the name of that
 * field only. A location refers to this model through `PmsId`.
 */
export const PmsScalarFieldEnum = Object.freeze({
  Id: 'id',
  PaymentEndpoint: 'paymentEndpoint',
  PaymentEndpointPassword: 'paymentEndpointPassword',
  PaymentEndpointUser: 'paymentEndpointUser',
  PaymentProviderType: 'paymentProviderType',
  TenantId: 'tenantId',
  Type: 'type',
} as const);

/**
 * Not to be confused with `DeviceRegistrationScalarFieldEnum`: this one has a push token and a
 * serial number, but no grant.
 */
export const RegistrationScalarFieldEnum = Object.freeze({
  DeviceId: 'deviceId',
  Id: 'id',
  PushToken: 'pushToken',
  SerialNumber: 'serialNumber',
} as const);

/**
 * `UserAccessGrantRequirementScalarFieldEnum` has these same eight fields and adds a session and a
 * user.
 */
export const RequirementScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  CreatedAt: 'createdAt',
  Id: 'id',
  Metadata: 'metadata',
  RejectReasonCode: 'rejectReasonCode',
  Status: 'status',
  Type: 'type',
  UpdatedAt: 'updatedAt',
} as const);

export const ResourceGroupScalarFieldEnum = Object.freeze({
  CreatedAt: 'createdAt',
  Id: 'id',
  IsDefault: 'isDefault',
  LocationId: 'locationId',
  Name: 'name',
  TenantId: 'tenantId',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * `Vendor` and `VendorId` are different fields. The default times are 'defaultStart' and
 * 'defaultEnd' here, but 'defaultStartTime' and 'defaultEndTime' on a location. Queries reach the
 * unit type as a nested object, while this enum has only its link, `UnitTypeId`.
 */
export const ResourceScalarFieldEnum = Object.freeze({
  Address: 'address',
  Building: 'building',
  Code: 'code',
  ControlType: 'controlType',
  CreatedAt: 'createdAt',
  DefaultEnd: 'defaultEnd',
  DefaultStart: 'defaultStart',
  Description: 'description',
  Floor: 'floor',
  Id: 'id',
  ImageUrl: 'imageUrl',
  IsComponentRoom: 'isComponentRoom',
  LocationId: 'locationId',
  Name: 'name',
  PassLevel: 'passLevel',
  PmsId: 'pmsId',
  TenantId: 'tenantId',
  Type: 'type',
  UnitTypeId: 'unitTypeId',
  UpdatedAt: 'updatedAt',
  Vendor: 'vendor',
  VendorId: 'vendorId',
} as const);

/**
 * Another link model without an `Id`; grant and user together describe the row.
 */
export const SecondaryUsersOnAccessGrantsScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  CreatedAt: 'createdAt',
  UserId: 'userId',
} as const);

/**
 * Has no field that leads to a service or a location, so that relation cannot be followed from
 * these fields.
 */
export const ServiceBenefitScalarFieldEnum = Object.freeze({
  BadgeImg: 'badgeImg',
  Description: 'description',
  Id: 'id',
  IsFeatured: 'isFeatured',
  Name: 'name',
} as const);

/**
 * A service points here with 'categoryId', not 'serviceCategoryId'.
 */
export const ServiceCategoryScalarFieldEnum = Object.freeze({
  Id: 'id',
  IsComparable: 'isComparable',
  LocationId: 'locationId',
  Name: 'name',
} as const);

/**
 * Keeps `OriginalQuantity` beside `Quantity`, so a change to one need not lose the other.
 */
export const ServiceRequestScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  CreatedAt: 'createdAt',
  Description: 'description',
  Id: 'id',
  Origin: 'origin',
  OriginalQuantity: 'originalQuantity',
  Quantity: 'quantity',
  ServiceId: 'serviceId',
  Status: 'status',
  Time: 'time',
  UpdatedAt: 'updatedAt',
} as const);

/**
 * `Description` and `LargeDescription` are separate texts, and so are `Label` and `Title`; none is
 * an alias of another.
 */
export const ServiceScalarFieldEnum = Object.freeze({
  AskForTime: 'askForTime',
  CategoryId: 'categoryId',
  Description: 'description',
  DisplayCommentBox: 'displayCommentBox',
  ExternalId: 'externalId',
  Id: 'id',
  ImageUrl: 'imageUrl',
  IsInventoryBased: 'isInventoryBased',
  Label: 'label',
  LargeDescription: 'largeDescription',
  LocationId: 'locationId',
  Metadata: 'metadata',
  MoreInfoLink: 'moreInfoLink',
  Price: 'price',
  Status: 'status',
  Thumbnail: 'thumbnail',
  Title: 'title',
  Type: 'type',
} as const);

/**
 * Has no `Id` and no user; `CredentialId` leads to the credential, whose enum also has the data,
 * key, serial number and payment fields.
 */
export const SupplementaryCardScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  CreatedAt: 'createdAt',
  CredentialId: 'credentialId',
  Data: 'data',
  HasPaymentCapability: 'hasPaymentCapability',
  IsActive: 'isActive',
  KeyId: 'keyId',
  SerialNumber: 'serialNumber',
} as const);

/**
 * 'apiKey' falls under the names that the logger masks.
 */
export const TenantScalarFieldEnum = Object.freeze({
  ApiKey: 'apiKey',
  EmailFrom: 'emailFrom',
  Id: 'id',
  Name: 'name',
  PaymentProviderId: 'paymentProviderId',
  PmsConfigByType: 'pmsConfigByType',
  Theme: 'theme',
} as const);

/**
 * Uses the same entity pair as a localization but has no language. 'setting' is the field that
 * `GET_THEME` reads from its answer.
 */
export const ThemeScalarFieldEnum = Object.freeze({
  ComponentId: 'componentId',
  EntityId: 'entityId',
  EntityType: 'entityType',
  Id: 'id',
  Setting: 'setting',
} as const);

/**
 * The reservation and grant queries select the picture, type and number of guests from here,
 * nested in each resource.
 */
export const UnitTypeScalarFieldEnum = Object.freeze({
  Id: 'id',
  ImageUrl: 'imageUrl',
  LocationId: 'locationId',
  NumberOfGuests: 'numberOfGuests',
  Type: 'type',
} as const);

/**
 * `UserId` ties the requirement to one user of the grant, which `RequirementScalarFieldEnum`
 * cannot express.
 */
export const UserAccessGrantRequirementScalarFieldEnum = Object.freeze({
  AccessGrantId: 'accessGrantId',
  CreatedAt: 'createdAt',
  Id: 'id',
  Metadata: 'metadata',
  RejectReasonCode: 'rejectReasonCode',
  SessionId: 'sessionId',
  Status: 'status',
  Type: 'type',
  UpdatedAt: 'updatedAt',
  UserId: 'userId',
} as const);

/**
 * Data that depends on both the user and the location; the fields per tenant are in
 * `UserTenantDataScalarFieldEnum`.
 */
export const UserLocationDataScalarFieldEnum = Object.freeze({
  DynamicUserData: 'dynamicUserData',
  ExternalProfileId: 'externalProfileId',
  Id: 'id',
  JumioAccountId: 'jumioAccountId',
  LocationId: 'locationId',
  LockVendorExternalUserId: 'lockVendorExternalUserId',
  UserId: 'userId',
} as const);

/**
 * The token is 'fcmToken' here, while `RegistrationScalarFieldEnum` calls its own 'pushToken'.
 */
export const UserPushNotificationTokenScalarFieldEnum = Object.freeze({
  DeviceId: 'deviceId',
  FcmToken: 'fcmToken',
  Id: 'id',
  UserId: 'userId',
} as const);

/**
 * 'timeStamp' has a capital S, and field names in GraphQL are case-sensitive. `RecordId` needs
 * `RecordType` beside it to tell what it refers to.
 */
export const UserRecordScalarFieldEnum = Object.freeze({
  Id: 'id',
  Metadata: 'metadata',
  RecordId: 'recordId',
  RecordType: 'recordType',
  TenantId: 'tenantId',
  TimeStamp: 'timeStamp',
  UserId: 'userId',
  VerificationStatus: 'verificationStatus',
} as const);

/**
 * `Name` exists beside `FirstName` and `LastName` as a field of its own, and it is the one that
 * `GET_USER` selects. That query also selects 'memberships', a nested list and therefore not in
 * this enum.
 */
export const UserScalarFieldEnum = Object.freeze({
  Country: 'country',
  CreatedAt: 'createdAt',
  Cuid: 'cuid',
  DashboardPreferences: 'dashboardPreferences',
  DeviceId: 'deviceId',
  Email: 'email',
  FirstName: 'firstName',
  Id: 'id',
  LastName: 'lastName',
  LastSeenAt: 'lastSeenAt',
  Name: 'name',
  OpenpathExternalUserId: 'openpathExternalUserId',
  Password: 'password',
  PhoneNumber: 'phoneNumber',
} as const);

/**
 * `PaymentDataId` is only a link; the card fields are in `PaymentScalarFieldEnum`.
 */
export const UserTenantDataScalarFieldEnum = Object.freeze({
  Id: 'id',
  PaymentDataId: 'paymentDataId',
  SignatureImageUrl: 'signatureImageUrl',
  TenantId: 'tenantId',
  UserAcceptedTerms: 'userAcceptedTerms',
  UserId: 'userId',
} as const);

/**
 * `AccessId` stands for 'accessID', so here too the value must be taken from the enum and not
 * built from the key. The grant query selects four of these fields, and the SDK's `VendorServer`
 * type reads two: 'vendor' and 'lockServiceCode'.
 */
export const VendorServerScalarFieldEnum = Object.freeze({
  AccessId: 'accessID',
  AdditionalConfig: 'additionalConfig',
  AssaCardType: 'assaCardType',
  CertificateAuthority: 'certificateAuthority',
  CertificateAuthorityExpiration: 'certificateAuthorityExpiration',
  Host: 'host',
  Id: 'id',
  IsActive: 'isActive',
  LocationId: 'locationId',
  LockServiceCode: 'lockServiceCode',
  Password: 'password',
  Port: 'port',
  ShouldAllJoin: 'shouldAllJoin',
  TrailerBlock: 'trailerBlock',
  Username: 'username',
  Uuid: 'uuid',
  Vendor: 'vendor',
} as const);
