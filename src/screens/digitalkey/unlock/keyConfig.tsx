/*
 * Builds the configuration of the SDK's unlock modal from the property's settings and the guest's
 * room. Texts from the settings are wrapped in inline-styled HTML, and the room number is escaped
 * before it joins them. The room's category picks the card picture and the door drawing, while
 * colours, sizes and animation values are fixed here. Nothing is kept between calls, so the result
 * depends on the arguments, the phone's width and the helpers' answers.
 */
import { Image } from 'react-native';
import { PHONE_WIDTH } from '../../../../platform/window';
import type { MobileKeyConfig } from '../../../../sdk';
import type { ReservationRecord } from '../../../app/records/reservation';
import type { PropertySettings } from '../../../app/records/settings';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { getDkCardImageActivate, getDkCardImageActivateUrl, isMarivelRoom } from '../../../utils/digitalKey';
import { escapeHTML } from '../accessSdk';
import { DeskBell, OpenDoor, PhoneAtReader } from '../drawings';

type KeySettings = PropertySettings['digitalKey'];
/**
 * Just the two fields that are read, so that a caller needs no whole reservation.
 */
type Room = Pick<ReservationRecord, 'room_number' | 'category'>;

const TITLE = 'font-size: 18px; font-weight: 500';
const MESSAGE = 'font-size: 18px; text-align: center; font-weight: 400';
const SUCCESS = 'font-size: 16px; text-align: center; font-weight: 400; color: #3a7f00';
/**
 * The styles end without a semicolon, so whoever extends one has to add it first, as the bold
 * error title and the tutorial steps do.
 */
const FAILURE = `font-size: 18px; font-weight: bold; color: ${Colors.POLYCHROME_13}`;
const ON_RED = `font-size: 16px; color: ${Colors.MONOCHROME_7}`;

/**
 * Marks a text as HTML for the SDK. An empty text is still a text: it blanks its place, where
 * undefined would bring back the default.
 */
const markup = (text: string) => ({ text, type: 'HTML' });

/** A string that is missing from the settings falls back to the SDK's default. */
const html = (text: string | null | undefined, wrap = (inner: string) => inner) =>
  typeof text === 'string' ? markup(wrap(text)) : undefined;

/**
 * The style goes into a double-quoted attribute, so it can't contain double quotes itself. With
 * 'color: red', "Hi" becomes a span of that colour around "Hi"; a missing text stays undefined and
 * gets no empty span.
 */
const styled = (text: string | undefined, style: string) =>
  html(text, (inner) => `<span style="${style}">${inner}</span>`);

const onNewLine = (text: string | undefined) => html(text, (inner) => `<br/>${inner}`);

function getDkScreenCopies(settings: KeySettings, { room_number }: Room): MobileKeyConfig['copies'] {
  const texts = settings?.sdkScreen ?? {};
  // The number is put into markup below, so a "<" or "&" in it has to be escaped to show as
  // written. Without a number the title is just "Room".
  const room = escapeHTML(String(room_number ?? ''));
  return {
    digitalKeyTitle: styled(texts.landingTitle, TITLE),
    resourceTitle: markup(`<p style="font-size: 36px"><b>Room ${room}</b></p>`),
    resourceTitleOnUnlocked: markup(''),
    resourceMessage: styled(texts.landingResourceMessage, MESSAGE),
    resourceMessageOnUnlocking: styled(texts.unlockingResourceMessage, MESSAGE),
    resourceMessageOnUnlocked: markup(''),
    informationContent: html(texts.landingInformation),
    unlockedMessage: styled(texts.unlockedMessage, SUCCESS),
    openLockerButton: texts.landingOpenButton,
    openLockerButtonTryAgain: texts.landingTryAgainButton,
    openLockerCancelButton: texts.landingCancelButton,
    errorMessageTitle: styled(texts.landingErrorTitle, FAILURE),
    errorMessageDescription: onNewLine(texts.landingErrorMessage),
    mobileKeyErrorMessageTitle: styled(texts.initialErrorTitle, `${ON_RED}; font-weight: bold`),
    mobileKeyErrorMessageDescription: styled(texts.initialErrorDescription, ON_RED),
    showMeHowButton: texts.showMeHowButton,
    callFrontDeskButton: texts.landingCallButton,
    showMeHowNextButton: texts.showMeHowNextButton,
    showMeHowFinishButton: texts.showMeHowFinishButton,
    showMeHowTitle: styled(texts.showMeHowTitle, TITLE),
    bluetoothOffMessage: texts.bluetoothOffMessage,
    replayStepsButtonTitle: texts.showMeHowReplayButton,
    frontDeskStateErrorTitle: styled(texts.frontDeskErrorTitle, FAILURE),
    frontDeskStateErrorDescription: onNewLine(texts.frontDeskErrorMessage),
  };
}

