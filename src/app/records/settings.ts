/**
 * Describes the settings that differ between the properties, along with the menu, link and notice
 * shapes that go with them. `SettingsGroups` states every group once as if it were complete.
 * `Loose` turns that into `PropertySettings`, the form in which settings arrive and in which
 * groups and texts may be absent, while `SettingsGroup` picks one group in its complete form for
 * code that has made sure of it. These are types only, so nothing here checks or fills in a value
 * at run time.
 */
export type SiteCode = 'SVR' | 'MCR';

export type MenuImage = { Source: string; Alt?: string };

/** An entry of the footer tabs, of the drawer's sections and of their sub-menus. */
export type NavigationMenuEntry = {
  navigation: string;
  text: string;
  show_navigation?: boolean;
  sign_in_required?: boolean;
  /**
   * Missing and null both mean that there is no picture, so test for both with `== null` or `?.`.
   */
  icon?: MenuImage | null;
  selected_icon?: MenuImage | null;
  /**
   * The type refers to itself, so it sets no limit to the depth of nesting; a branch ends where
   * this is missing, null or empty.
   */
  sub_menus?: NavigationMenuEntry[] | null;
};

export type DrawerMenuSection = { title?: string; menus?: NavigationMenuEntry[] | null };

/**
 * The flag is accepted under two spellings that are not tied together: an entry may have one, both
 * with different values, or neither.
 */
export type BookSectionEntry = { id: string; label: string; isVisible?: boolean; is_visible?: boolean };

/** Which screen a link of the app's own scheme opens. */
export type PushEndpointEntry = {
  component: string;
  /**
   * This does not narrow the other fields: a "simple" entry must have `params` and
   * `internalParams` too, even if they are empty objects.
   */
  type: 'simple' | 'parameter';
  navigation: string;
  tab: string;
  /** In their order, the fields that take the link's query values by position. */
  params: Record<string, string>;
  /**
   * Unlike `params`, this can hold real booleans. The difference matters in a condition, where the
   * text "false" counts as true.
   */
  internalParams: Record<string, string | boolean>;
  isExtra: boolean;
};

/** A missing flag is off, except `offersTab` and `promoTab`. */
export type FeatureFlags = Partial<
  Record<
    | 'addOns'
    | 'adaptiveCheckin'
    | 'applePay'
    | 'apptentiveSwitch'
    | 'checkIn'
    | 'checkOut'
    | 'compDollarExpiration'
    | 'debugMode'
    | 'digitalKey'
    | 'digitalKeySR'
    | 'faq'
    | 'forceFetchRC'
    | 'inbox'
    | 'isCheckInEnabled'
    | 'mobileDiningBooking'
    | 'NewRelicSDK'
    | 'offersTab'
    | 'paidParking'
    | 'parkingValidation'
    | 'preReg'
    | 'promoNewBadge'
    | 'promoTab'
    | 'regCard'
    | 'shareWith'
    | 'shift4'
    | 'showCasinoPromotions'
    | 'showLeaderboard'
    | 'VYO',
    boolean
  >
>;

export type MaintenanceNotice = {
  enableAppMaintenance?: boolean;
  isFullScreen?: boolean;
  maintenanceTitle?: string;
  maintenanceMsg?: string;
  enableCTA?: boolean;
  /**
   * Independent of `enableCTA`: the type allows a button that is switched on while its text is
   * null or missing.
   */
  textForCTA?: string | null;
};

export type UpdateNotice = {
  forceUpdateProperties?: {
    tnc_version?: string;
    app_update_notify_title?: string;
    app_update_notify_message?: string;
    app_update_notify_version?: string;
    app_update_force_title?: string;
    app_update_force_message?: string;
    /**
     * Being text, versions must not be compared with `<`: "10.0" would come before "9.0", because
     * "1" sorts before "9". Compare them part by part as numbers.
     */
    app_update_force_version?: string;
    link_android?: string;
    link_ios?: string;
  };
};

/**
 * Makes one required string for each name in the union: `Dialog<'title' | 'body'>` is `{ title:
 * string; body: string }`. Once loosened, each text may be undefined, but not null, since only
 * objects and lists get the null.
 */
type Dialog<Field extends string> = Record<Field, string>;
type RoomDirection = Dialog<'title' | 'descLine' | 'descLine1' | 'descLine2' | 'gotItButton'> & {
  imageDirection: { Url: string };
};
/**
 * The address is in `Url` here but in `Source` in a `MenuImage`, so code written for one cannot
 * take the other.
 */
type KeyCardImage = { Type: string; Url: string; Alt: string; Attributes: Record<string, string> };

