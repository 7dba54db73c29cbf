/*
 * Decides what the guest sees on entering: the full unlock screen, or a plain error page when only
 * an existing key may be used and getting it failed. The full screen runs inside a provider,
 * through which the key picture, the texts, the buttons and the status badge share one unlock
 * attempt. Data about the key itself comes from the lock data provider above.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MobileKeyErrorTypes } from '../../../../services/lock/errorTypes';
import { VContainer } from '../../../../ui/components';
import { screenScale } from '../../../../ui/theme/screenScale';
import { useTheme } from '../../../../ui/theme/useTheme';
import { TryAgainButton } from '../../components/TryAgainButton';
import { VendorLogo } from '../../components/VendorLogo';
import { ErrorService } from '../../ErrorService';
import { useMobileKeyEvents } from '../../providers/events';
import { useAccessModuleLockData } from '../../providers/lockData';
import { useReservationData } from '../../providers/reservationData';
import { MobileKeyError } from '../MobileKeyError';
import { DigitalKey } from './DigitalKey';
import { KeyErrorCard } from './KeyErrorCard';
import { LockerStatus } from './LockerStatus';
import { ResourceInfo } from './ResourceInfo';
import { UnlockButtons } from './UnlockButtons';
import { UseEntryScreenProvider, useEntryScreen } from './useEntryScreen';

function Body() {
  const { digitalKeyRef } = useEntryScreen();
  // While loading, only the key picture with its note and the foot are certain to show. An error
  // counts only without a key: then the card and the retry button appear. Info and unlock buttons
  // need a key and finished loading.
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
            <TryAgainButton />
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

function NoKey({ error }: { error: unknown }) {
  const { onError } = useMobileKeyEvents();
  // As an effect event it reads the latest error and onError without making them dependencies of
  // the effect.
  const report = useEffectEvent(() =>
    ErrorService.onError({ type: MobileKeyErrorTypes.MOBILE_KEY_CREATION_FAILURE, error }, onError),
  );
  // Reports once per mount, not on each render. The void keeps the report's result from being
  // returned to React, which would take it for a cleanup function.
  useEffect(() => void report(), []);
  return (
    <MobileKeyError>
      <TryAgainButton />
    </MobileKeyError>
  );
}

export function EntryScreen() {
  const { existingKeyOnly } = useReservationData();
  const { error } = useAccessModuleLockData();
  // This page stands outside the provider, so nothing in it may rely on useEntryScreen.
  if (existingKeyOnly && error) return <NoKey error={error} />;
  return (
    <UseEntryScreenProvider>
      <Body />
    </UseEntryScreenProvider>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  body: { height: 'auto', flexGrow: 1, paddingTop: screenScale.moderateScale(25) },
  creationError: { marginTop: screenScale.moderateScale(30) },
  foot: { flexGrow: 1, justifyContent: 'flex-end' },
});
