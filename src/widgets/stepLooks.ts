/*
 * Groups check-in styles into ready-made looks, three for whole pages and three for buttons, so
 * that a step names one constant instead of picking single styles. Several looks share entries of
 * `CheckinStyles`, so editing one entry there can change more than one page.
 */
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { CheckinStyles } from '../styles/CheckinStyles';
import type { ButtonLook } from './Button';

/** The styles of a `StepPage`'s elements. */
export type StepLook = {
  page: StyleProp<ViewStyle>;
  content: StyleProp<ViewStyle>;
  picture: StyleProp<ImageStyle>;
  title: StyleProp<TextStyle>;
  body: StyleProp<TextStyle>;
  foot: StyleProp<ViewStyle>;
};

export const RESULT_PAGE: StepLook = {
  page: CheckinStyles.containerPriorCheckin,
  content: CheckinStyles.body,
  picture: CheckinStyles.icon,
  title: CheckinStyles.textTitleCheckinNotAvailable,
  body: CheckinStyles.textContentCheckinNotAvailable,
  foot: CheckinStyles.footerContainer,
};

export const SEARCH_PAGE: StepLook = {
  page: CheckinStyles.containerInterstitialScreen,
  content: CheckinStyles.body,
  picture: CheckinStyles.imageContentReceptionist,
  title: CheckinStyles.textTitleInterstitialScreen,
  body: CheckinStyles.textDescriptionInterstitialScreen,
  foot: CheckinStyles.buttonReservationNotFound,
};

/**
 * In a style array the later entry wins where both set the same property. The foot reuses the
 * container style of the content.
 */
export const FRONT_DESK_PAGE: StepLook = {
  page: CheckinStyles.container,
  content: [CheckinStyles.checkInContainer, CheckinStyles.containerPreparingRoom],
  picture: CheckinStyles.imageContentReceptionist,
  title: CheckinStyles.textTitlePrefer,
  body: CheckinStyles.textContentPrefer,
  foot: CheckinStyles.checkInContainer,
};

export const PRIMARY_BUTTON: ButtonLook = {
  frame: CheckinStyles.buttonAgree,
  title: CheckinStyles.textButtonAgree,
};

/**
 * Shares its frame with `PRIMARY_BUTTON`; only the title differs, its second style overriding the
 * first.
 */
export const RESULT_BUTTON: ButtonLook = {
  frame: CheckinStyles.buttonAgree,
  title: [CheckinStyles.textButtonDone, CheckinStyles.buttonDoneNotAvaialbe],
};

export const SECONDARY_BUTTON: ButtonLook = {
  frame: CheckinStyles.buttonAgreeCancel,
  title: CheckinStyles.reservationFoundTextButtonCancel,
};
