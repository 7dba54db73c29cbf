import { useEffect, useRef, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  Pressable,
  ScrollView,
  StatusBar,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '../../platform/Modal';
import { spoken } from '../../platform/spoken';
import { isIOS } from '../../platform/system';
import type { SlideUpModalData } from '../app/reducers/common';
import { setSlideUpState } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { SharedStyles } from '../styles/SharedStyles';
import { triggerAnalytics } from '../utils/analytics';
import { Button, type ButtonLook } from '../widgets/Button';
import { CloseButton } from '../widgets/CloseButton';
import { ErrorBoundary, ErrorPage } from '../widgets/ErrorBoundary';
import { RoomMasking } from '../widgets/RoomMasking';
import { SecondTouchGuard } from './SecondTouchGuard';

type FormProps = {
  data: SlideUpModalData;
  onClickCloseModal: () => void;
  onClickDoneButton: () => void;
  onClickCancelButton: () => void;
};

/** How long the modal takes to appear. */
const openingTime = () => (isIOS() ? 500 : 250);
/** How long it takes to disappear. */
const CLOSING_TIME = 300;

const DONE_BUTTON = { frame: SharedStyles.buttonDone, title: SharedStyles.textButtonDone };
const CANCEL_BUTTON = { frame: SharedStyles.buttonCancelContainer, title: SharedStyles.textButtonCancel };
const FULL_SCREEN_BUTTON = {
  frame: SharedStyles.touchableContentModalFull,
  title: SharedStyles.textButtonContentModalFull,
};

/** The app's one sheet for notices, questions and choices: it shows what a screen has put into the store. */
export function SlideUpModal() {
  const dispatch = useAppDispatch();
  const data = useAppSelector((state) => state.common.modalSlideUpData);

  // Closing empties the store's data, so keep the last content to show while the sheet slides down.
  const [content, setContent] = useState(data);
  if (data.isShow && content !== data) setContent(data);

  const wasOpen = useRef(false);
  useEffect(() => {
    const tracking = data.analyticTracking;
    if (data.isShow && !wasOpen.current && tracking?.isTracked && tracking.when === 'onShow')
      triggerAnalytics(tracking.event, tracking.payload ?? {});
    wasOpen.current = data.isShow;
  }, [data]);

  const hide = () => dispatch(setSlideUpState({ isShow: false, key: null }));
  const onClickCloseModal = () => {
    data.buttonCloseAction?.();
    hide();
  };
  const onClickDoneButton = () => {
    if (!data.buttonDoneAction) return onClickCloseModal();
    hide();
    setTimeout(data.buttonDoneAction, CLOSING_TIME);
  };
  const onClickCancelButton = () => {
    onClickCloseModal();
    if (data.buttonCancelAction) setTimeout(data.buttonCancelAction, CLOSING_TIME);
  };

  const Form = content.isFullscreen ? FullScreen : Sheet;
  return (
    <Modal
      testID="slideup_modal_container"
      visible={data.isShow}
      transparent
      statusBarTranslucent
      animationType="slide"
      onRequestClose={onClickCloseModal}
    >
      <ErrorBoundary
        name="SlideUpModal"
        fallback={(retry) => <ErrorPage onRetry={retry} onClose={onClickCloseModal} />}
      >
        <SecondTouchGuard front={content} slidingTime={openingTime()}>
          <Form data={content} {...{ onClickCloseModal, onClickDoneButton, onClickCancelButton }} />
        </SecondTouchGuard>
      </ErrorBoundary>
    </Modal>
  );
}

function FullScreen({ data, onClickDoneButton }: FormProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[SharedStyles.containerModalFull, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <StatusBar barStyle="dark-content" />
      <ScrollView contentContainerStyle={SharedStyles.headerModalContainerFull}>
        <Image
          source={data.imageContent as ImageSourcePropType}
          style={SharedStyles.imageContentModalView}
          resizeMode="contain"
        />
        <Text testID="slideup_modal_header_text" style={SharedStyles.textTitleContentModalFull}>
          {data.textHeader}
        </Text>
        <Text testID="slideup_modal_header_body" style={SharedStyles.textBodyContentModalFull}>
          {data.textBody}
        </Text>
      </ScrollView>
      <View style={SharedStyles.containerButtonModalFull}>
        <DoneButton label={data.buttonDone} look={FULL_SCREEN_BUTTON} onPress={onClickDoneButton} />
      </View>
    </View>
  );
}

function Sheet({ data, onClickCloseModal, onClickDoneButton, onClickCancelButton }: FormProps) {
  const insets = useSafeAreaInsets();
  const { imageBody, imageContent, isItUrlImage, listOption, textBody } = data;
  const buttonRow = isIOS() ? SharedStyles.buttonModalContainerIos : SharedStyles.buttonModalContainer;
  const choose = (onClick?: () => void) => {
    onClickCloseModal();
    onClick?.();
  };
  return (
    <View style={SharedStyles.modalPositionContainer}>
      <Pressable
        testID="slideup_modal_close_btn"
        accessible={false}
        tabIndex={-1}
        // However long the text is, the sheet begins below the phone's own bar.
        style={[styles.around, { minHeight: insets.top + 24 }]}
        onPress={onClickCloseModal}
      />
      <View style={SharedStyles.modalContainer}>
        {/* The title scrolls too: in very large text it would leave no room for the rest. */}
        <ScrollView style={styles.body}>
          <View style={SharedStyles.headerPartialModalContainer}>
            <Text
              testID="slideup_modal_header_text"
              accessibilityRole="header"
              style={SharedStyles.titleheaderPartialModal}
            >
              {data.textHeader}
            </Text>
            <CloseButton
              testID="slideup_modal_header_close_btn"
              accessibilityLabel="slideUpModalCloseButton"
              style={SharedStyles.iconClosePartialModalContainer}
              onPress={onClickCloseModal}
            />
          </View>
          {data.roomNumber && (
            <View style={SharedStyles.roomMaskingContainerText}>
              <RoomMasking RoomNumber={data.roomNumber} />
            </View>
          )}
          <View style={listOption ? SharedStyles.bodyModalRoomDetails : SharedStyles.bodyModalContainer}>
            {isItUrlImage && imageContent && (
              <Image
                source={{ uri: imageContent as string }}
                style={SharedStyles.imageContentInsideModal}
                resizeMode="contain"
              />
            )}
            {imageBody && <Image source={imageBody} style={SharedStyles.imageBody} resizeMode="contain" />}
            {Boolean(textBody) && <Text style={SharedStyles.bodyTextModal}>{textBody}</Text>}
            {listOption?.map(({ text, image, onClick }, i) => (
              <TouchableOpacity
                key={text}
                testID={`slideup_modal_option_${i}`}
                accessibilityRole="button"
                {...spoken(`${text}button`, text)}
                style={SharedStyles.bodyListItemContainer}
                onPress={() => choose(onClick)}
              >
                <Image source={image} style={styles.optionIcon} resizeMode="contain" />
                <Text testID={`slideup_modal_option_text_${i}`} style={SharedStyles.bodyListItem}>
                  {text}
                </Text>
              </TouchableOpacity>
            ))}
          </View>
        </ScrollView>
        <View
          style={[
            listOption ? SharedStyles.bottomModalContainer : buttonRow,
            { marginBottom: insets.bottom },
          ]}
        >
          {Boolean(data.buttonDone) && (
            <DoneButton label={data.buttonDone} look={DONE_BUTTON} onPress={onClickDoneButton} />
          )}
          {Boolean(data.buttonCancel) && (
            <Button
              testID="slideup_modal_cancel_btn"
              titleTestID="slideup_modal_cancel_text"
              accessibilityLabel="slideUpModalCancelButton"
              look={CANCEL_BUTTON}
              title={data.buttonCancel}
              onPress={onClickCancelButton}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const DoneButton = ({ label, look, onPress }: { label?: string; look: ButtonLook; onPress: () => void }) => (
  <Button
    testID="slideup_modal_done_btn"
    titleTestID="slideup_modal_done_text"
    accessibilityLabel="slideUpModalDoneButton"
    look={look}
    title={label}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  around: { flex: 1 },
  body: { flexGrow: 0, flexShrink: 1 },
  optionIcon: { width: 24, height: 24 },
});
