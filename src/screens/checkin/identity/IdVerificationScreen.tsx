import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { requestPermission } from '../../../../platform/permissions';
import { isIOS } from '../../../../platform/system';
import { useBackKey } from '../../../../platform/useBackKey';
import { setIdMatching, setUpdateIdmeCode } from '../../../actions/checkin';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { IdVerificationParams } from '../../../app/routes/checkin';
import type { WebViewExtra } from '../../../app/routes/frame';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { getDialogTexts } from '../../../config/dialogTexts';
import { nextStepKey } from '../../../utils/checkinFlow';
import { navigateToPage, removeScreen } from '../../../utils/navigation';
import { openLink } from '../../../utils/openLink';
import { useIsOpen } from '../../../utils/useIsOpen';
import { Button } from '../../../widgets/Button';
import { StepPage, WaitingPage } from '../../../widgets/StepPage';
import { RESULT_BUTTON, RESULT_PAGE, SECONDARY_BUTTON } from '../../../widgets/stepLooks';
import { report } from './events';
import { doneAction, handleIdVerificationSuccess } from './nextStep';
import { type Progress, proveIdentity } from './proveIdentity';
import { isBeforeArrival, taskOf } from './rules';

const PROGRESS_TEXTS: Record<Progress, string> = {
  checkingIdOnFile: 'Checking Valid ID On File',
  verifyingIdentity: AppConstants.CHECKIN.VERIFY_IDENTITY.DESCRIPTION,
  waiting: 'Please wait',
};

/** Proves that the guest is who the account says, before a check-in, a found reservation or a shared key. */
export function IdVerificationScreen({ navigation, route }: ScreenProps<'id_verification_screen'>) {
  const dispatch = useAppDispatch();
  const retryStatus = useAppSelector((state) => state.shareWith.retryStatus);
  const [view, show] = useState<Progress | 'failed'>('checkingIdOnFile');
  const isOpen = useIsOpen(navigation, route);
  const { extra, origin, isFromToggle } = route.params ?? {};
  const params = {
    ...extra,
    origin: extra?.origin ?? origin,
    isFromToggle: extra?.isFromToggle ?? isFromToggle,
  };
  const screen = { navigation, route, params, isOpen };

  useBackKey(() => {});

  /** Runs when the screen on top of this one closes. */
  const onReturn = useRef<(() => void) | null>(null);
  useFocusEffect(
    useCallback(() => {
      const next = onReturn.current;
      onReturn.current = null;
      next?.();
    }, []),
  );

  const openWebStep = async (dataModal: WebViewExtra) => {
    // Android's web view does not ask by itself when a page wants a photo, and opens no camera then.
    if (!isIOS()) await requestPermission('camera').catch(() => {});
    if (!isOpen()) return;
    await new Promise<void>((resolve) => {
      onReturn.current = resolve;
      if (!isIOS()) return navigateToPage(navigation, 'web_view', dataModal);
      const page = {
        url: dataModal.targetUrl,
        title: dataModal.headerTitle,
        dataModal,
        isFromIDme: true as const,
      };
      navigateToPage(navigation, 'general_webview', page, false, nextStepKey(route));
    });
  };

  const verify = useEffectEvent(async () => {
    dispatch(setUpdateIdmeCode(null));
    const outcome = await dispatch(proveIdentity({ params, isOpen, show, openWebStep }));
    if (!isOpen()) return;
    if (outcome === 'ended') return dispatch(doneAction(screen));
    if (outcome === 'failed') {
      report(ANALYTICS_EVENT_NAME.CHECKIN_ID_NAME_MATCHING_FAILED, params);
      return show('failed');
    }
    show('waiting');
    // Nothing is left to do here for a guest who comes back from the next step.
    onReturn.current = () => removeScreen(navigation, route);
    dispatch(handleIdVerificationSuccess(screen));
  });
  useEffect(() => {
    verify();
    return () => void dispatch(setIdMatching(false));
  }, [dispatch]);

  if (view === 'failed') return <Failure params={params} onDone={() => dispatch(doneAction(screen))} />;
  return (
    <WaitingPage text={retryStatus || PROGRESS_TEXTS[view]} textTestID="idverification_loading_description" />
  );
}

function Failure({ params, onDone }: { params: IdVerificationParams; onDone: () => void }) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const hasCallCenter = isBeforeArrival(params);
  const forStay = hasCallCenter ? 'verifyIDfail' : 'verifyIDfailCheckedIn';
  const texts = getDialogTexts(taskOf(params) === 'key' ? 'verifyIDfailForKey' : forStay, settings);
  return (
    <StepPage
      look={RESULT_PAGE}
      picture={images.room_not_available}
      title={texts.title}
      body={texts.body}
      testIDs={{
        container: 'idverification_container',
        title: 'idverification_title',
        body: 'idverification_textbody',
        foot: 'idverification_done_container',
      }}
    >
      <Button
        look={RESULT_BUTTON}
        title={texts.button}
        onPress={onDone}
        testID="idverification_done_btn"
        titleTestID="idverification_textbutton"
      />
      {hasCallCenter && (
        <Button
          look={SECONDARY_BUTTON}
          title={texts.secondButton}
          onPress={() => openLink(`tel:${settings?.solmereCallCenter?.replace(/\s/g, '') ?? ''}`)}
          testID="idverification_callcenter_btn"
          titleTestID="idverification_callcenter_text"
        />
      )}
    </StepPage>
  );
}
