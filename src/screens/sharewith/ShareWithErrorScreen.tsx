/*
 * Shows one failure of a shared-key invitation and gives the guest a single way out. The failure
 * code in the route params picks a block of texts, which the property's settings may replace. On
 * arrival, and again for new params, the screen resets the invitation state in the store, so that
 * the next link starts afresh. Leaving is a separate matter: the button navigates and touches no
 * invitation state.
 */
import { useEffect, useLayoutEffect } from 'react';
import { StatusBar } from 'react-native';
import { useBackKey } from '../../../platform/useBackKey';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import {
  setDynamicLink,
  setShareWithErrorState,
  setShareWithLinkingState,
} from '../../app/store/featureActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { getDialogTexts } from '../../config/dialogTexts';
import { removeScreen } from '../../utils/navigation';
import { Button } from '../../widgets/Button';
import { StepPage } from '../../widgets/StepPage';
import { FRONT_DESK_PAGE, PRIMARY_BUTTON } from '../../widgets/stepLooks';

const { SHARE_WITH_ERROR_STATE: STATE, SHARE_WITH_LINKING_STATE } = AppConstants;

/**
 * Returns the name of a text block, not the texts; getDialogTexts looks them up. Null, undefined
 * and codes without a case, such as LAST_NAME_NOT_MATCH, get the default block.
 */
function dataContent(content: string | null | undefined) {
  switch (content) {
    case STATE.LINK_NOT_VALID:
    case STATE.SHARE_WITH_NOT_FOUND:
    case STATE.SHARE_WITH_LINK_EXPIRED:
      return 'urlNotValid';
    case STATE.DIGITAL_KEY_UNAVAILABLE:
    case STATE.SHARE_WITH_DK_ALREADY_ACTIVATED:
    case STATE.SHARE_WITH_ALREADY_ACTIVE:
      return 'digitalKeyUnavailable';
    case STATE.DIGITAL_KEY_RESTRICTED:
    case STATE.SR_VQ_NOPASS:
    case STATE.PRIMARY_VQ_NOPASS:
      return 'shareWithRestricted';
    case STATE.SHARE_WITH_ID_VERIFICATION_FAILED:
      return 'verifyIdFailSharewith';
    case STATE.FEATURE_NOT_ENABLED:
    case STATE.DIGITAL_KEY_DISABLED:
      return 'shareWithFeatureDisabled';
    case STATE.UNABLE_CANCEL_DIGITAL_KEY:
      return 'unableCancelDigitalKey';
    case STATE.SHARE_WITH_LATE_CHECKIN:
      return 'shareWithPastCheckIn';
    default:
      return 'reservationNotEligibleForShareWith';
  }
}

/** Tells why an invitation cannot be followed, or a shared key cannot be had. */
export function ShareWithErrorScreen({ navigation, route }: ScreenProps<'error_share_with'>) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const { extra } = route.params;

  // A layout effect runs before the screen is painted, so the header does not flash up first.
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);
  // The empty handler swallows the back key and leaves the button as the way out.
  useBackKey(() => {});
  // Clear the failed link now, not on the button press: by then the guest may have opened a valid one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a further failure comes to this screen as new params.
  useEffect(() => {
    // FINISH must come while the link is still set. followInvitations ignores state changes
    // without a link, so clearing the link first would leave its FINISH step undone and the state
    // at FINISH instead of null.
    dispatch(setShareWithLinkingState(SHARE_WITH_LINKING_STATE.FINISH));
    dispatch(setDynamicLink(''));
    dispatch(setShareWithErrorState(null));
  }, [dispatch, extra]);

  function onClickDoneButton() {
    // With isGoBack the guest returns to the screen below; otherwise the whole stack is popped to
    // its root. The focus check keeps a late second press from popping screens after this one has
    // been left.
    if (extra.isGoBack) removeScreen(navigation, route);
    else if (navigation.isFocused()) navigation.popToTop();
  }

  const { title, body, button } = getDialogTexts(dataContent(extra.content), settings);
  return (
    <StepPage
      look={FRONT_DESK_PAGE}
      picture={images.icon_receptionist}
      title={title}
      body={body}
      testIDs={{
        container: 'sharewith_error_container',
        content: 'sharewith_error_content',
        title: 'sharewith_error_content_title',
        body: 'sharewith_error_content_body',
      }}
    >
      <StatusBar barStyle="dark-content" />
      <Button
        look={PRIMARY_BUTTON}
        title={button.toUpperCase()}
        onPress={onClickDoneButton}
        testID="sharewith_error_done_btn"
        titleTestID="sharewith_error_done_text"
      />
    </StepPage>
  );
}
