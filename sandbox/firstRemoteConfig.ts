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

/** Texts by parameter name, as an operator would set them. What is missing here the app has built in. */
export const firstRemoteConfig = (): Record<string, string> => ({
  app_feature_flags_SVR: JSON.stringify({ ...flags, shift4: true }),
  app_feature_flags_MCR: JSON.stringify(flags),
});
