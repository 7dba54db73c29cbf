/*
 * Draws a glyph from `IconGlyphs` as an SVG in a box, with a grey background when the variant is
 * contained. An unknown name logs an error and draws nothing.
 */
import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { scale } from '../../theme/Theme';
import { useTheme } from '../../theme/useTheme';
import { IconGlyphs } from './IconGlyphs';

type Props = {
  name: string;
  size?: number;
  width?: number;
  height?: number;
  color?: string;
  strokeWidth?: number;
  variant?: 'text' | 'contained';
  offset?: number;
  style?: StyleProp<ViewStyle>;
};

function findGlyph(name: string) {
  const glyph = IconGlyphs.icons.find(({ properties }) => properties.name === name);
  if (!glyph) console.error(`Icon "${name}" not found.`);
  return glyph;
}

export function Icon({
  name,
  size = scale.moderateScale(17),
  width = size,
  height = size,
  color = '#222',
  strokeWidth = 1,
  variant = 'text',
  offset = 0,
  style,
}: Props) {
  const { palette, spacing } = useTheme().theme;
  // Memoised, so an unknown name is logged when it changes and not at each render. The hooks must
  // stay above the early return.
  const glyph = useMemo(() => findGlyph(name), [name]);
  if (!glyph) return null;

  // A contained icon of 24 with a spacing of 8 has 4 of padding on each side and an SVG 16 wide.
  const inset = variant === 'contained' ? spacing(1) : 0;
  // An `offset` of 0.5 gives a shift of 256 and a view box of 1280 from -256, so the glyph shrinks
  // to 0.8 and moves down and to the right.
  const shift = (IconGlyphs.height / 2) * offset;
  const extent = IconGlyphs.height + shift;
  const box: ViewStyle = {
    minWidth: width,
    minHeight: height,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    padding: inset / 2,
    backgroundColor: variant === 'contained' ? palette.gray.scale200 : 'transparent',
  };
  return (
    <View style={[box, style]}>
      <Svg
        width={width - inset}
        height={height - inset}
        viewBox={`${-shift} ${-shift} ${extent} ${extent}`}
        preserveAspectRatio="xMidYMid meet"
        fill={color}
      >
        {glyph.icon.paths.map((path) => (
          <Path key={path} d={path} fill={color} stroke={color} strokeWidth={5 * strokeWidth} />
        ))}
      </Svg>
    </View>
  );
}
