/*
 * Leads the guest through the slides and then replaces the navigation history with the drawer.
 * `current` selects the picture, the button title and the slide that assistive technology can
 * reach, while the pager's scroll position flows through `offset` into the opacity of the dots.
 * The close button, the back key and the button on the last slide all end in `onClose`, which
 * reports, updates the store and resets navigation, in that order. Part of that store update is
 * `pointMenuAtStay`, which hands the stay from check-in to the floating menu.
 */
import { CommonActions } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Animated, ScrollView, StatusBar, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NATIVE_DRIVER } from '../../../platform/nativeDriver';
import { useBackKey } from '../../../platform/useBackKey';
import { PHONE_WIDTH } from '../../../platform/window';
import { updateFromConfirmation } from '../../actions/home';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { setFloatingState } from '../../app/store/commonActions';
import { useAppDispatch } from '../../app/store/hooks';
import type { AppThunk } from '../../app/store/store';
import { images } from '../../assets/images';
import { DigitalKeyStyles } from '../../styles/DigitalKeyStyles';
import { triggerAnalytics } from '../../utils/analytics';
import { Button } from '../../widgets/Button';
import { CloseButton } from '../../widgets/CloseButton';
import { OpenDoor, PhoneAtReader, TapKey } from './drawings';

const PAGE = ANALYTICS_PAGE_NAME.DIGITAL_KEY_ONBOARDING;

/**
 * Kept outside the component so that `Button` gets the same object on each render.
 */
const NEXT_BUTTON = {
  frame: DigitalKeyStyles.containButtonNextOnboarding,
  title: DigitalKeyStyles.titleButtonNextOnboarding,
};

/** The space above the close button. Only a taller status bar pushes the page down. */
const CROSS_TOP = DigitalKeyStyles.containerOnboarding.paddingTop + DigitalKeyStyles.iconCloseOnboarding.top;

/** The second part of each text is bold. */
const SLIDES = [
  {
    header: 'Tap key icon',
    text: ['Tap on the', ' key icon ', 'to use Digital Key'],
    button: 'Next',
    Picture: TapKey,
  },
  {
    header: 'Place near key reader',
    text: ['Place your phone near the key reader. Your key will be active for', ' 10 seconds.'],
    button: 'Next',
    Picture: PhoneAtReader,
  },
  {
    header: 'Door unlocked',
    text: [
      'Your Digital Key has ',
      'unlocked ',
      'your door, please enjoy your stay at Solmere and Marivel Velmora.',
    ],
    button: 'Finish',
    Picture: OpenDoor,
  },
];

