/*
 * Draws a themed button with an optional icon before its title. `VButton` passes its props to
 * `makeStyles`, which derives the box and the label colour from the variant, the theme and the
 * custom overrides, and then spreads the same props on the touchable.
 */
import { ActivityIndicator, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { scale, type Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';
import { Icon } from './basic/Icon';
import { type Gutters, gutters, VTypography } from './basic/VTypography';

export const BUTTON_SIZES = { xsmall: 28, small: 35, medium: 45, large: 60 };

type Looks = {
  variant?: 'contained' | 'outlined' | 'text';
  color?: 'primary' | 'secondary';
  size?: keyof typeof BUTTON_SIZES;
  customColor?: string;
  customTextColor?: string;
  customBorderRadius?: number;
  customBorderColor?: string;
  customBorderWidth?: number;
};

/**
 * A size of 0 counts as given; only a missing one takes the theme's radius, which is not scaled
 * here.
 */
export const cornerRadius = (theme: Theme, designSize?: number) =>
  designSize == null ? theme.shapes.borderRadius : scale.moderateScale(designSize);

export function makeStyles(theme: Theme, { variant = 'contained', color = 'primary', ...looks }: Looks) {
  // In a contained button `main` is the fill; in the others it colours the label. Outlined with a
  // red `customColor` gives red text and a red border of 1 on a transparent box.
  const main = looks.customColor ?? theme.palette[color].main;
  const isFilled = variant === 'contained';
  return {
    box: {
      width: '100%',
      height: scale.moderateScale(BUTTON_SIZES[looks.size ?? 'medium']),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: isFilled ? main : 'transparent',
      borderRadius: cornerRadius(theme, looks.customBorderRadius),
      borderColor: looks.customBorderColor ?? main,
      borderWidth: looks.customBorderWidth ?? (variant === 'outlined' ? 1 : 0),
    },
    label: { color: looks.customTextColor ?? (isFilled ? theme.palette[color].contrastText : main) },
  } as const;
}

type Props = TouchableOpacityProps &
  Looks &
  Gutters & { title?: string; startIcon?: string; loading?: boolean };

export function VButton({
  title,
  startIcon,
  loading = false,
  disabled = false,
  gutterTop,
  gutterBottom,
  style,
  ...props
}: Props) {
  const { theme } = useTheme();
  const { box, label } = makeStyles(theme, props);
  // Gutters come last, so they win over the same properties in `style`. A loading button can't be
  // pressed and shows a spinner in place of its title, while the icon stays.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...props}
      activeOpacity={0.8}
      disabled={loading || disabled}
      style={[box, style, gutters({ gutterTop, gutterBottom }, theme.spacing(1))]}
    >
      <VTypography variant="button" align="center" customColor={label.color}>
        {startIcon ? (
          <Icon name={startIcon} color={label.color} style={{ marginRight: theme.spacing(1) }} />
        ) : null}
        {loading ? <ActivityIndicator color={label.color} /> : title}
      </VTypography>
    </TouchableOpacity>
  );
}
