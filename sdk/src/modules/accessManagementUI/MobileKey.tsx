import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { takeTokensFrom } from '../../api/client/primaryClient';
import { useDelayedCall } from './hooks/useDelayedCall';
import { DigitalKeyStack } from './navigation/DigitalKeyStack';
import type { MobileKeyConfig } from './providers/config';
import type { MobileKeyEvents } from './providers/events';
import { RootProvider } from './providers/RootProvider';
import type { ReservationData } from './providers/reservationData';

const CLOSE_DELAY = 300;

export type MobileKeyProps = ReservationData &
  MobileKeyEvents & {
    isVisible?: boolean;
    /** The guest has closed the modal: the host should now hide it. */
    onClose?: () => void;
    config?: MobileKeyConfig | null;
  };

function UnlockModal({
  config,
  onClose,
  onError,
  onSuccess,
  ...reservationData
}: Omit<MobileKeyProps, 'isVisible'>) {
  const [isClosed, setClosed] = useState(false);
  const tellHost = useDelayedCall(onClose, CLOSE_DELAY);
  const onUnmount = useCallback(() => {
    setClosed(true);
    tellHost();
  }, [tellHost]);
  // The host stays one and the same, however often it renders.
  const hasTokens = Boolean(reservationData.getTokens);
  const getTokens = useEffectEvent(async () => (await reservationData.getTokens?.()) ?? null);
  useEffect(() => (hasTokens ? takeTokensFrom(() => getTokens()) : undefined), [hasTokens]);
  const statusBarHeight = useContext(SafeAreaInsetsContext)?.top;
  return (
    // The SDK's screens make the status bar's content light, so it gets a dark background.
    <View style={{ width: '100%', height: '100%', paddingTop: statusBarHeight, backgroundColor: '#000' }}>
      <NavigationIndependentTree>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <RootProvider
            config={config}
            isClosed={isClosed}
            onUnmount={onUnmount}
            reservationData={reservationData}
            events={{ onError, onSuccess }}
          >
            <DigitalKeyStack onUnmount={onUnmount} />
          </RootProvider>
        </NavigationContainer>
      </NavigationIndependentTree>
    </View>
  );
}

/** The unlock modal. It fills the host's screen, which shows no header of its own. */
export const MobileKey = ({ isVisible, ...props }: MobileKeyProps) =>
  isVisible ? <UnlockModal {...props} /> : null;
