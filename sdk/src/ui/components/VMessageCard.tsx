/*
 * Shows a message card that springs up over the content and is marked as an alert for screen
 * readers. `VMessageCard` mounts `Card` only while `visible`, so each showing is a new mount that
 * plays the spring from the start. The theme and the custom colours are combined in `styles`, and
 * the type picks the background.
 */
import { useEffect, useState } from 'react';
import { Animated, View, type ViewProps } from 'react-native';
import { useAnnounced } from '../../../../platform/announced';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';
import { scale, type Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';
import { plainText } from './basic/plainText';
import type { TypographyText } from './basic/typographyText';
import { type DynamicImage, VDynamicImage } from './basic/VDynamicImage';
import { VIcon } from './basic/VIcon';
import { VTypography } from './basic/VTypography';
import { VPaper } from './VPaper';

type Looks = { customBackground?: string; customColor?: string; customTitleColor?: string };

/**
 * `customBackground` replaces the colour of whichever type is shown. The title takes
 * `customTitleColor`, then `customColor`, then white; the description skips the first.
 */
export function styles(
  { palette, spacing, typography }: Theme,
  { customBackground, customColor = '#fff', customTitleColor }: Looks,
) {
  const text = { fontWeight: '700', lineHeight: 25 } as const;
  return {
    layer: { position: 'absolute', zIndex: 1, width: '100%' },
    row: { flexDirection: 'row' },
    info: { backgroundColor: customBackground ?? palette.info },
    success: { backgroundColor: customBackground ?? palette.success },
    error: { backgroundColor: customBackground ?? palette.danger },
    iconBox: { marginRight: spacing(2) },
    icon: { width: scale.moderateScale(35), height: scale.moderateScale(35) },
    texts: { flex: 1 },
    title: { ...text, fontSize: typography.fontSize.md, color: customTitleColor ?? customColor },
    description: { ...text, fontSize: typography.fontSize.sm, color: customColor },
  } as const;
}

type Props = Looks &
  Pick<ViewProps, 'onLayout'> & {
    title?: TypographyText;
    description?: TypographyText;
    /**
     * Each type is also the name of a background in `styles`, which `sheet[type]` looks up, so a
     * new type needs an entry there.
     */
    type?: 'info' | 'success' | 'error';
    customIcon?: DynamicImage;
  };

function Card({ title, description, type = 'info', customIcon, onLayout, ...looks }: Props) {
  const { theme } = useTheme();
  const sheet = styles(theme, looks);
  const [size] = useState(() => new Animated.Value(0.3));

  // The card starts at 0.3 of its size, and with this low friction it runs past full size before
  // it settles. The cleanup stops the spring if the card is hidden sooner.
  useEffect(() => {
    const bounce = Animated.spring(size, {
      toValue: 1,
      friction: 7,
      tension: 120,
      useNativeDriver: NATIVE_DRIVER,
    });
    bounce.start();
    return () => bounce.stop();
  }, [size]);

  // Used for every type that comes without a `customIcon`; its colour is the theme's, not
  // `customColor`.
  const warningSign = <VIcon name="WarningIconOutlined" fill={theme.palette.contrastText} {...sheet.icon} />;
  // The live region is set after the spread, so a value from `useAnnounced` can't replace it.
  return (
    <Animated.View
      accessible
      accessibilityRole="alert"
      {...useAnnounced([plainText(title), ' ', plainText(description)])}
      accessibilityLiveRegion="assertive"
      style={[sheet.layer, { transform: [{ scale: size }] }]}
      onLayout={onLayout}
    >
      <VPaper style={[sheet.row, sheet[type]]}>
        <View style={sheet.iconBox}>
          <VDynamicImage image={customIcon ?? warningSign} style={sheet.icon} />
        </View>
        <View style={sheet.texts}>
          <VTypography text={title} style={sheet.title} />
          <VTypography text={description} style={sheet.description} />
        </View>
      </VPaper>
    </Animated.View>
  );
}

/** Lies over its container's content and takes no room of its own. */
export const VMessageCard = ({ visible, ...props }: Props & { visible?: boolean }) =>
  visible ? <Card {...props} /> : null;
