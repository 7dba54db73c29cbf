import { useEffect, useRef, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  Modal,
  Pressable,
  ScrollView,
  StatusBar,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SERIF_FONT } from '../../platform/fonts';
import { PHONE_WIDTH } from '../../platform/window';
import type { SlideUpModalData } from '../app/reducers/common';
import { setSlideUpState } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { Colors } from '../styles/Colors';
import { triggerAnalytics } from '../utils/analytics';
import { Button } from '../widgets/Button';
import { CloseButton } from '../widgets/CloseButton';
import { RoomMasking } from '../widgets/RoomMasking';

type FormProps = {
  data: SlideUpModalData;
  onClickCloseModal: () => void;
  onClickDoneButton: () => void;
  onClickCancelButton: () => void;
};

/** Until the modal has gone from the screen. */
const CLOSING_TIME = 300;

/** The app's one sheet for notices, questions and choices: it shows what a screen has put into the store. */
export function SlideUpModal() {
  const dispatch = useAppDispatch();
  const data = useAppSelector((state) => state.common.modalSlideUpData);

  // A closed record is empty: what was shown last goes down with the sheet.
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
      <Form data={content} {...{ onClickCloseModal, onClickDoneButton, onClickCancelButton }} />
    </Modal>
  );
}

function FullScreen({ data, onClickDoneButton }: FormProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: insets.top + 24, paddingBottom: insets.bottom + 24 }]}>
      <StatusBar barStyle="dark-content" />
      <ScrollView contentContainerStyle={styles.pageContent}>
        <Image
          source={data.imageContent as ImageSourcePropType}
          style={styles.pagePicture}
          resizeMode="contain"
        />
        <Text testID="slideup_modal_header_text" style={[styles.title, styles.centred]}>
          {data.textHeader}
        </Text>
        <Text testID="slideup_modal_header_body" style={[styles.text, styles.centred]}>
          {data.textBody}
        </Text>
      </ScrollView>
      <DoneButton label={data.buttonDone} onPress={onClickDoneButton} />
    </View>
  );
}

function Sheet({ data, onClickCloseModal, onClickDoneButton, onClickCancelButton }: FormProps) {
  const insets = useSafeAreaInsets();
  const { imageBody, imageContent, isItUrlImage, listOption, textBody } = data;
  const choose = (onClick?: () => void) => {
    onClickCloseModal();
    onClick?.();
  };
  return (
    <View style={styles.window}>
      <Pressable
        testID="slideup_modal_close_btn"
        accessible={false}
        tabIndex={-1}
        // However long the text is, the sheet begins below the phone's own bar.
        style={[styles.around, { minHeight: insets.top + 24 }]}
        onPress={onClickCloseModal}
      />
      <View style={[styles.sheet, { paddingBottom: insets.bottom + 20 }]}>
        <View style={styles.header}>
          <Text testID="slideup_modal_header_text" accessibilityRole="header" style={styles.title}>
            {data.textHeader}
          </Text>
          <CloseButton
            testID="slideup_modal_header_close_btn"
            accessibilityLabel="slideUpModalCloseButton"
            style={styles.close}
            onPress={onClickCloseModal}
          />
        </View>
        {data.roomNumber && (
          <View style={styles.room}>
            <RoomMasking RoomNumber={data.roomNumber} />
          </View>
        )}
        <ScrollView style={styles.body}>
          {isItUrlImage && imageContent && (
            <Image source={{ uri: imageContent as string }} style={styles.picture} resizeMode="contain" />
          )}
          {imageBody && <Image source={imageBody} style={styles.picture} resizeMode="contain" />}
          {Boolean(textBody) && <Text style={styles.text}>{textBody}</Text>}
          {listOption?.map(({ text, image, onClick }, i) => (
            <TouchableOpacity
              key={text}
              testID={`slideup_modal_option_${i}`}
              accessibilityRole="button"
              accessibilityLabel={`${text}button`}
              style={styles.option}
              onPress={() => choose(onClick)}
            >
              <Image source={image} style={styles.optionIcon} resizeMode="contain" />
              <Text testID={`slideup_modal_option_text_${i}`} style={styles.optionText}>
                {text}
              </Text>
            </TouchableOpacity>
          ))}
        </ScrollView>
        <View style={listOption ? styles.tightFooter : styles.footer}>
          {Boolean(data.buttonDone) && <DoneButton label={data.buttonDone} onPress={onClickDoneButton} />}
          {Boolean(data.buttonCancel) && (
            <Button
              testID="slideup_modal_cancel_btn"
              titleTestID="slideup_modal_cancel_text"
              accessibilityLabel="slideUpModalCancelButton"
              kind="plain"
              title={data.buttonCancel}
              onPress={onClickCancelButton}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const DoneButton = ({ label, onPress }: { label?: string; onPress: () => void }) => (
  <Button
    testID="slideup_modal_done_btn"
    titleTestID="slideup_modal_done_text"
    accessibilityLabel="slideUpModalDoneButton"
    title={label}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  around: { flex: 1 },
  sheet: {
    flexShrink: 1,
    paddingTop: 24,
    paddingHorizontal: 20,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: Colors.MONOCHROME_7,
  },
  header: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  title: { flexShrink: 1, fontFamily: SERIF_FONT, fontSize: 24, lineHeight: 30, color: Colors.BROWN },
  close: { marginTop: 1, marginLeft: 12 },
  room: { marginTop: 8 },
  body: { flexGrow: 0, flexShrink: 1, marginTop: 12 },
  text: { fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_2 },
  picture: { width: '100%', height: ((PHONE_WIDTH - 40) * 9) / 16, marginBottom: 16 },
  option: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  optionIcon: { width: 24, height: 24, marginRight: 16 },
  optionText: { flex: 1, fontSize: 16, color: Colors.MONOCHROME_2 },
  footer: { marginTop: 24 },
  tightFooter: { marginTop: 8 },
  page: { flex: 1, paddingHorizontal: 20, backgroundColor: Colors.MONOCHROME_7 },
  pageContent: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  pagePicture: { width: 123, height: 122, marginBottom: 24 },
  centred: { textAlign: 'center', marginBottom: 12 },
});
