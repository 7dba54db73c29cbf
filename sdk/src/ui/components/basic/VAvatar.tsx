/*
 * Draws a round bubble with a short text in its middle. `makeStyles` turns the size and colours
 * into the circle's style and a label colour, and the component passes that colour on to
 * `VTypography` as `customColor`.
 */
import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { scale, type Theme } from '../../theme/Theme';
import { useTheme } from '../../theme/useTheme';
import type { TypographyText } from './typographyText';
import { VTypography } from './VTypography';

export const AVATAR_SIZES = { small: 30, medium: 50, large: 60 };
/**
 * The keys have to match those of `AVATAR_SIZES`, because one `size` indexes both. None of these
 * variants sets a colour of its own; `label` does, and would override the avatar's text colour.
 */
const VARIANTS = { small: 'caption2', medium: 'body2', large: 'subtitle2' } as const;

type Looks = { size?: keyof typeof AVATAR_SIZES; customColor?: string; customTextColor?: string };

export function makeStyles(theme: Theme, { size = 'medium', customColor, customTextColor = '#fff' }: Looks) {
  // Half of this same scaled value becomes the radius, which keeps the shape a circle.
  const diameter = scale.moderateScale(AVATAR_SIZES[size]);
  return {
    circle: {
      width: diameter,
      height: diameter,
      borderRadius: diameter / 2,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: customColor ?? theme.palette.primary.main,
    },
    label: { color: customTextColor },
  } as const;
}

type Props = ViewProps & Looks & { text?: TypographyText };

export const VAvatar = memo(function VAvatar({
  text,
  size = 'medium',
  customColor,
  customTextColor,
  style,
  ...viewProps
}: Props) {
  const { circle, label } = makeStyles(useTheme().theme, { size, customColor, customTextColor });
  return (
    <View {...viewProps} style={[circle, style]}>
      <VTypography text={text} variant={VARIANTS[size]} customColor={label.color} />
    </View>
  );
});
