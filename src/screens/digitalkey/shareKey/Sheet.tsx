import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Image,
  Keyboard,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  TouchableOpacity,
  useWindowDimensions,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoidingView } from '../../../../platform/keyboard';
import { Modal } from '../../../../platform/Modal';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';
import { images } from '../../../assets/images';
import { SecondTouchGuard } from '../../../navigation/SecondTouchGuard';
import { SharedStyles } from '../../../styles/SharedStyles';
import { CloseButton } from '../../../widgets/CloseButton';
import { GeneralLoadingSpinner } from '../../../widgets/GeneralLoadingSpinner';

type Props = {
  isBusy: boolean;
  /** Shown instead of the sheet, which stays mounted and keeps what was typed. */
  picker: ReactNode;
  /** Another one for each view and for the picker. */
  front: unknown;
  onBack?: () => void;
  onClose: () => void;
  onBackKey: () => void;
  children: ReactNode;
};

/** The frame of the share views: it slides up over a dark backdrop and stays above the keyboard. */
export function Sheet({ isBusy, picker, front, onBack, onClose, onBackKey, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [translateY] = useState(() => new Animated.Value(height));
  useEffect(() => {
    const slide = Animated.timing(translateY, { toValue: 0, duration: 300, useNativeDriver: NATIVE_DRIVER });
    slide.start();
    return () => slide.stop();
  }, [translateY]);

  // The fields are below a long text, and the keyboard leaves room for only one of the two. On a small phone not even
  // all fields fit, so the focused one is scrolled to the top.
  const body = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', () => {
      const content = body.current?.getInnerViewRef();
      if (!content) return;
      TextInput.State.currentlyFocusedInput()?.measureLayout(content, (_x, y) =>
        body.current?.scrollTo({ y }),
      );
    });
    return () => subscription.remove();
  }, []);

  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBackKey}>
      <KeyboardAvoidingView
        behavior="padding"
        style={[SharedStyles.modalPositionContainer, styles.backdrop, Boolean(picker) && styles.hidden]}
      >
        <Pressable
          testID="sharewith_slideup_modal_close_btn"
          accessible={false}
          tabIndex={-1}
          style={[styles.around, { minHeight: top + 24 }]}
          onPress={onClose}
        />
        <Animated.View style={[SharedStyles.modalContainer, styles.sheet, { transform: [{ translateY }] }]}>
          <Pressable
            accessible={false}
            tabIndex={-1}
            style={SharedStyles.headerModalContainer}
            onPress={Keyboard.dismiss}
          >
            {onBack && (
              <TouchableOpacity
                testID="sharewith_slideup_sharewithlist_goto"
                accessibilityRole="button"
                accessibilityLabel="Back"
                hitSlop={16}
                onPress={onBack}
              >
                <Image source={images.header_back_button} resizeMode="contain" style={styles.icon} />
              </TouchableOpacity>
            )}
            <Text accessibilityRole="header" style={SharedStyles.titleheaderModal}>
              Share Digital Key
            </Text>
            <CloseButton testID="sharewith_slideup_modal_close_btn" onPress={onClose} />
          </Pressable>
          <ScrollView
            ref={body}
            keyboardShouldPersistTaps="handled"
            style={styles.body}
            contentContainerStyle={[SharedStyles.bodyModalContainer, { paddingBottom: bottom + 20 }]}
          >
            {children}
          </ScrollView>
          {isBusy && <GeneralLoadingSpinner size="small" style={styles.spinner} />}
        </Animated.View>
      </KeyboardAvoidingView>
      <SecondTouchGuard front={front}>{picker}</SecondTouchGuard>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  hidden: { display: 'none' },
  around: { flex: 1 },
  sheet: { overflow: 'hidden' },
  icon: { width: 18, height: 18 },
  body: { flexGrow: 0, flexShrink: 1 },
  spinner: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.8)' },
});
