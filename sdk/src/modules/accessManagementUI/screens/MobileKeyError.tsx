import { View } from 'react-native';
import { VContainer, VMessageCard } from '../../../ui/components';
import { useAccessModuleCopies } from '../providers/copies';

export function MobileKeyError() {
  const { copy } = useAccessModuleCopies();
  return (
    <VContainer>
      <View style={{ flex: 1, justifyContent: 'center' }}>
        <VMessageCard
          visible
          type="error"
          title={copy.mobileKeyErrorMessageTitle}
          description={copy.mobileKeyErrorMessageDescription}
        />
      </View>
    </VContainer>
  );
}
