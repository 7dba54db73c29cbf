import Svg, { Circle, G, Path, type SvgProps, Text } from 'react-native-svg';
import { Colors } from '../../../styles/Colors';

export const InfoCircleIcon = (props: SvgProps) => (
  <Svg width={17} height={18} viewBox="0 0 17 18" fill="none" {...props}>
    <Circle cx={8.5} cy={8.958} r={8} stroke="#000" />
    <Circle cx={9.2} cy={5.3} r={1.1} fill="#000" />
    <Path d="M7 7.6h2.9l-1.2 5h1.1l-.2.8H6.7l1.2-5H6.8z" fill="#000" />
  </Svg>
);

export const DoorKeyIcon = ({ color = '#000', ...props }: SvgProps) => (
  <Svg width={32} height={31} viewBox="0 0 32 31" fill="none" {...props}>
    <G stroke={color} strokeWidth={0.8} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M2 30h28M7 30V1h18v29M10.5 12V5.5q2.75-2 5.5 0t5.5 0V12zM10.5 26.5V20q2.75-2 5.5 0t5.5 0v6.5zM22 15.5h-3" />
    </G>
    <Circle cx={22} cy={15.5} r={0.9} fill={color} />
  </Svg>
);

/** A vector, because it first appears at more than twice its size. Its margin keeps it on screen at that size. */
export function HotelLogo({ isFirstProperty }: { isFirstProperty: boolean }) {
  const color = isFirstProperty ? Colors.MONOCHROME_13 : Colors.MONOCHROME_7;
  const [name, place] = isFirstProperty ? ['SOLMERE', 'VELMORA'] : ['MARIVEL', 'CASTAMER'];
  const letters = { x: 68, fill: color, textAnchor: 'middle' } as const;
  return (
    <Svg width="100%" height="100%" viewBox="-40.5 -27 217 130" accessibilityLabel={`${name} ${place}`}>
      <G fill="none" stroke={color} strokeWidth={1.2}>
        {isFirstProperty ? (
          <Path d="M68 2q6 3 12 3v11q0 9-12 14q-12-5-12-14V5q6 0 12-3z" />
        ) : (
          <Circle cx={68} cy={16} r={13} />
        )}
      </G>
      <Text {...letters} y={21} fontSize={15}>
        {name[0]}
      </Text>
      <Text {...letters} x={69} y={54} fontSize={20} letterSpacing={2}>
        {name}
      </Text>
      <Text {...letters} x={69} y={71} fontSize={11} letterSpacing={2}>
        {place}
      </Text>
    </Svg>
  );
}
