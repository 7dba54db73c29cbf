/*
 * Draws the round icons of the key screens as vector shapes, with a fill that turns grey when the
 * action is disabled. Width and height only scale an icon, because its paths are drawn in the
 * fixed coordinates of its viewBox.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { Colors } from '../../../styles/Colors';

type Props = { width?: number; height?: number; disabled?: boolean };

const ENABLED = '#006F62';
const glyph = {
  fill: 'none',
  stroke: Colors.MONOCHROME_7,
  strokeWidth: 1.8,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/**
 * The radius of 29.5 plus half the ring's width of 2 gives 30.5, so the ring just fits the 61 box.
 * The strokeWidth after the spread replaces the shared 1.8.
 */
export const UseDigitalKeyIcon = ({ width = 61, height = 61, disabled = false }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 61 61">
    <Circle
      cx={30.5}
      cy={30.5}
      r={29.5}
      fill={disabled ? Colors.MONOCHROME_3 : ENABLED}
      stroke={Colors.MONOCHROME_7}
      strokeWidth={2}
    />
    <Path
      {...glyph}
      strokeWidth={2.2}
      d="M36 26.5a4 4 0 0 1 8 0a4 4 0 0 1 0 8a4 4 0 0 1-8 0a4 4 0 0 1 0-8zM32 30.5H13v6M19 30.5V35"
    />
  </Svg>
);

/**
 * Size sets the coordinate system as well as the default width: 47 puts centre and radius at 23.5.
 * A path must be drawn for that same size.
 */
const roundIcon =
  (size: number, disabledFill: string, path: string) =>
  ({ width = size, height = size, disabled = false }: Props) => (
    <Svg width={width} height={height} viewBox={`0 0 ${size} ${size}`}>
      <Circle cx={size / 2} cy={size / 2} r={size / 2} fill={disabled ? disabledFill : ENABLED} />
      <Path {...glyph} d={path} />
    </Svg>
  );

export const PrintDigitalKeyIcon = roundIcon(
  47,
  '#ccc',
  'M17.5 20v-7h12v7M17.5 30h-2a2 2 0 0 1-2-2v-6a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2h-2M17.5 26h12v8h-12z',
);

export const ShareDigitalKeyIcon = roundIcon(
  47,
  Colors.MONOCHROME_3,
  'M23.5 27V13M19.5 17l4-4l4 4M15.5 23v8a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-8',
);

export const SearchIcon = roundIcon(44, '#ccc', 'M20.5 13a7.5 7.5 0 1 0 0 15a7.5 7.5 0 0 0 0-15M26 26l5 5');
