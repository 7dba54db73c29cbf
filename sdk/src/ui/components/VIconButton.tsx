/*
 * Draws a small round button around an icon: `customIcon` if given, else the one called `name`,
 * else nothing. `color` reaches just the named icon.
 */
import type { ReactElement } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { scale, type Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';
import { VIcon, type VIconName } from './basic/VIcon';

type Looks = { variant?: 'text' | 'contained'; disabled?: boolean };

export const makeStyles = (theme: Theme, { variant, disabled }: Looks) =>
  ({
    box: {
      width: scale.scale(22),
      height: scale.scale(22),
      borderRadius: scale.scale(11),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: variant === 'contained' ? theme.palette.gray.scale300 : 'transparent',
      opacity: disabled ? 0.3 : 1,
    },
    icon: { flexShrink: 0 },
  }) as const;

type Props = TouchableOpacityProps &
  Looks & { name?: VIconName; customIcon?: ReactElement; color?: string; iconProps?: SvgProps };

export function VIconButton({
  name,
  customIcon,
  color = '#000',
  iconProps,
  variant,
  style,
  ...props
}: Props) {
  // `disabled` stays in `props`, so it both dims the box here and blocks presses below.
  const { box, icon } = makeStyles(useTheme().theme, { variant, disabled: props.disabled });
  const size = scale.moderateScale(13);
  // The box is small, so `hitSlop` widens the touch area: an unscaled 22 becomes 22 + 2 * 14 = 50
  // across. `iconProps` come last and can replace the icon's size and colour, as `VModal` does
  // with the size.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      hitSlop={14}
      {...props}
      style={[box, style]}
    >
      {customIcon ??
        (name && <VIcon name={name} fill={color} width={size} height={size} style={icon} {...iconProps} />)}
    </TouchableOpacity>
  );
}
