/*
 * Draws the founder banner and two small line icons as inline SVG, so their colours come from code
 * and not from image files. Attributes that several shapes share are kept in two constants and
 * spread into the elements, which then add just their own geometry.
 */
import Svg, { Circle, Path, Rect, type SvgProps, Text } from 'react-native-svg';
import { SANS_FONT } from '../../../../platform/fonts';
import { Colors } from '../../../styles/Colors';

const GOLD = '#9A6E0B';
/**
 * With the anchor in the middle, x is the centre of a text, and 88 is half of the 176 wide view
 * box. Spread it first, so that a later attribute wins, as x={104} does for the ® sign.
 */
const lettering = { x: 88, fill: GOLD, fontFamily: SANS_FONT, textAnchor: 'middle' } as const;

export const FounderTierBanner = (props: SvgProps) => (
  <Svg
    width={176}
    height={121}
    viewBox="0 0 176 121"
    fill="none"
    accessibilityLabel="Founder Tier"
    {...props}
  >
    <Rect width={175} height={121} fill={Colors.MONOCHROME_7} />
    <Text {...lettering} y={10} fontSize={10} letterSpacing={2}>
      SOLMERE REWARDS
    </Text>
    <Path d="M88 20l14 4v13c0 9-6 15-14 18-8-3-14-9-14-18V24zM20 38h44M112 38h44" stroke={GOLD} />
    <Text {...lettering} y={43} fontSize={19}>
      S
    </Text>
    <Text {...lettering} x={104} y={56} fontSize={6}>
      ®
    </Text>
    <Text {...lettering} y={86} fontSize={26} letterSpacing={3}>
      FOUNDER
    </Text>
    <Text {...lettering} y={114} fontSize={26} letterSpacing={3}>
      TIER
    </Text>
  </Svg>
);

/**
 * Set on the Svg element, stroke and fill pass down to the shapes inside, which is why those name
 * no colour.
 */
const icon = {
  width: 30,
  height: 30,
  viewBox: '0 0 30 30',
  fill: 'none',
  stroke: Colors.POLYCHROME_1,
  strokeWidth: 1.5,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

export const HostIcon = () => (
  <Svg {...icon}>
    <Circle cx={15} cy={9} r={5} />
    <Path d="M5 26c0-6 4-9 10-9s10 3 10 9zM12 20v3l6-3v3z" />
  </Svg>
);

export const ScanIcon = () => (
  <Svg {...icon}>
    <Path d="M4 10V4h6M20 4h6v6M26 20v6h-6M10 26H4v-6M9 9h4v4H9zM17 9h4v4h-4zM9 17h4v4H9zM17 17h4v4" />
  </Svg>
);
