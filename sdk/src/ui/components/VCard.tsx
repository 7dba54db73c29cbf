/*
 * Draws a card as a sheet of paper whose children lie side by side, with ready-made parts for a
 * picture and for a text column. The card and the picture take their sizes from one theme-based
 * style function; the text column has a fixed style.
 */
import { memo, type PropsWithChildren } from 'react';
import { type DimensionValue, Image, type ImageSourcePropType, View, type ViewProps } from 'react-native';
import { scale, type Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';
import type { TypographyText } from './basic/typographyText';
import { VTypography } from './basic/VTypography';
import { VPaper } from './VPaper';

type MediaSize = { width?: DimensionValue; height?: DimensionValue };

/**
 * Only the media use the size; without one they fill the parent, and a caller that wants just the
 * card can leave it out.
 */
export const makeStyles = ({ spacing, shapes }: Theme, { width, height }: MediaSize = {}) =>
  ({
    card: { minWidth: scale.moderateScale(200), minHeight: scale.moderateScale(100), flexDirection: 'row' },
    media: {
      width: width ?? '100%',
      height: height ?? '100%',
      marginRight: spacing(1.5),
      borderRadius: shapes.borderRadius,
    },
  }) as const;

export const styles = { content: { width: '100%', flex: 1 } } as const;

type ContentProps = PropsWithChildren<{ title?: TypographyText; description?: TypographyText }>;

export const Content = memo(({ title, description, children }: ContentProps) => (
  <View style={styles.content}>
    {title ? <VTypography text={title} gutterBottom /> : null}
    {description ? <VTypography text={description} /> : null}
    {children}
  </View>
));

export const Media = memo(function Media({ source, ...size }: MediaSize & { source?: ImageSourcePropType }) {
  return <Image source={source} resizeMode="cover" style={makeStyles(useTheme().theme, size).media} />;
});

export const VCardComponent = memo(function VCard({ style, ...viewProps }: ViewProps) {
  return <VPaper {...viewProps} style={[makeStyles(useTheme().theme).card, style]} />;
});

/**
 * `Object.assign` adds the parts to `VCardComponent` itself, so both names are the same component.
 */
export const VCard = Object.assign(VCardComponent, { Content, Media });
