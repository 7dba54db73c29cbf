/*
 * Builds the stack navigator's header options in two forms: a titled header with either a back or
 * a close control, and a header that shows progress through three steps. Both take their back
 * button from one function and pass each press through the same focus check. A press then runs the
 * caller's own handler if there is one, or else a default that pops screens and calls the
 * `onGoBack` found in the route's params. Only the default back handler also touches the store, to
 * finish a link's flow.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { Image, Text, TouchableOpacity, View } from 'react-native';
import { spoken } from '../../platform/spoken';
import { AppConstants } from '../app/constants/AppConstants';
import { getStore } from '../app/store/StoreHolder';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { CommonStyles } from '../styles/CommonStyles';
import { type NavigationHandle, pop } from './navigation';

type Route = { params?: object };
type Navigation = Pick<NavigationHandle, 'dispatch'> & { isFocused: () => boolean };
/**
 * The back button calls `onGoBack` with `goBackParam`; the close controls call it with nothing, so
 * the callback must cope with a missing argument.
 */
type BackParams = { extra?: { onGoBack?: (param?: unknown) => void; goBackParam?: unknown } };

/**
 * The cast is not checked at run time. A route without params, or with params that have no
 * `extra`, gives undefined, which the callers handle with optional calls.
 */
const extraOf = (route: Route) => (route.params as BackParams | undefined)?.extra;

/** Ignores a second press while the screen animates out, which would pop the screen below as well. */
const whileFocused = (navigation: Navigation, press: () => void) => () => {
  // Focus is read at the moment of the press, not when the header is built. A handler that does
  // not leave the screen can therefore run again on the next press.
  if (navigation.isFocused()) press();
};

const titleOptions: StackNavigationOptions = {
  headerTitleAlign: 'center',
  headerTitleStyle: { color: Colors.MONOCHROME_1, fontSize: 16, textAlign: 'center' },
};

/** Leaving while an invitation link is being validated ends that link's flow. */
function finishShareWithLink() {
  const { dispatch, getState } = getStore();
  const { dynamicLink, shareWithLinkingState } = getState().shareWith;
  const { LINK_VALIDATION, FINISH } = AppConstants.SHARE_WITH_LINKING_STATE;
  // Both conditions are needed: without a link, or in another state such as a reservation, the
  // state stays as it is.
  if (dynamicLink && shareWithLinkingState === LINK_VALIDATION)
    dispatch({ type: AppConstants.REDUX_ACTION_TYPES.SHAREWITH_LINKING_STATE, payload: FINISH });
}

export function getHeaderLeftContent(
  isHidden: boolean,
  route: Route,
  navigation: Navigation,
  popCount: number,
  onBack?: (() => void) | null,
) {
  // Returns null rather than leaving the header part undefined, because the navigator would draw
  // its own back button for an undefined one.
  if (isHidden) return null;
  // The pop is dispatched before the callback runs, so anything `onGoBack` navigates to comes
  // after it. The link state is read last and thus includes changes the callback made. A given
  // `onBack` skips all three steps.
  const goBack = () => {
    pop(popCount, navigation);
    const extra = extraOf(route);
    extra?.onGoBack?.(extra.goBackParam);
    finishShareWithLink();
  };
  return (
    <TouchableOpacity
      style={CommonStyles.containerBackButton}
      onPress={whileFocused(navigation, onBack ?? goBack)}
      accessibilityRole="button"
      {...spoken('backButtonHeader', 'Back')}
      testID="back_navigation_header_left_btn"
    >
      <Image
        source={images.header_back_button}
        style={{ width: 10, height: 15, marginLeft: 20 }}
        accessibilityLabel="backButtonHeader"
      />
    </TouchableOpacity>
  );
}

