import { ScrollView, StyleSheet, View } from 'react-native';
import { VContainer } from '../../../../ui/components';
import { screenScale } from '../../../../ui/theme/screenScale';
import { useTheme } from '../../../../ui/theme/useTheme';
import { VendorLogo } from '../../components/VendorLogo';
import { useAccessModuleLockData } from '../../providers/lockData';
import { DigitalKey } from './DigitalKey';
import { KeyErrorCard } from './KeyErrorCard';
import { LockerStatus } from './LockerStatus';
import { ResourceInfo } from './ResourceInfo';
import { UnlockButtons } from './UnlockButtons';
import { UseEntryScreenProvider, useEntryScreen } from './useEntryScreen';

function Body() {
  const { digitalKeyRef } = useEntryScreen();
  const { loading, error, hasMobileKey } = useAccessModuleLockData();
  const { spacing } = useTheme().theme;
  return (
    <ScrollView contentContainerStyle={styles.page} alwaysBounceVertical={false}>
      <VContainer style={styles.body}>
        <DigitalKey ref={digitalKeyRef} loading={loading} />
        {Boolean(error) && !hasMobileKey && (
          <View style={styles.creationError}>
            <KeyErrorCard
              visible
              title="Mobile Key Error"
              description="There is an error creating the mobile key"
            />
          </View>
        )}
        {!loading && hasMobileKey && (
          <>
            <ResourceInfo />
            <UnlockButtons />
          </>
        )}
        <View style={[styles.foot, { paddingTop: spacing(1) }]}>
          <LockerStatus />
          <VendorLogo />
        </View>
      </VContainer>
    </ScrollView>
  );
}

export const EntryScreen = () => (
  <UseEntryScreenProvider>
    <Body />
  </UseEntryScreenProvider>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  body: { height: 'auto', flexGrow: 1, paddingTop: screenScale.moderateScale(25) },
  creationError: { marginTop: screenScale.moderateScale(30) },
  foot: { flexGrow: 1, justifyContent: 'flex-end' },
});
