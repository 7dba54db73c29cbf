/*
 * Sets a small number bubble on a corner of its children or beside them. `placeOf` turns the
 * position into layout styles, `makeStyles` joins these with size and colour, and `VBadge` decides
 * whether the bubble is drawn and on which side of the children it comes in the row.
 */
import { memo, type PropsWithChildren } from 'react';
import { ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { scale, type Theme } from '../../theme/Theme';
import { useTheme } from '../../theme/useTheme';

export const BADGE_SIZES = { small: 12, medium: 22, large: 30 };

type Looks = {
  size?: keyof typeof BADGE_SIZES;
  /** A corner, such as "top-right", or a side: "right" has the children to the right of the bubble. */
  position?: string;
  color?: 'primary' | 'secondary' | 'success' | 'warning' | 'danger' | 'info';
  customColor?: string;
};

function placeOf({ spacing }: Theme, position: string): { row?: ViewStyle; bubble: ViewStyle } {
  // Beside the children the bubble stays in the row's flow and needs only a margin towards them,
  // so no `row` style is returned.
  if (position === 'right') return { bubble: { marginRight: spacing(1) } };
  if (position === 'left') return { bubble: { marginLeft: spacing(1) } };
  // Gives a length only for an edge that the position names. "top-right" yields `top`, `right` and
  // their two paddings, while `bottom` and `left` stay undefined and so have no effect.
  const at = (edge: string, size: number) =>
    position.includes(edge) ? scale.moderateScale(size) : undefined;
  return {
    row: {
      paddingTop: at('top', 2),
      paddingBottom: at('bottom', 2),
      paddingLeft: at('left', 4),
      paddingRight: at('right', 4),
    },
    bubble: {
      position: 'absolute',
      zIndex: 1,
      top: at('top', 0),
      bottom: at('bottom', 0),
      left: at('left', 0),
      right: at('right', 0),
    },
  };
}

export function makeStyles(
  theme: Theme,
  { size = 'medium', position = 'top-right', color = 'danger', customColor }: Looks,
) {
  const { palette } = theme;
  // In the palette `primary` and `secondary` are objects with a `main` shade, while the other
  // names hold the colour itself.
  const fill = color === 'primary' || color === 'secondary' ? palette[color].main : palette[color];
  const diameter = scale.moderateScale(BADGE_SIZES[size]);
  const place = placeOf(theme, position);
  return {
    row: { flexDirection: 'row', ...place.row },
    bubble: {
      minWidth: diameter,
      minHeight: diameter,
      borderRadius: diameter / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: customColor ?? fill ?? palette.danger,
      ...place.bubble,
    },
    number: { color: '#fff', fontWeight: 'bold', fontSize: scale.moderateScale(12) },
  } as const;
}

type Props = PropsWithChildren<
  Looks & { value?: number; showZeroValue?: boolean; style?: StyleProp<ViewStyle> }
>;

export const VBadge = memo(function VBadge({ children, value, showZeroValue, style, ...looks }: Props) {
  const sheet = makeStyles(useTheme().theme, looks);
  // Only the number 0 hides the bubble. Without a `value` it is still drawn, with no number in it.
  const bubble = (value !== 0 || showZeroValue) && (
    <View style={sheet.bubble}>
      <Text style={sheet.number}>{value}</Text>
    </View>
  );
  return (
    <ScrollView horizontal scrollEnabled={false} contentContainerStyle={[sheet.row, style]}>
      {looks.position === 'right' && bubble}
      {children}
      {looks.position !== 'right' && bubble}
    </ScrollView>
  );
});
