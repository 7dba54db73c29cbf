/*
 * Maps the route names of the main stack to their components and header options. The types at the
 * top derive the permitted names from the app's route list and tie each component to the
 * parameters of its route, so a missing, misspelt or mismatched entry fails to compile. A few
 * shared option objects cover the recurring headers and are combined by spreading. Most screens
 * are wrapped in `lazyScreen` with an import function, so evaluating the table does not in itself
 * load their modules; the drawer, the header and the shared screens are imported directly.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { createElement, type FunctionComponent } from 'react';
import type { RouteName, ScreenProps } from '../app/routes/RouteParams';
import { lazyScreen } from '../widgets/lazyScreen';
import { DrawerNavigator } from './DrawerNavigator';
import { SolmereHeader } from './SolmereHeader';
import {
  ActivateAccountScreen,
  CasinoTabs,
  HomeScreen,
  LocatorScreen,
  NativeWebViewModal,
  RewardProgramDetails,
  RewardsActivationScreen,
  RewardsBenefitsScreen,
  ShareWithErrorScreen,
  TermsOfUseScreen,
} from './sharedScreens';

/**
 * Leaves out names that start with a capital letter. `Capitalize` works on each member of the
 * union, and a name that already has a capital comes out unchanged and so matches itself: 'Home'
 * would be excluded, while 'home' becomes 'Home' and stays. Two lower-case names are removed by
 * hand. Note the spelling: 'term_of_use' is excluded, but 'terms_of_use' is a route in the table.
 * A name added to `RouteName` in lower case is thus required in the table below at once, unless it
 * is excluded here as well.
 */
type MainStackRouteName = Exclude<RouteName, Capitalize<RouteName> | 'term_of_use' | 'property_selector'>;

/**
 * The compiler checks that the table is complete, but not its order. An object keeps string keys
 * like these in the order they are written, so moving another entry above `drawerNav` would change
 * the start screen without any type error.
 */
type Routes = {
  /**
   * The keys are required, not optional: a route name without a screen is a compile error here
   * instead of a failed navigation at run time. A key outside the union is rejected too.
   */
  [Name in MainStackRouteName]: {
    /**
     * `Name` links the component to its own key. A screen that expects the parameters of another
     * route does not fit, and a component used under two names has to accept the props of both.
     * Class components are ruled out by the type.
     */
    component: FunctionComponent<ScreenProps<Name>>;
    /**
     * Without options a screen takes whatever the navigator sets by default. Only a plain object
     * fits, not the function form that React Navigation also knows, so nothing here can depend on
     * the route's parameters.
     */
    options?: StackNavigationOptions;
  };
};

/**
 * `createElement` is used because a .ts file cannot contain JSX. The props that the stack hands to
 * `header` are dropped, since SolmereHeader reads what it needs through hooks; that is why one
 * object can serve both `drawerNav` and `home`. On `drawerNav` the header belongs to this stack
 * and not to the drawer, so it stays in view when the drawer opens.
 */
const appHeader: StackNavigationOptions = { header: () => createElement(SolmereHeader) };
/** The screen is left through its own controls. */
const noSwipeBack: StackNavigationOptions = { gestureEnabled: false };
/**
 * Shares no key with `noSwipeBack`, so the two can be spread in either order. It removes the back
 * arrow along with the header, so a screen with both options has neither the stack's arrow nor its
 * swipe.
 */
const noHeader: StackNavigationOptions = { headerShown: false };
/**
 * Keeps the header and its title but takes out the back arrow: a `headerLeft` that returns null
 * replaces the default button, whereas leaving the key out would bring it back. Both routes that
 * use it add `noSwipeBack`, as otherwise the swipe would still lead back.
 */
const bareHeader: StackNavigationOptions = { headerLeft: () => null, headerShadowVisible: false };
/**
 * Without a title the stack falls back to the route name, which here would be
 * 'shift4_credit_card_screen'.
 */
const shift4Header: StackNavigationOptions = { title: 'Shift4 Payment' };

/**
 * Made once because two routes, `itinerary` and `itinerary_screen`, open the same list. Both
 * entries hold the same component, yet each route opened has its own instance and its own state.
 * The import sits in a function, so it runs when `lazyScreen` calls it and not when this line is
 * reached. Like the other lazy screens it must be created at module level: a component made during
 * a render would be a new type each time and would remount.
 */
const ReservationsList = lazyScreen(
  () => import('../screens/itinerary/MobileItineraryLandingScreen'),
  'MobileItineraryLandingScreen',
);

