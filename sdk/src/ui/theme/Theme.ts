import { scale } from './scale';

export { scale };

const ThemeColors = {
  primary: { light: '#6aaef7', main: '#007AFF', dark: '#005abd', contrastText: '#fff' },
  secondary: { light: '#2c2433', main: '#18141c', dark: '#0f0d12', contrastText: '#fff' },
  text: { light: '#4e4e59', main: '#12121D', dark: '#000' },
  gray: {
    light: '#f5f5f5',
    main: '#bdbdbd',
    dark: '#424242',
    scale100: '#f5f5f5',
    scale200: '#E5E5E5',
    scale300: '#e0e0e0',
    scale400: '#bdbdbd',
    scale500: '#9e9e9e',
    scale600: '#757575',
    scale700: '#616161',
    scale800: '#424242',
    scale900: '#212121',
  },
  red: { light: '#FFDFF4', main: '#D61C38', dark: '#b71c1c' },
  green: { light: '#1FBA77', main: '#518313', dark: '#00600f' },
  danger: '#D61C38',
  success: '#518313',
  warning: '#ef6c00',
  info: '#007AFF',
  contrastText: '#fff',
  background: 'white',
};

const ThemeSpacing = (units = 1) => scale.moderateScale(10) * units;

const shadow = (height: number, shadowOpacity: number, shadowRadius: number, elevation: number) => ({
  shadowColor: '#000',
  shadowOffset: { width: 0, height },
  shadowOpacity,
  shadowRadius,
  elevation,
});

const ThemeBoxShadows = [
  shadow(1, 0.18, 1, 1),
  shadow(1, 0.2, 1.41, 2),
  shadow(1, 0.22, 2.22, 3),
  shadow(2, 0.23, 2.62, 4),
  shadow(4, 0.3, 4.65, 8),
  shadow(6, 0.37, 7.49, 12),
];

const ThemeShape = { borderRadius: scale.moderateScale(12) };

const ThemeTypography = {
  fontSize: {
    xs: scale.moderateScale(12),
    sm: scale.moderateScale(14),
    md: scale.moderateScale(16),
    lg: scale.moderateScale(18),
    xl: scale.moderateScale(22),
    xxl: scale.moderateScale(30),
  },
};

const ThemeMixins = { button: { minHeight: scale.moderateScale(50) } };

export const Theme = () => ({
  palette: ThemeColors,
  spacing: ThemeSpacing,
  shadows: ThemeBoxShadows,
  shapes: ThemeShape,
  typography: ThemeTypography,
  mixins: ThemeMixins,
});

export type Theme = ReturnType<typeof Theme>;

type DeepPartial<Value> = Value extends (...args: never[]) => unknown
  ? Value
  : { [Key in keyof Value]?: DeepPartial<Value[Key]> | null };

export type ThemeOverride = DeepPartial<Theme>;
