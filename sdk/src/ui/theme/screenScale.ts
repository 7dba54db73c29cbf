import { PHONE_HEIGHT, PHONE_WIDTH } from '../../../../platform/window';

/** Design sizes are those of a screen of 350 by 680. */
const widthFactor = Math.min(PHONE_WIDTH, PHONE_HEIGHT) / 350;
const heightFactor = Math.max(PHONE_WIDTH, PHONE_HEIGHT) / 680;

export const screenScale = {
  scale: (size: number) => size * widthFactor,
  verticalScale: (size: number) => size * heightFactor,
  moderateScale: (size: number) => (size * (1 + widthFactor)) / 2,
};