/** The header of most screens: a back button on the left or, in close mode, a close control on the right. */
export function getBackNavigationHeader(
  route: Route,
  navigation: Navigation,
  title = '',
  popCount = 1,
  isClose = false,
  isCloseText = true,
  onClose?: (() => void) | null,
): StackNavigationOptions {
  // A count of 0 becomes 1, so the default handlers of this header leave at least one screen; 2
  // stays 2.
  const count = popCount || 1;
  // The word is shown only beside a title. With an empty title the icon is used even when
  // `isCloseText` is true.
  const isText = isCloseText && title !== '';
  // The reverse of the back button's order: the callback runs first, while the screen is still in
  // the stack, and the pop follows. The link state is not touched.
  const close = () => {
    extraOf(route)?.onGoBack?.();
    pop(count, navigation);
  };
  const closeControl = () => (
    <TouchableOpacity
      style={{ paddingRight: isText ? 20 : 25 }}
      hitSlop={16}
      onPress={whileFocused(navigation, onClose ?? close)}
      accessibilityRole="button"
      testID="back_navigation_header_right_btn"
      accessibilityLabel="Close"
    >
      {isText ? (
        <Text style={CommonStyles.headerCloseRoomBook} testID="back_navigation_header_right_text">
          CLOSE
        </Text>
      ) : (
        <Image
          source={images.close_button_raspberry}
          style={CommonStyles.backButton}
          accessibilityLabel="closeButtonHeader"
        />
      )}
    </TouchableOpacity>
  );
  return {
    ...titleOptions,
    title,
    // In close mode this still supplies a function, which renders nothing, so the two controls do
    // not appear together.
    headerLeft: () => getHeaderLeftContent(isClose, route, navigation, count),
    headerRight: isClose ? closeControl : () => <View />,
  };
}

/**
 * Ordered by step: index 0 holds the pictures of step 1.
 */
const STEPS = [
  { active: images['headers/one-active'], inactive: images['headers/one-not-active'] },
  { active: images['headers/two-active'], inactive: images['headers/two-not-active'] },
  { active: images['headers/three-active'], inactive: images['headers/three-not-active'] },
];

/**
 * Hidden from screen readers, as the dots are only a visual link between two steps.
 */
const Dots = ({ testID }: { testID: string }) => (
  <View style={{ alignItems: 'center', justifyContent: 'center' }}>
    <Text aria-hidden style={CommonStyles.textDot} testID={testID}>
      ......
    </Text>
  </View>
);

/** The header of the three check-in steps, with the current one marked. */
export function getBackNavigationHeaderWithNumber(
  route: Route,
  navigation: Navigation,
  currentStep: 1 | 2 | 3,
  popCount = 0,
  isClose = false,
  onClose?: (() => void) | null,
  onBack?: (() => void) | null,
): StackNavigationOptions {
  // Steps count from 1 and the array from 0. With `currentStep` 2, the pictures of steps 1 and 3
  // are the inactive ones and `STEPS[1]` gives the active one.
  const image = (step: number) => (
    <Image
      source={STEPS[step - 1][step === currentStep ? 'active' : 'inactive']}
      style={CommonStyles.imageHeaderNumbered}
    />
  );
  // Without an `onGoBack` in the route the press does nothing, not even a pop. `popCount` is
  // passed on unchanged, so here a 0 does not turn into 1 as it does in the titled header.
  const close = () => {
    const onGoBack = extraOf(route)?.onGoBack;
    if (!onGoBack) return;
    onGoBack();
    pop(popCount, navigation);
  };
  const closeControl = () => (
    <TouchableOpacity
      style={{ paddingRight: 25 }}
      hitSlop={10}
      onPress={whileFocused(navigation, onClose ?? close)}
      accessibilityRole="button"
      testID="back_navigation_header_with_number_header_right_btn"
      accessibilityLabel="Close"
    >
      <Image
        source={images.close_button_brown}
        style={{ width: 25, height: 25 }}
        accessibilityLabel="closeButtonHeader"
      />
    </TouchableOpacity>
  );
  return {
    ...titleOptions,
    // `accessible` joins the pictures and dots into one element, so a screen reader announces
    // "Step 2 of 3" once instead of visiting each part.
    headerTitle: () => (
      <View
        accessible
        accessibilityRole="header"
        accessibilityLabel={`Step ${currentStep} of 3`}
        style={CommonStyles.viewHeaderNumberOuter}
      >
        {image(1)}
        <Dots testID="back_navigation_header_with_number_dot_text_1" />
        {image(2)}
        <Dots testID="back_navigation_header_with_number_dot_text_2" />
        {image(3)}
      </View>
    ),
    headerStyle: { backgroundColor: Colors.MONOCHROME_7, borderBottomWidth: 0, elevation: 0 },
    headerShadowVisible: false,
    // The back button is not hidden in close mode here, so this header can show both controls at
    // once.
    headerLeft: () => getHeaderLeftContent(false, route, navigation, popCount, onBack),
    headerRight: isClose ? closeControl : undefined,
  };
}
