/*
 * Wraps the shared message card for the entry screen: it applies the host's error styling,
 * measures the card and reserves that much height around the children.
 */
import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import { VMessageCard } from '../../../../ui/components';
import type { TypographyText } from '../../../../ui/components/basic/typographyText';
import { useTheme } from '../../../../ui/theme/useTheme';
import { useAccessModuleConfig } from '../../providers/config';

type Props = PropsWithChildren<{ visible: boolean; title: TypographyText; description: TypographyText }>;

/** An error in the host's colours, over the children. It makes room for itself, so it never hides a button. */
export function KeyErrorCard({ children, ...card }: Props) {
  const config = useAccessModuleConfig();
  const { spacing } = useTheme().theme;
  // With a measured height of 80 and a spacing of 12, the wrapper is at least 92 high while the
  // card is visible, and has no minimum when it is hidden.
  const [cardHeight, setCardHeight] = useState(0);
  return (
    <View style={{ minHeight: card.visible ? cardHeight + spacing(1.5) : 0 }}>
      <VMessageCard
        {...card}
        type="error"
        customColor={config.errorContainerTextColor}
        customTitleColor={config.errorContainerTitleColor}
        customBackground={config.errorContainerBackgroundColor}
        customIcon={config.errorContainerIcon}
        onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}
      />
      {children}
    </View>
  );
}
