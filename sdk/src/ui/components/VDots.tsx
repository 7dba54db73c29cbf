/*
 * Draws a row of dots, one for each step, with the dot at `index` in the selected colour. Colours
 * left out come from the theme's greys.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { scale, type Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';

type Looks = { size?: number; gap?: number; color?: string; selectedColor?: string };

export const makeStyles = ({ palette }: Theme, { size = 8, gap = 4, color, selectedColor }: Looks) =>
  ({
    row: { flexDirection: 'row' },
    dot: {
      width: scale.moderateScale(size),
      height: scale.moderateScale(size),
      borderRadius: scale.moderateScale(size / 2),
      marginLeft: scale.moderateScale(gap),
      backgroundColor: color ?? palette.gray.scale300,
    },
    selected: { backgroundColor: selectedColor ?? palette.gray.scale800 },
  }) as const;

type Props = Looks & { steps: number; index: number; id?: string };

export const VDots = memo(function VDots({ steps, index, id = 'dots', ...looks }: Props) {
  const { row, dot, selected } = makeStyles(useTheme().theme, looks);
  // The third dot of the default `id` is `v-dot-2-id-dots`; rows shown together need their own
  // `id` for their test ids to differ.
  const keys = Array.from({ length: steps }, (_, position) => `v-dot-${position}-id-${id}`);
  // An `index` outside the steps selects no dot.
  return (
    <View style={row}>
      {keys.map((key, position) => (
        <View key={key} testID={key} style={[dot, position === index && selected]} />
      ))}
    </View>
  );
});