/** The theme and the texts of the SDK's unlock modal for a room. */
export function getKeyConfig(settings: KeySettings, room: Room): MobileKeyConfig {
  // Without settings each text is undefined, which leaves the wording to the SDK.
  const texts = settings?.sdkScreen ?? {};
  // A picture from the settings wins; the one chosen by category alone stands in where there is no
  // address.
  const uri = getDkCardImageActivateUrl(room.category, settings?.cards);
  const card = uri ? { uri } : getDkCardImageActivate(room.category);
  const isMarivel = isMarivelRoom(room.category);
  // As wide as the phone, but at most 370: a width of 320 gives 320, one of 430 gives 370.
  const stepSize = { width: Math.min(370, PHONE_WIDTH), height: 400 };
  // Moves the text up towards the drawing by the given number of pixels, 40 for the first step and
  // 20 for the second. Unlike the other texts, a missing one becomes an empty string, so the step
  // keeps its drawing and has no words.
  const stepText = (text: string | undefined, lift: number) =>
    styled(text, `${MESSAGE}; position: relative; top: -${lift}px`) ?? '';
  // One colour for the buttons and their outlines, so that they change together.
  const brand = Colors.POLYCHROME_1;

  // The card shrinks from 310 by 210 to 270 by 170 while unlocking, then gives way to the open
  // door, which is at most 600 wide.
  return {
    copies: getDkScreenCopies(settings, room),
    digitalKeyImage: <Image source={card} style={{ width: 310, height: 210, borderRadius: 12 }} />,
    digitalKeyImageOnUnlocking: <Image source={card} style={{ width: 270, height: 170, borderRadius: 12 }} />,
    digitalKeyImageOnUnlocked: (
      <OpenDoor width={Math.min(600, PHONE_WIDTH)} height={360} isMarivel={isMarivel} />
    ),
    unlockingImage: <PhoneAtReader width={88} height={88} />,
    unlockedImage: <Image source={images.Check_Cross} style={{ width: 88, height: 88 }} />,
    errorContainerIcon: <Image source={images.dk_error_icon} style={{ width: 30, height: 30 }} />,
    showMeHowSteps: [
      { index: 0, image: <PhoneAtReader {...stepSize} />, description: stepText(texts.showMeHowSteps1, 40) },
      { index: 1, image: <DeskBell {...stepSize} />, description: stepText(texts.showMeHowSteps2, 20) },
    ],
    openLockerButtonBackgroundColor: brand,
    showMeHowRouteButtonColor: brand,
    showMeHowButtonBackgroundColor: brand,
    frontDeskButtonBorderColor: brand,
    frontDeskButtonTextColor: brand,
    replayStepsButtonTextColor: brand,
    errorContainerBackgroundColor: Colors.MONOCHROME_7,
    errorContainerTitleColor: Colors.POLYCHROME_13,
    errorContainerTextColor: Colors.MONOCHROME_2,
    openLockerButtonBorderRadius: 0,
    showMeHowButtonBorderRadius: 0,
    frontDeskButtonBorderRadius: 0,
    hideInfoIcon: true,
    frontDeskNumber: texts.landingErrorFrontDeskNumber,
    stepDotsSize: 10,
    stepDotsGab: 16,
    pulseAnimationSpeed: 20,
    pulseAnimationNumberOfPulses: 3,
    pulseAnimationDiameter: 350,
  };
}
