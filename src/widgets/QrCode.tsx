/*
 * Encodes a string as a QR code and draws its dark modules as unit squares of a single SVG path,
 * scaled to the wanted size.
 */
import Svg, { Path, Rect } from 'react-native-svg';
import { encode } from 'uqr';

type Props = { value: string; size: number; testID?: string };

/** Black on white with a margin, whatever lies behind it: scanners need both. */
export function QrCode({ value, size, testID }: Props) {
  // The side includes the border: 21 modules become 21 + 2 × 2 = 25 units.
  const { data, size: side } = encode(value, { border: 2, ecc: 'M' });
  const path = data
    .flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
    .join('');
  return (
    <Svg
      width={size}
      height={size}
      viewBox={`0 0 ${side} ${side}`}
      testID={testID}
      accessibilityLabel="QR code"
    >
      <Rect width={side} height={side} fill="white" />
      <Path d={path} fill="black" />
    </Svg>
  );
}