/** Three slides on how a door is opened. */
export function OnboardingScreen({ navigation, route }: ScreenProps<'digital_key_boarding_screen'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  // The state initializer creates one animated value for the life of the screen. A value made on
  // each render would lose the scroll position and the link with the dots.
  const [offset] = useState(() => new Animated.Value(0));
  const [current, setCurrent] = useState(0);
  // `Picture` is the current slide's drawing, and the pager renders it in every slide. A drawing
  // is therefore mounted when its step becomes current, which is when the animation in
  // `PhoneAtReader` starts, and not while the first slide is still being read.
  const { Picture, button } = SLIDES[current];

  // The empty dependency list reports the load once per mount, not again on each step.
  useEffect(() => {
    triggerAnalytics(PAGE, { page: PAGE, event: ANALYTICS_EVENT_NAME.DIGITAL_KEY_ONBOARDING_LOAD });
  }, []);

  // `report` is optional and runs after the focus check, so an exit that is ignored is not counted
  // either.
  const onClose = (report?: () => void) => {
    // A press or back key that arrives while this screen is not in front must not reset the
    // navigation of the screen that is.
    if (!navigation.isFocused()) return;
    report?.();
    // The route parameter decides whether the store is told that the guest came from a
    // confirmation. Without route parameters this step is skipped.
    if (route.params?.isLoadingReservationCard) dispatch(updateFromConfirmation(true));
    dispatch(pointMenuAtStay);
    // The new history holds a single route, so going back from the drawer cannot return to the
    // slides.
    navigation.dispatch(CommonActions.reset({ routes: [{ name: 'drawerNav' }] }));
  };
  // The back key closes without an analytics event. The wrapper also keeps anything the hook might
  // pass from being taken for `report`.
  useBackKey(() => onClose());

  const skip = () =>
    onClose(() => triggerAnalytics(ANALYTICS_EVENT_NAME.DIGITAL_KEY_ONBOARDING_SKIP, { page: PAGE }));
  // With three slides, a press on the first gives `next` 1, which scrolls and updates the state. A
  // press on the last gives `next` 3, equal to the length, so the screen closes and `SLIDES` is
  // never read past its end.
  const onPressButtonNext = () => {
    const next = current + 1;
    if (next === SLIDES.length)
      return onClose(() => triggerAnalytics(ANALYTICS_PAGE_NAME.DIGITAL_KEY_ONBOARDING_COMPLETED));
    // Dragging is disabled on the pager, so this call is what moves it. The target is right only
    // while each slide is exactly `PHONE_WIDTH` wide. `current` changes at once, whereas `offset`
    // follows the scroll animation.
    pager.current?.scrollTo({ x: next * PHONE_WIDTH });
    setCurrent(next);
  };

  // The same row of dots is rendered inside each slide, and all copies read the one `offset`.
  const dots = SLIDES.map(({ header }, index) => {
    // A dot is opaque when its slide fills the pager and fades to 0.3 one slide away. With a width
    // of 400, the second dot has the input range 0, 400, 800, so an offset of 200 gives 0.65.
    // Clamping keeps dots further away at 0.3 instead of letting them drop below it.
    const opacity = offset.interpolate({
      inputRange: [index - 1, index, index + 1].map((slide) => slide * PHONE_WIDTH),
      outputRange: [0.3, 1, 0.3],
      extrapolate: 'clamp',
    });
    return <Animated.View key={header} style={[DigitalKeyStyles.dotOnboarding, { opacity }]} />;
  });

  return (
    <View style={DigitalKeyStyles.containerOnboarding}>
      <StatusBar barStyle="dark-content" />
      <ScrollView
        testID="onboarding_container"
        style={DigitalKeyStyles.closeImageOnboarding}
        contentContainerStyle={{
          flexGrow: 1,
          paddingTop: Math.max(0, insets.top - CROSS_TOP),
          paddingBottom: insets.bottom + 24,
        }}
      >
        <View style={DigitalKeyStyles.wrapperPadding}>
          <View style={DigitalKeyStyles.titleOnboarding}>
            <Text accessibilityRole="header" style={DigitalKeyStyles.titleTextOnboarding}>
              How to use Digital Key
            </Text>
            <CloseButton
              testID="onboarding_close_btn"
              style={DigitalKeyStyles.iconCloseOnboarding}
              image={{ source: images.close_button_raspberry, style: DigitalKeyStyles.closeImgOnboarding }}
              onPress={skip}
            />
          </View>
        </View>
        <Animated.ScrollView
          ref={pager}
          testID="onboarding_steps_container"
          horizontal
          scrollEnabled={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={50}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
            useNativeDriver: NATIVE_DRIVER,
          })}
        >
          {SLIDES.map(({ header, text: [start, bold, end] }, index) => (
            <View
              key={header}
              testID={`onboarding_steps_${index}`}
              aria-hidden={index !== current}
              style={DigitalKeyStyles.containGifOnboarding}
            >
              <View style={DigitalKeyStyles.containImgGifOnboarding}>
                <Picture {...DigitalKeyStyles.imgGifOnboarding} />
              </View>
              <View style={DigitalKeyStyles.containListonboarding}>{dots}</View>
              <View style={DigitalKeyStyles.containTitleGifOnboarding}>
                <Text
                  testID={`onboarding_steps_header_${index}`}
                  style={DigitalKeyStyles.headerGifOnboarding}
                >
                  {header}
                </Text>
                <Text
                  testID={`onboarding_steps_description_${index}`}
                  style={DigitalKeyStyles.titleGifOnboarding}
                >
                  {start}
                  <Text testID={`onboarding_steps_bold_description_${index}`} style={styles.bold}>
                    {bold}
                  </Text>
                  {end}
                </Text>
              </View>
            </View>
          ))}
        </Animated.ScrollView>
        <View style={DigitalKeyStyles.wrapperPadding}>
          <Button
            testID="onboarding_next_btn"
            titleTestID="onboarding_btn_text"
            look={NEXT_BUTTON}
            title={button}
            onPress={onPressButtonNext}
          />
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * Written as a thunk so that it reads the store at the moment of closing, not at the last render.
 */
const pointMenuAtStay: AppThunk = (dispatch, getState) => {
  const { checkin, common, home } = getState();
  const inHand = checkin.reservationData;
  // The list may not be loaded, in which case `listed` is undefined.
  const listed = home.homeReservations?.room_reservations?.find(
    ({ reservation_id }) => reservation_id === inHand.reservation_id,
  );
  // The check-in copy wins if it has a room number. Otherwise the entry with the same id from
  // Home's list is preferred, and the check-in copy is used after all if the list has no such
  // entry.
  const dataInded = inHand.room_number ? inHand : (listed ?? inHand);
  // The spread comes first, so the other fields of the menu survive and the three named here
  // override their old values.
  dispatch(setFloatingState({ ...common.floatingMenu, dataInded, isShow: true, isFloatingInded: true }));
};

const styles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
});
