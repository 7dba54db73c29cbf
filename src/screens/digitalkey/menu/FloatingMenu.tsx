import { AppConstants } from '../../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import { useAppSelector } from '../../../app/store/hooks';
import { ErrorBoundary } from '../../../widgets/ErrorBoundary';
import { lazyScreen } from '../../../widgets/lazyScreen';
import { useSdkLog } from '../sdkLog';
import type { MenuProps } from './GuestMenu';

const { SDK_LOG } = AppConstants;

const GuestMenu = lazyScreen(() => import('./GuestMenu'), 'GuestMenu', null);

/** The key button on Home and the key cards behind it. Nothing of one guest's menu is left for the next. */
export function FloatingMenu({ isShow }: MenuProps) {
  const playerId = useAppSelector(({ auth }) => auth.login.status && auth.login.playerId);
  useSdkLog(forwardSdkLine);
  if (!playerId) return null;
  return (
    <ErrorBoundary key={playerId} name="FloatingMenu" fallback={() => null}>
      <GuestMenu isShow={isShow} />
    </ErrorBoundary>
  );
}

const forwardSdkLine = (line: string) =>
  sendNewRelicLog({ message: `PORTAVO-${SDK_LOG}` }, 'PORTAVO', line, '', SDK_LOG);
