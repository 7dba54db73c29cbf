/*
 * Nests the contexts that the modal's screens and hooks read. Copies sit inside the config because
 * they merge its `copies` over the defaults. Lock data sits inside events, copies and reservation
 * data because its hooks read all three.
 */
import { memo, type PropsWithChildren } from 'react';
import { UseThemeProvider } from '../../../ui/theme/useTheme';
import { AccessModuleConfigProvider, type MobileKeyConfig } from './config';
import { AccessModuleCopiesProvider } from './copies';
import { type MobileKeyEvents, MobileKeyEventsProvider } from './events';
import { UseAccessModuleLockDataProvider } from './lockData';
import { type ReservationData, ReservationDataProvider } from './reservationData';

type Props = PropsWithChildren<{
  config?: MobileKeyConfig | null;
  /**
   * While true, no key is fetched; turning true also aborts a fetch that is under way.
   */
  isClosed: boolean;
  /**
   * Reaches the screens through the config context.
   */
  onUnmount: () => void;
  reservationData: ReservationData;
  events: MobileKeyEvents;
}>;

/** The order matters: each provider can read the contexts outside it. */
export const RootProvider = memo(
  ({ config, isClosed, onUnmount, reservationData, events, children }: Props) => (
    <MobileKeyEventsProvider {...events}>
      <AccessModuleConfigProvider config={config} onUnmount={onUnmount}>
        <AccessModuleCopiesProvider>
          <ReservationDataProvider {...reservationData}>
            <UseAccessModuleLockDataProvider isClosed={isClosed}>
              <UseThemeProvider>{children}</UseThemeProvider>
            </UseAccessModuleLockDataProvider>
          </ReservationDataProvider>
        </AccessModuleCopiesProvider>
      </AccessModuleConfigProvider>
    </MobileKeyEventsProvider>
  ),
);
