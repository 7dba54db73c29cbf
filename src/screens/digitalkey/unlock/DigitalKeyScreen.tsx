import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { onHardwareBack } from '../../../../platform/hardwareBack';
import { DigitalKeyModule } from '../../../../platform/liveActivity';
import { PassKitModule } from '../../../../platform/passSuppression';
import { isIOS } from '../../../../platform/system';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import { getValueDB, PREF_KEYS, setValueDB } from '../../../app/preferences/PrefManager';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { triggerAnalytics } from '../../../utils/analytics';
import { offersKeyMenu } from '../../../utils/digitalKey';
import { endLiveActivity, getLiveActivityCountdown } from '../../../utils/liveActivity';
import { navigationRef, removeScreen } from '../../../utils/navigation';
import { MobileKey } from '../accessSdk';
import { getSdkToken, validateKey } from '../keySteps';
import { requestReaderAccess } from '../phoneChecks';
import { logSdkOutcome } from '../sdkLog';
import { getKeyConfig } from './keyConfig';
import { type KeyToOpen, keyToOpen } from './keyToOpen';

const LIVE_ACTIVITY_DELAY = 500;

type Props = ScreenProps<'digital_key_screen'>;

/** Opens the door: the access SDK's unlock modal, themed for the property. */
export function DigitalKeyScreen(props: Props) {
  const { accessGrantId, isValidated } = props.route.params ?? {};
  // The modal gets its key once, so new params need a new modal.
  return <UnlockModal key={`${accessGrantId} ${isValidated}`} {...props} />;
}

function UnlockModal({ navigation, route }: Props) {
  const { params } = route;
  const settings = useAppSelector((state) => state.common.selectedSettingsAction?.digitalKey);
  const playerId = useAppSelector((state) => state.auth.login.playerId);
  const [owner] = useState(playerId);
  const [key] = useState(() => keyToOpen(params));
  const config = useMemo(() => getKeyConfig(settings, key.reservation), [settings, key]);
  const isOwners = playerId === owner;
  const namesKey = params?.accessGrantId !== undefined;

  useEffect(() => {
    if (!isIOS() || !isOwners) return;
    PassKitModule.suppressApplePay();
    return () => PassKitModule.enableApplePay();
  }, [isOwners]);

  useEffect(() => {
    if (isIOS() && isOwners && key.accessGrantId !== undefined) return enableLiveActivity(key, namesKey);
  }, [key, namesKey, isOwners]);

  // A link can open the key over any screen, and a running check-in may push screens on top: remove only this one.
  // Without a key menu, the room-ready screen below is the only place where the guest can take the key again.
  const leave = () => {
    const isAtHome = params?.isFromRoomReady && offersKeyMenu(getStore().getState());
    if (isAtHome && navigation.isFocused()) navigation.popToTop();
    else removeScreen(navigation, route);
  };
  const onBackKey = useEffectEvent(() => {
    if (navigation.isFocused()) leave();
    // Left to itself, the modal's own navigation would close the key beneath the screen in front.
    else navigationRef.goBack();
    return true;
  });
  useEffect(() => onHardwareBack(() => onBackKey()), []);

  const close = () => {
    leave();
    setValueDB(PREF_KEYS.IS_LIVE_ACTIVITY, false).catch(() => {});
  };

  return (
    <MobileKey
      isVisible={isOwners}
      accessGrantId={key.accessGrantId}
      userId={key.userId}
      resource={key.resource && { name: key.resource.name?.toString() }}
      skipMobileKeyCreation
      existingKeyOnly={!params?.isValidated}
      mayIssueKey={() => validateKey(key.reservation).then(({ isAllowed }) => isAllowed === true)}
      getTokens={() => getSdkToken(key.reservation.confirmation_id)}
      preparePhone={requestReaderAccess}
      config={config}
      onClose={close}
      onSuccess={() => onSuccessPortavo(key)}
      onError={(report) => logSdkOutcome('onError', report)}
    />
  );
}

/** Renews an expired token and, after a delay, starts the Live Activity. Returns a cleanup that cancels the start. */
function enableLiveActivity({ reservation: { confirmation_id } }: KeyToOpen, namesKey: boolean) {
  const expiry = Number.parseInt(getValueDB(PREF_KEYS.FETCH_TOKEN_TIMER) || '', 10);
  if (confirmation_id && Date.now() > expiry) getSdkToken(confirmation_id);
  if (!namesKey) return;

  endLiveActivity();
  const { TITLE } = AppConstants.LIVE_ACTIVITY;
  const { seconds, message } = getLiveActivityCountdown();
  const timer = setTimeout(() => {
    DigitalKeyModule.startNotificationActivity(TITLE, message, seconds, confirmation_id, (error) => {
      if (error) sendNewRelicLog(error, 'startNotificationActivity');
    });
  }, LIVE_ACTIVITY_DELAY);
  return () => clearTimeout(timer);
}

function onSuccessPortavo({ reservation }: KeyToOpen) {
  const profile = getStore().getState().auth.userProfile;
  triggerAnalytics(ANALYTICS_EVENT_NAME.DIGITAL_KEY_SUCCESS, {
    reservation_details: {
      Name: `${profile?.firstName ?? ''} ${profile?.middleName ?? ''} ${profile?.lastName ?? ''}`,
      reservation_id: reservation.reservation_id,
      'Room Type': reservation.room_code,
      'Number of Guest': reservation.number_of_adults,
    },
    Source: 'Use Digital Key Screen',
  });
  logSdkOutcome('onSuccess', `Successfully unlock door ${reservation.room_number ?? null}`);
}
