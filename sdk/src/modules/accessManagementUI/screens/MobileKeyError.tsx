/*
 * Shows the mobile key error in a card, centred in the screen together with whatever follow-up
 * control the caller passes in.
 */
import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import { VContainer, VMessageCard } from '../../../ui/components';
import { useAccessModuleCopies } from '../providers/copies';

/** The children, such as a button, stand below the message. */
export function MobileKeyError({ children }: PropsWithChildren) {
  const { copy } = useAccessModuleCopies();
  // Is 0 until the card reports its layout, then becomes the wrapper's minimum height, which keeps
  // the children below the card.
  const [cardHeight, setCardHeight] = useState(0);
  return (
    <VContainer>
      <View style={{ flex: 1, justifyContent: 'center' }}>
        <View style={{ minHeight: cardHeight }}>
          <VMessageCard
            visible
            type="error"
            title={copy.mobileKeyErrorMessageTitle}
            description={copy.mobileKeyErrorMessageDescription}
            onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}
          />
        </View>
        {children}
      </View>
    </VContainer>
  );
}