/**
 * Add a new setting here and both exported views get it. A required member here does not promise
 * that it arrives: through `PropertySettings`, an error text is read as
 * `checkOut?.confirmationScreen?.error`. Lists are loosened only as a whole: `locations` may be
 * null, but its items keep their required `id` and `label`.
 */
type SettingsGroups = {
  isSelected: boolean;
  siteId: string;
  /**
   * Any string is allowed, so it has to be narrowed before it can be passed as a `SiteCode`.
   */
  siteCode: string;
  locationName: string;
  propertyDisplayName: string;
  locations: { id: string; label: string }[];
  /**
   * Text, whereas `Region` in the offers records has numbers. Convert before calculating: "36.1" +
   * 1 gives "36.11".
   */
  position: { latitude: string; longitude: string };
  buildingId: string;
  propertyId: string;
  brandId: string;
  propertySelector: { propertyCode: string; propertyNameV2: string; backgroundImgV2: string };

  endPoints: {
    siteCore: { host: string; route: string };
    azure: string;
    promoEndPoint: string;
    assets: { host: string; route: string };
    shr: string;
    /**
     * A list, unlike its neighbours, and it may be empty; the first item needs a check before use.
     */
    shrBaseUrl: string[];
    shrLoginEndPoint: string;
    shift4: { iframeHostEndpoint: string };
  };
  assets: { headerImg: string };
  countryFlagUrl: string;
  mapViewUrl: string;
  privacyPolicy: string;
  promoTermsConditions: string;

  drawerMenu: DrawerMenuSection[];
  bookSection: BookSectionEntry[];
  pushEndpoints: PushEndpointEntry[];
  socialMedia: {
    facebook: string;
    twitter: string;
    instagram: string;
    facebookNativeUrlIos: string;
    facebookNativeUrlAndroid: string;
    twitterNativeUrl: string;
    instagramNativeUrl: string;
  };

  auth0Scope: { authenticationScope: string; changeEmailScope: string };
  tmApiKey: { ios: string; android: string };
  encryptKey: string;
  mobilePay: {
    countryCode: string;
    currencyCode: string;
    supportedNetworks: string[];
    paymentLabel: string;
    deferredPaymentLabel: string;
    deferredManagementUrl: string;
  };
  /**
   * Outside `mobilePay`, so the presence of that group says nothing about this member.
   */
  merchantIdentifier: string;
  /**
   * `endPoints` and `featureFlags` each have a `shift4` as well. The three can be missing
   * independently of one another.
   */
  shift4: {
    accessBlockSettings: { clientIP: string; version: string };
    settings: { minHeight: number; keyboardVerticalOffset: number };
  };
  /**
   * Shares its name with the group in `UpdateNotice`, but has only the version of the terms, not
   * those of the app.
   */
  forceUpdateProperties: { tnc_version: string };

  /** Seconds, as text. */
  retainIDtimeout: string;
  /** Seconds, as text. */
  liveActivitiesCountdown: string;
  dining: { timeZone: string; timeZoneDST: string };
  progressive: {
    minOdometer: string;
    subsOdometer: string;
    minInterval: string;
    showTidewellOdometer: boolean;
  };
  /**
   * This and the next two are real numbers, unlike the durations above, which are text and need
   * converting.
   */
  timeOutConfig: number;
  thresholdConfig: number;
  repeatTimeOut: number;

  rewardsMemberPhoneNumber: string;
  checkInContact: string;
  solmereCallCenter: string;
  ShowShopHours: boolean;
  /**
   * Every flag stays optional even in the complete view. If the whole group is missing, all flags
   * are missing, and then `offersTab` and `promoTab` still count as on.
   */
  featureFlags: FeatureFlags;

  checkIn: {
    /** "HH:mm" at the property, like the other times of day. */
    checkinCTAtime: string;
    roomNotReadyModal: string;
    checkinInfoCard: string;
    checkinNotAllowedInfoCard: string;
    roomNotReadyInfoCard: string;
    physicalKeyInfoText: string;
    idmeApiUrl: string;
    /**
     * Optional even in `SettingsGroup<'checkIn'>`, so check it before reading the id inside.
     */
    idmeapiKey?: { idMe2Clientid: string };
    /**
     * The dialogs do not agree on field names: the body is `content` in most but `description` in
     * `roomNotAvailableCheckin`, and `roomAssignmentNotReady` has two buttons under names of their
     * own. A shared component needs the fields mapped for it.
     */
    checkinConfirmationScreen: {
      paymentFailed: Dialog<'title' | 'content' | 'button'>;
      paymentSuccessful: Dialog<'title' | 'content' | 'button'>;
      physicalKeyScreen: Dialog<'title' | 'content' | 'button'>;
      roomAssignmentNotReady: Dialog<'title' | 'content' | 'continueButton' | 'buttonCancel'>;
      roomNotAvailableCheckin: Dialog<'title' | 'description' | 'button'>;
      unableToCheckin: Dialog<'title' | 'content' | 'button'>;
      secondaryToCheckin: Dialog<'title' | 'content' | 'button'>;
      roomNotReadyAfterTime: Dialog<'title' | 'content' | 'button'>;
      roomNotReadyBeforeTime: Dialog<'title' | 'content' | 'button'>;
    };
    checkinModal: {
      endCheckinProcessModal: Dialog<'title' | 'description' | 'continueButton' | 'endButton'>;
      incidentalDeposit: Dialog<'title' | 'description' | 'button'>;
      otherCharges: Dialog<'title' | 'description' | 'button'>;
      resortFeeTooltip: Dialog<'title' | 'description' | 'button'>;
      paymentCardName: Dialog<'title' | 'description' | 'button'>;
      paymentExpired: Dialog<'title' | 'description' | 'button'>;
      physicalKeyInfoModal: Dialog<'title' | 'description' | 'button'>;
      roomDirectionTooltipModal: RoomDirection;
      roomDirectionTooltipModalSM: RoomDirection;
      roomDirectionTooltipModalMT: RoomDirection;
      roomDirectionTooltipModalMM: RoomDirection;
    };
  };
  checkOut: {
    /**
     * Zero-padded "HH:mm" texts sort in the order of time, so "09:30" comes before "11:00"; "9:30"
     * would come after it.
     */
    checkoutCTAtime: string;
    checkOutCardRemove: string;
    confirmationModal: Dialog<'title' | 'description' | 'confirmButtonText' | 'denyCheckoutLinkText'>;
    /**
     * The plain texts and the dialogs cannot be matched by adding a prefix: `alreadyCheckout` has
     * no `confirmationAlreadyCheckout`.
     */
    confirmationScreen: {
      success: string;
      alreadyCheckout: string;
      error: string;
      shareWith: string;
      confirmationSuccess: Dialog<'title' | 'description'>;
      confirmationUnavailable: Dialog<'title' | 'description'>;
      confirmationError: Dialog<'title' | 'description'>;
      confirmationShareWith: Dialog<'title' | 'description'>;
    };
  };
  paymentSummary: { noBalanceInformation: string };
  paymentSummaryTermsConditions: Dialog<'desc1' | 'termsCTAText' | 'desc2' | 'agreeText'>;
  errorAlertBox: Dialog<'termsAcceptanceText' | 'ctaName'>;
  digitalKey: {
    apiKeys: { apiKey: string; locationId: string };
    /**
     * The keys cannot be built from a `SiteCode`: "SVR" in lower case gives `svrResorts`, but
     * "MCR" would give `mcrResorts`, which is not a key here.
     */
    cards: Record<'svrResorts' | 'svrSummitSuites' | 'mvrResorts' | 'mvrSummitSuites', KeyCardImage>;
    fontColorSVR: string;
    fontColorMVR: string;
    disableDigitalKey: Dialog<'title' | 'description' | 'button'>;
    restrictDigitalKey: Dialog<'title' | 'description' | 'button'>;
    sdkScreen: Dialog<
      | 'landingTitle'
      | 'landingResourceMessage'
      | 'unlockingResourceMessage'
      | 'landingInformation'
      | 'unlockedMessage'
      | 'landingOpenButton'
      | 'landingTryAgainButton'
      | 'landingCancelButton'
      | 'landingErrorTitle'
      | 'landingErrorMessage'
      | 'initialErrorTitle'
      | 'initialErrorDescription'
      | 'showMeHowButton'
      | 'landingCallButton'
      | 'showMeHowNextButton'
      | 'showMeHowFinishButton'
      | 'showMeHowTitle'
      | 'bluetoothOffMessage'
      | 'showMeHowReplayButton'
      | 'frontDeskErrorTitle'
      | 'frontDeskErrorMessage'
      | 'showMeHowSteps1'
      | 'showMeHowSteps2'
      | 'landingErrorFrontDeskNumber'
    >;
  };
  physicalKeyRoomRestriction: string[];
  /**
   * Finding the name for a room code means searching the lists. The type allows a code to be in
   * none of them or in several.
   */
  roomTypeCategory: { roomTypeName: string; roomTypeCodes: string[] }[];
  /**
   * Not every value is a dialog: `resendLinkDuration` is among them, which matters when looping
   * over the group. One minute is "60000" there, but "60" in `retainIDtimeout`.
   */
  shareWith: Record<
    | 'urlNotValid'
    | 'digitalKeyUnavailable'
    | 'restrictDigitalKey'
    | 'verifyIdFailSharewith'
    | 'shareWithFeatureDisabled'
    | 'reservationNotEligibleForShareWith'
    | 'unableCancelDigitalKey'
    | 'shareWithPastCheckIn',
    Dialog<'title' | 'body' | 'button'>
  > & {
    /** Milliseconds, as text. */
    resendLinkDuration: string;
  };
  findReservation: {
    reservationFound: Dialog<'title' | 'message' | 'verifyID' | 'endButton'>;
    endFindReservation: Dialog<'title' | 'message' | 'continueButton' | 'endButton'>;
    endGetDigitalKey: Dialog<'title' | 'message' | 'continueButton' | 'endButton'>;
    verifyIDtransition: Dialog<'title' | 'body'>;
    reservationNotFound: Dialog<'title' | 'message' | 'doneButton'>;
    verifyIDfail: Dialog<'title' | 'message' | 'doneButton' | 'callButton'>;
    verifyIDfailCheckedIn: Dialog<'title' | 'message' | 'doneButton'>;
  };
  paidParking: {
    confirmTicket: Dialog<'title' | 'description' | 'confirmButton' | 'rescanButton'>;
    endTicketScanning: Dialog<'title' | 'description' | 'continueButton' | 'endButton'>;
    unableScanTicket: Dialog<'title' | 'description' | 'continueButton'>;
  };

  settings: {
    placeApiKey: string;
    alertMessages: Record<'generalError' | 'connectionError', Dialog<'title' | 'message'>>;
    addressSuggestionDesc: string;
  };
  solmereWallet: {
    rewardsErrorInfo: Dialog<'errorTitle' | 'errorMessage' | 'errorCTA' | 'errorMessageHome'>;
    shopRewards: Dialog<'title' | 'description' | 'ctaText' | 'ctaUrl'> & { showShopRewards: boolean };
    compDollarRedemptionUrl: string;
    showQRcode: boolean;
    qrInstruction: string;
    rivoVizivizInfo: Dialog<
      | 'rivoVizivizDesc'
      | 'rivoVizivizCTA_1'
      | 'rivoVizivizCTA_2'
      | 'upcomingExpirationsLink'
      | 'balanceAsOfInfo'
      | 'rivoVizivizExpiryError'
    >;
    /**
     * Keys are matched letter by letter, so `vaduRodozoDisbaleExclusivelyDesc` must be spelled the
     * same in the settings and wherever it is read.
     */
    vaduRodozoInfo: Dialog<
      | 'vaduRodozoAvailableDesc'
      | 'vaduRodozoExclusivelyTitle'
      | 'vaduRodozoExclusivelyDesc'
      | 'vaduRodozoDisableExclusivelyTitle'
      | 'vaduRodozoDisbaleExclusivelyDesc'
      | 'vaduRodozoCTA'
    >;
    slotPointsInfo: Dialog<'slotPointsBalanceTitle' | 'slotPointsDesc'>;
  };
  rewardsSendEmailText: string;
  rewardsMemberContactHours: string;
  preferencesInfoText: string;
  /**
   * Each level can be null on its own, so the way down to `aboutDetails` needs a check at every
   * step.
   */
  DeleteAccount: {
    DeleteAccountDetails: Dialog<'title' | 'description' | 'footer' | 'deleteButtonText'> & {
      AboutDeleteAccount: { title: string; aboutDetails: { key: string }[] };
    };
  };
  homeBanner: Dialog<
    'alreadyARewardMember' | 'signInToReservation' | 'missingAReservation' | 'cantFindReservation'
  >;
  vyoBanner: Dialog<
    | 'bannerHomeTitle'
    | 'bannerButtonText'
    | 'upcomingButtonText'
    | 'bannerImage'
    | 'vyoPersonalizeEndPoint'
    | 'upcomingReservationEndpoint'
  > & {
    /** Seconds, as text. */
    tokenExpiration: string;
  };
  pushNotificationPrompt: Dialog<'notificationTitle' | 'notificationMessage' | 'notificationSettings'> & {
    /**
     * A list and not one duration: an index past its end gives undefined, and calculating with
     * that gives NaN.
     */
    coolDownMinutes: number[];
  };
  changeLocationModals: Dialog<'title' | 'message' | 'doneText' | 'cancelText'>;
};

/** Any member may be missing and any group null, at any depth. */
type Loose<T> = T extends readonly (infer Item)[]
  ? Item[]
  : T extends object
    ? { [K in keyof T]?: T[K] extends object ? Loose<T[K]> | null : T[K] }
    : T;

/** All that differs between the properties and that the operator may change without a new release. */
export type PropertySettings = Loose<SettingsGroups>;

/** A group of the settings with all its members. */
export type SettingsGroup<Name extends keyof SettingsGroups> = SettingsGroups[Name];
