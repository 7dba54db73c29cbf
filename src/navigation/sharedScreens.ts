/*
 * Gathers screens under one import path for the navigators, most of them wrapped by lazyScreen. A
 * wrapped screen passes a callback around a dynamic import, so evaluating this module does not yet
 * load that screen's module; a static import here would undo this. The string next to the callback
 * repeats the constant's name, so a rename has to change both. HomeScreen is re-exported
 * statically and therefore loads together with this module.
 */
import { lazyScreen } from '../widgets/lazyScreen';

// Screens that are used by more than one navigator.
export const TermsOfUseScreen = lazyScreen(
  () => import('../screens/account/TermsOfUseScreen'),
  'TermsOfUseScreen',
);
// Not lazy: every start but the first one shows it.
export { HomeScreen } from '../screens/home/HomeScreen';
export const CasinoTabs = lazyScreen(() => import('../screens/casino/landings/CasinoTabs'), 'CasinoTabs');
export const LocatorScreen = lazyScreen(() => import('../screens/locator/LocatorScreen'), 'LocatorScreen');
export const NativeWebViewModal = lazyScreen(
  () => import('../screens/web/NativeWebViewModal'),
  'NativeWebViewModal',
);
export const RewardsActivationScreen = lazyScreen(
  () => import('../screens/rewards/activation/RewardsActivationScreen'),
  'RewardsActivationScreen',
);
export const ActivateAccountScreen = lazyScreen(
  () => import('../screens/rewards/activation/ActivateAccountScreen'),
  'ActivateAccountScreen',
);
export const RewardsBenefitsScreen = lazyScreen(
  () => import('../screens/rewards/program/RewardsBenefitsScreen'),
  'RewardsBenefitsScreen',
);
export const RewardProgramDetails = lazyScreen(
  () => import('../screens/rewards/program/RewardProgramDetails'),
  'RewardProgramDetails',
);
export const ShareWithErrorScreen = lazyScreen(
  () => import('../screens/sharewith/ShareWithErrorScreen'),
  'ShareWithErrorScreen',
);
