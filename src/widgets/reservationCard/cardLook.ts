import { StyleSheet } from 'react-native';
import { PHONE_WIDTH } from '../../../platform/window';
import { homeStyles } from '../../styles/homeStyles';

/** Two buttons and two dates fit beside each other on the smallest phones only in smaller type. */
export const IS_NARROW = PHONE_WIDTH < 360;

/** A card has a fixed height, so its texts follow the phone's text size only this far. */
export const oneLine = { numberOfLines: 1, maxFontSizeMultiplier: 1.15 };

export const buttonLook = (isFilled: boolean, isTight: boolean) => ({
  button: [homeStyles.containerButtonCard, isFilled && homeStyles.containerButtonCardHalfBackgroundGreen],
  label: [
    isFilled ? homeStyles.textButtonCardWhiteColor : homeStyles.textButtonCard,
    IS_NARROW && isTight && styles.narrow,
  ],
});

const styles = StyleSheet.create({ narrow: { fontSize: 10, letterSpacing: 0 } });
