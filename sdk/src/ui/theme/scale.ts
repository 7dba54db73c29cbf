import { isTablet } from '../../../../platform/device';
import { screenScale } from './screenScale';

const deviceFactor = isTablet() ? 0.8 : 1;
const iPadNormalizer = (size: number) => size * deviceFactor;

export const scale = {
  scale: (size: number) => iPadNormalizer(screenScale.scale(size)),
  verticalScale: (size: number) => iPadNormalizer(screenScale.verticalScale(size)),
  moderateScale: (size: number) => iPadNormalizer(screenScale.moderateScale(size)),
};
