import { secondPropertyEndpoints } from './endpointPlaces.ts';

/** More than the app's built-in flags allow, so that every feature can be tried. */
const flags = {
  addOns: true,
  adaptiveCheckin: true,
  applePay: true,
  checkOut: true,
  compDollarExpiration: true,
  digitalKey: true,
  faq: true,
  inbox: true,
  isCheckInEnabled: true,
  mobileDiningBooking: true,
  NewRelicSDK: true,
  offersTab: true,
  paidParking: true,
  preReg: true,
  promoTab: true,
  shareWith: true,
  showCasinoPromotions: true,
  showLeaderboard: true,
  VYO: true,
};

const icon = (name: string) => ({ Source: `{local}/assets/tabs/${name}.png`, Alt: name });

const tab = (navigation: string, text: string, sub_menus: object[] = []) => ({
  navigation,
  text,
  show_navigation: true,
  sign_in_required: false,
  icon: icon(navigation),
  selected_icon: icon(`${navigation}-selected`),
  sub_menus,
});

/** One tab more than the app has built in: the map at the first property, the casino at the second. */
const footer = (offersLabel: string, ownTab: object) =>
  JSON.stringify([
    tab('home', 'Home'),
    tab('offers', 'Offers'),
    tab('rewards', 'Rewards', [
      tab('balance', 'REWARDS'),
      { ...tab('my_offers', offersLabel), icon: null, selected_icon: null },
    ]),
    tab('book', 'Book'),
    ownTab,
  ]);

/** Strings by parameter name, as an operator would set them. For missing ones the app uses its built-in values. */
export const firstRemoteConfig = (): Record<string, string> => ({
  app_feature_flags_SVR: JSON.stringify({ ...flags, shift4: true }),
  app_feature_flags_MCR: JSON.stringify(flags),
  app_endpoints_MCR: JSON.stringify(secondPropertyEndpoints()),
  footer_navigation_svr: footer('MY OFFERS', tab('locator', 'Map')),
  footer_navigation_mcr: footer(
    'PROMOTIONS',
    tab('casino', 'Casino', [tab('slots', 'Slots'), tab('other', 'More')]),
  ),
});
