/*
 * Shows a text or its children in one of the theme's type styles, either as native text or as
 * markup. The source is chosen first, then its placeholders are filled, and only then does it go
 * to `Text` or `HtmlText`. Filling has to know the mode beforehand, because values are escaped for
 * markup.
 */
import { memo } from 'react';
import { Text, type TextProps, type TextStyle, useWindowDimensions, View } from 'react-native';
import type { Theme } from '../../theme/Theme';
import { useTheme } from '../../theme/useTheme';
import { HtmlText } from './HtmlText';
import {
  cleanUpHTML,
  type DynamicText,
  fillPlaceholders,
  getText,
  isTextHtml,
  type TypographyText,
} from './typographyText';

type Looks = { align?: TextStyle['textAlign']; customColor?: string };

/**
 * `base` is applied before the variant, so `customColor` colours every variant except `label`,
 * which sets its own colour.
 */
export const styles = ({ palette, typography: { fontSize } }: Theme, { align, customColor }: Looks) =>
  ({
    base: { color: customColor ?? palette.text.main, textAlign: align ?? 'auto' },
    heading: { fontSize: fontSize.xxl, fontWeight: 'bold' },
    heading2: { fontSize: fontSize.lg, fontWeight: 'bold' },
    subtitle: { fontSize: fontSize.xl },
    subtitle2: { fontSize: fontSize.xl, fontWeight: 'bold' },
    button: { fontSize: fontSize.md, fontWeight: 'bold' },
    body: { fontSize: fontSize.md },
    body2: { fontSize: fontSize.md, fontWeight: '700' },
    caption: { fontSize: fontSize.xs },
    caption2: { fontSize: fontSize.xs, fontWeight: 'bold' },
    label: { fontSize: fontSize.sm, fontWeight: 'bold', color: palette.gray.scale700 },
  }) as const;

export type Gutters = { gutterTop?: boolean; gutterBottom?: boolean };

/**
 * A gutter that is not set adds no key at all, so a margin from the caller's `style` stays in
 * force.
 */
export const gutters = ({ gutterTop, gutterBottom }: Gutters, size: number) => ({
  ...(gutterTop && { marginTop: size }),
  ...(gutterBottom && { marginBottom: size }),
});

type Props = TextProps &
  Looks &
  Gutters & {
    /** Shown in place of the children, unless it is an empty string. */
    text?: TypographyText;
    variant?: Exclude<keyof ReturnType<typeof styles>, 'base'>;
    /**
     * Treats a plain string or string children as markup; a text object with the type "HTML" needs
     * no flag.
     */
    isHtml?: boolean;
    /** Values for the text's placeholders, "{{key}}". */
    dynamicText?: DynamicText;
  };

export const VTypography = memo(function VTypography({
  text,
  children,
  variant = 'body',
  align,
  customColor,
  gutterTop,
  gutterBottom,
  isHtml = false,
  dynamicText,
  style,
  ...textProps
}: Props) {
  const { theme } = useTheme();
  const { width } = useWindowDimensions();
  const sheet = styles(theme, { align, customColor });
  // Later entries win: the variant over the base, and the caller's `style` over both.
  const textStyle = [sheet.base, sheet[variant], style];
  const margins = gutters({ gutterTop, gutterBottom }, theme.spacing(2));

  const showsHtml = isHtml || isTextHtml(text ?? '');
  // An empty string falls through to the children, while an object counts as given even when its
  // text is empty.
  const source = text ? getText(text) : children;
  const content =
    dynamicText && typeof source === 'string' ? fillPlaceholders(source, dynamicText, showsHtml) : source;

  if (!showsHtml)
    return (
      <Text {...textProps} style={[textStyle, margins]}>
        {content}
      </Text>
    );
  // Only a text object can ask for the theme's look; a plain string shown through `isHtml` gets no
  // default style.
  const defaultStyle = typeof text === 'object' && text?.useDefaultStyles ? textStyle : undefined;
  return (
    <View style={margins}>
      <HtmlText html={cleanUpHTML(content)} contentWidth={width} defaultStyle={defaultStyle} />
    </View>
  );
});