/** Every screen of the main stack by the name under which it is opened; the first one is shown at the start. */
export const MainStackRoutes: Routes = {
  drawerNav: { component: DrawerNavigator, options: appHeader },
  home: { component: HomeScreen, options: appHeader },
  terms_of_use: { component: TermsOfUseScreen },
  web_view: { component: NativeWebViewModal },
  locator: { component: LocatorScreen },
  change_property_screen: {
    component: lazyScreen(() => import('../screens/property/ChangePropertyScreen'), 'ChangePropertyScreen'),
    options: noHeader,
  },

  // The stay
  itinerary: { component: ReservationsList },
  itinerary_screen: { component: ReservationsList },
  checkout_summary_screen: {
    component: lazyScreen(
      () => import('../screens/itinerary/CheckoutSummaryScreen'),
      'CheckoutSummaryScreen',
    ),
  },
  checkout_confirmation: {
    component: lazyScreen(
      () => import('../screens/itinerary/CheckoutConfirmationScreen'),
      'CheckoutConfirmationScreen',
    ),
    options: noHeader,
  },
  billing_detail: {
    component: lazyScreen(() => import('../screens/itinerary/BillingDetailsScreen'), 'BillingDetailsScreen'),
  },
  barcode_scanner_screen: {
    component: lazyScreen(() => import('../screens/itinerary/BarcodeScannerScreen'), 'BarcodeScannerScreen'),
    options: noHeader,
  },
  success_barcode_scanner_screen: {
    component: lazyScreen(
      () => import('../screens/itinerary/SuccessBarcodeScanner'),
      'SuccessBarcodeScanner',
    ),
    options: noHeader,
  },

  // Find my reservation
  find_reservation: {
    component: lazyScreen(
      () => import('../screens/findReservation/FindReservationLandingScreen'),
      'FindReservationLandingScreen',
    ),
    options: noSwipeBack,
  },
  reservation_found_screen: {
    component: lazyScreen(
      () => import('../screens/findReservation/ReservationFoundScreen'),
      'ReservationFoundScreen',
    ),
    options: noHeader,
  },
  reservation_not_found_screen: {
    component: lazyScreen(
      () => import('../screens/findReservation/ReservationNotFoundScreen'),
      'ReservationNotFoundScreen',
    ),
    options: noHeader,
  },
  interstitial_screen: {
    component: lazyScreen(
      () => import('../screens/findReservation/InterstitialScreen'),
      'InterstitialScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },
  verification_success_screen: {
    component: lazyScreen(
      () => import('../screens/findReservation/VerificationSuccessScreen'),
      'VerificationSuccessScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },
  found_reservation_validation_screen: {
    component: lazyScreen(
      () => import('../screens/findReservation/FoundReservationValidationScreen'),
      'FoundReservationValidationScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },

  // Check-in
  id_verification_screen: {
    component: lazyScreen(
      () => import('../screens/checkin/identity/IdVerificationScreen'),
      'IdVerificationScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },
  general_webview: {
    component: lazyScreen(() => import('../screens/checkin/identity/GeneralWebView'), 'GeneralWebView'),
  },
  profile_check_in: {
    component: lazyScreen(
      () => import('../screens/checkin/profile/ReservationProfileReviewScreen'),
      'ReservationProfileReviewScreen',
    ),
    options: noSwipeBack,
  },
  registration_card: {
    component: lazyScreen(
      () => import('../screens/checkin/CheckinRegistrationCardScreen'),
      'CheckinRegistrationCardScreen',
    ),
  },

  // Payment and the ends of a check-in
  payment_summary_screen: {
    component: lazyScreen(
      () => import('../screens/payment/summary/PaymentSummaryScreen'),
      'PaymentSummaryScreen',
    ),
    options: noSwipeBack,
  },
  freedompay_credit_card_screen: {
    component: lazyScreen(
      () => import('../screens/payment/card/FreedomPayCreditCardScreen'),
      'FreedomPayCreditCardScreen',
    ),
  },
  shift4_credit_card_screen: {
    component: lazyScreen(
      () => import('../screens/payment/card/Shift4CreditCardScreen'),
      'Shift4CreditCardScreen',
    ),
    options: shift4Header,
  },
  payment_confirmation_screen: {
    component: lazyScreen(
      () => import('../screens/payment/result/PaymentConfirmationScreen'),
      'PaymentConfirmationScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },
  room_not_available: {
    component: lazyScreen(
      () => import('../screens/payment/result/CheckinNotAvailableScreen'),
      'CheckinNotAvailableScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },
  checkin_room_not_ready: {
    component: lazyScreen(() => import('../screens/payment/result/RoomIsNotReady'), 'RoomIsNotReady'),
    options: { ...noSwipeBack, ...bareHeader },
  },
  physical_key: {
    component: lazyScreen(() => import('../screens/payment/result/PreferPhysicalKey'), 'PreferPhysicalKey'),
    options: { ...noSwipeBack, ...bareHeader },
  },

  // Digital key
  room_assignment: {
    component: lazyScreen(
      () => import('../screens/digitalkey/roomReady/RoomIsReadyScreen'),
      'RoomIsReadyScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },
  digital_key_screen: {
    component: lazyScreen(() => import('../screens/digitalkey/unlock/DigitalKeyScreen'), 'DigitalKeyScreen'),
    options: noHeader,
  },
  digital_key_boarding_screen: {
    component: lazyScreen(() => import('../screens/digitalkey/OnboardingScreen'), 'OnboardingScreen'),
    options: { ...noSwipeBack, ...noHeader },
  },
  digital_key_landing_screen: {
    component: lazyScreen(
      () => import('../screens/digitalkey/DigitalKeyLandingScreen'),
      'DigitalKeyLandingScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },
  error_share_with: { component: ShareWithErrorScreen, options: noSwipeBack },

  // Book
  book_details: {
    component: lazyScreen(() => import('../screens/book/details/BookDetails'), 'BookDetails'),
    options: noHeader,
  },
  book_dining_confirmation: {
    component: lazyScreen(
      () => import('../screens/book/dining/BookDiningConfirmation'),
      'BookDiningConfirmation',
    ),
    options: { ...noHeader, ...noSwipeBack },
  },

  // Rooms and venues
  select_dates: { component: lazyScreen(() => import('../screens/book/dates/SelectDates'), 'SelectDates') },
  book_rooms: { component: lazyScreen(() => import('../screens/book/rooms/BookRooms'), 'BookRooms') },
  rooms_suites: { component: lazyScreen(() => import('../screens/book/rooms/RoomsList'), 'RoomsList') },
  room_details: { component: lazyScreen(() => import('../screens/book/rooms/RoomDetails'), 'RoomDetails') },
  floor_plan: { component: lazyScreen(() => import('../screens/book/rooms/FloorPlan'), 'FloorPlan') },
  shops: {
    component: lazyScreen(() => import('../screens/book/venues/ShopsLandingScreen'), 'ShopsLandingScreen'),
  },
  transportation: {
    component: lazyScreen(
      () => import('../screens/book/venues/TransportationScreen'),
      'TransportationScreen',
    ),
  },
  experience: {
    component: lazyScreen(
      () => import('../screens/book/venues/ExperiencesLandingScreen'),
      'ExperiencesLandingScreen',
    ),
  },
  favorites: {
    component: lazyScreen(() => import('../screens/book/venues/FavoritesScreen'), 'FavoritesScreen'),
  },

  // Rewards
  rewards_benefits: { component: RewardsBenefitsScreen },
  reward_program_details: { component: RewardProgramDetails },
  offer_details: {
    component: lazyScreen(() => import('../screens/rewards/offer/OfferDetailsScreen'), 'OfferDetailsScreen'),
  },
  contact_host: {
    component: lazyScreen(() => import('../screens/rewards/host/ContactHostScreen'), 'ContactHostScreen'),
  },
  rewards_activation: { component: RewardsActivationScreen },
  activate_account: { component: ActivateAccountScreen },

  // Offers and casino
  casino_tab_screen: { component: CasinoTabs },
  promo_details: {
    component: lazyScreen(
      () => import('../screens/casino/promotion/PromotionDetailsScreen'),
      'PromotionDetailsScreen',
    ),
  },
  leaderboard_screen: {
    component: lazyScreen(
      () => import('../screens/casino/leaderboard/LeaderBoardScreen'),
      'LeaderBoardScreen',
    ),
  },
  promo_web_content_screen: {
    component: lazyScreen(
      () => import('../screens/casino/promotion/PromoWebContentScreen'),
      'PromoWebContentScreen',
    ),
  },
  vyo_web_content_screen: {
    component: lazyScreen(
      () => import('../screens/casino/promotion/VYOWebContentScreen'),
      'VYOWebContentScreen',
    ),
  },

  // Account and information
  my_account: {
    component: lazyScreen(() => import('../screens/account/landing/MyAccountScreen'), 'MyAccountScreen'),
  },
  my_account_edit: {
    component: lazyScreen(
      () => import('../screens/account/profile/MyAccountEditProfileScreen'),
      'MyAccountEditProfileScreen',
    ),
  },
  my_account_addr_suggestion: {
    component: lazyScreen(
      () => import('../screens/account/profile/MyAccountAddressSuggestion'),
      'MyAccountAddressSuggestion',
    ),
  },
  change_password_edit: {
    component: lazyScreen(
      () => import('../screens/account/password/MyAccountChangePasswordWidget'),
      'MyAccountChangePasswordWidget',
    ),
  },
  delete_account: {
    component: lazyScreen(
      () => import('../screens/account/deletion/DeleteAccountScreen'),
      'DeleteAccountScreen',
    ),
  },
  delete_account_confirmation: {
    component: lazyScreen(
      () => import('../screens/account/deletion/DeleteAccountConfirmationScreen'),
      'DeleteAccountConfirmationScreen',
    ),
    options: { ...noSwipeBack, ...noHeader },
  },
  faq_screen: {
    component: lazyScreen(
      () => import('../screens/account/information/FrequentlyAskedQuestion'),
      'FrequentlyAskedQuestion',
    ),
  },
  privacy_policy: {
    component: lazyScreen(
      () => import('../screens/account/information/PrivacyPolicyScreen'),
      'PrivacyPolicyScreen',
    ),
  },
  magazine: {
    component: lazyScreen(
      () => import('../screens/account/information/SolmereMagazineScreen'),
      'SolmereMagazineScreen',
    ),
  },
};
