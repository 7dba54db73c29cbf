import { type ComponentRef, type ReactNode, type Ref, useEffect, useState } from 'react';
import {
  Animated,
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { AlertText } from '../../platform/announced/AlertText';
import { keepsFocus } from '../../platform/keyboard';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';
import { spoken, spokenField } from '../../platform/spoken';
import { images } from '../assets/images';
import { CheckinStyles } from '../styles/CheckinStyles';
import { Colors } from '../styles/Colors';
import { memoField } from './memoField';

export type TextFieldHandle = ComponentRef<typeof TextInput>;

/** The styles that a form gives its fields. */
export type FieldLook = {
  /** On an error a boxed field turns the error colour entirely; an underlined field only colours its line. */
  isBoxed?: boolean;
  frame?: StyleProp<ViewStyle>;
  /** Holds the text and the control at its right. */
  row?: StyleProp<ViewStyle>;
  label: StyleProp<TextStyle>;
  text: StyleProp<TextStyle>;
  placeholderColor: string;
  error: StyleProp<TextStyle>;
  /** Holds a password's eye or a picker's chevron. */
  control?: StyleProp<ViewStyle>;
  icon?: StyleProp<ImageStyle>;
};

type ErrorIDs = { error?: string; errorContainer?: string };

type FieldProps = {
  label: string;
  value: string;
  /** Shown under the field, which then takes the error colour. */
  error?: string | false;
  /** Defaults to the boxed look of the check-in form. */
  look?: FieldLook;
  /** For layout: margins and position. */
  style?: StyleProp<ViewStyle>;
};

type TextFieldProps = FieldProps &
  Omit<TextInputProps, 'value' | 'placeholder' | 'style' | 'testID'> & {
    ref?: Ref<TextFieldHandle>;
    testIDs?: { container?: string; label?: string; input?: string } & ErrorIDs;
    /** Rendered inside the frame, left of the label and the text. */
    leading?: ReactNode;
    /** Rendered inside the frame, right of the label and the text. */
    trailing?: ReactNode;
    /** Rendered before the text while the label is raised. */
    prefix?: ReactNode;
    /** Rendered directly below the frame. */
    children?: ReactNode;
    /** How far the label slides up. */
    labelRise?: number;
  };

// The strip above the value has a fixed height. The value itself follows the phone's text size.
const raisedLabel = { numberOfLines: 1, maxFontSizeMultiplier: 1.15 };

type ErrorProps = Pick<FieldProps, 'error'> & { look: FieldLook; testIDs: ErrorIDs };

const FieldError = ({ error, look, testIDs }: ErrorProps) =>
  error ? (
    <View testID={testIDs.errorContainer}>
      <AlertText testID={testIDs.error} style={look.error}>
        {error}
      </AlertText>
    </View>
  ) : null;

/** A text input with a floating label, which acts as the placeholder while the input is empty and unfocused. */
export const FormTextField = memoField(function FormTextField(props: TextFieldProps) {
  const {
    label,
    error,
    look = BOXED,
    style,
    testIDs = {},
    leading,
    trailing,
    prefix,
    children,
    labelRise = 20,
    ...input
  } = props;
  const [isFocused, setFocused] = useState(false);
  const isRaised = isFocused || input.value !== '';
  const isMarked = look.isBoxed && !!error;
  const border = error ? styles.wrongFrame : isFocused && styles.focused;

  // A text on file may be longer than what may be typed. Android would cut it at the first letter that is typed, and a
  // letter that has been deleted needs its room again.
  const [longest, setLongest] = useState(0);
  const maxLength = input.maxLength && Math.max(input.maxLength, longest);
  if (maxLength && input.value.length > maxLength) setLongest(input.value.length);

  const [offset] = useState(() => new Animated.Value(isRaised ? 0 : labelRise));
  useEffect(() => {
    if (!isRaised) return offset.setValue(labelRise);
    const slide = Animated.timing(offset, { toValue: 0, duration: 400, useNativeDriver: NATIVE_DRIVER });
    slide.start();
    return () => slide.stop();
  }, [isRaised, labelRise, offset]);

  return (
    <View testID={testIDs.container} style={[styles.field, style]}>
      <View style={[styles.frame, look.frame, border]}>
        {leading}
        <View style={[styles.content, look.row]}>
          {isRaised && (
            <Animated.Text
              testID={testIDs.label}
              {...raisedLabel}
              style={[
                look.label,
                styles.raised,
                isMarked && styles.wrong,
                { transform: [{ translateY: offset }] },
              ]}
            >
              {label}
            </Animated.Text>
          )}
          {isRaised && prefix ? <View style={styles.prefix}>{prefix}</View> : null}
          <TextInput
            autoCorrect={false}
            {...input}
            maxLength={maxLength}
            {...spokenField(input.accessibilityLabel ?? label, label, input.ref)}
            testID={testIDs.input}
            style={[styles.input, look.text, border, (isRaised || !look.isBoxed) && styles.underLabel]}
            placeholder={isRaised ? '' : label}
            placeholderTextColor={isMarked ? Colors.POLYCHROME_13 : look.placeholderColor}
            onFocus={(event) => {
              setFocused(true);
              input.onFocus?.(event);
            }}
            onBlur={(event) => {
              setFocused(false);
              input.onBlur?.(event);
            }}
          />
          {trailing}
        </View>
      </View>
      {children}
      <FieldError error={error} look={look} testIDs={testIDs} />
    </View>
  );
});

type PasswordProps = TextFieldProps & { look: FieldLook; toggleTestID: string; toggleLabel?: string };

/** A masked text input, with an eye that shows what has been typed. */
export function FormPasswordField({ toggleTestID, toggleLabel, ...field }: PasswordProps) {
  const [isMasked, setMasked] = useState(true);
  const toggleName = isMasked ? 'Show password' : 'Hide password';
  const eye = (
    <View {...keepsFocus} style={field.look.control}>
      <TouchableOpacity
        testID={toggleTestID}
        accessibilityRole="button"
        {...spoken(toggleLabel, toggleName)}
        style={styles.eyeButton}
        onPress={() => setMasked(!isMasked)}
      >
        <Image source={isMasked ? images.passshow : images.passhide} style={field.look.icon} />
      </TouchableOpacity>
    </View>
  );
  return <FormTextField autoCapitalize="none" {...field} secureTextEntry={isMasked} trailing={eye} />;
}

type PickerProps = FieldProps & {
  onPress: () => void;
  accessibilityLabel: string;
  testIDs: { container?: string; button: string; label?: string; value: string; chevron?: string } & ErrorIDs;
};

/** A field whose value is chosen from a list that the screen lays over the form. */
export const FormPickerField = memoField(function FormPickerField(props: PickerProps) {
  const { label, value, error, look = BOXED, style, testIDs, ...button } = props;
  const isMarked = look.isBoxed && !!error;
  return (
    <View testID={testIDs.container} style={[styles.field, style]}>
      <TouchableOpacity
        {...button}
        testID={testIDs.button}
        accessibilityRole="button"
        {...spoken(
          button.accessibilityLabel,
          button.accessibilityLabel === label ? value : `${label} ${value}`,
        )}
        style={[styles.frame, look.frame, !!error && styles.wrongFrame]}
      >
        <View style={[styles.content, styles.choice, look.row]}>
          {value !== '' && (
            <Text testID={testIDs.label} {...raisedLabel} style={[look.label, styles.raised]}>
              {label}
            </Text>
          )}
          <Text
            testID={testIDs.value}
            numberOfLines={1}
            style={[
              look.text,
              (value !== '' || !look.isBoxed) && styles.underLabel,
              !value && (isMarked ? styles.wrong : { color: look.placeholderColor }),
            ]}
          >
            {value || label}
          </Text>
          <View style={look.control}>
            <Image
              testID={testIDs.chevron}
              source={images.dropdown}
              tintColor={error ? Colors.POLYCHROME_13 : Colors.MONOCHROME_14}
              style={look.icon}
            />
          </View>
        </View>
      </TouchableOpacity>
      <FieldError error={error} look={look} testIDs={testIDs} />
    </View>
  );
});

const styles = StyleSheet.create({
  field: { marginBottom: 16 },
  frame: { flexDirection: 'row', alignItems: 'center' },
  focused: { borderColor: Colors.POLYCHROME_1 },
  wrongFrame: { borderColor: Colors.POLYCHROME_13 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  raised: { position: 'absolute', top: 7, left: 0, right: 0, pointerEvents: 'none' },
  prefix: { paddingTop: 18, marginRight: 6 },
  // The frame shows the focus.
  input: { minWidth: 0, minHeight: 54, padding: 0, outlineWidth: 0, outlineStyle: 'solid' },
  boxedText: { flex: 1, fontSize: 16, color: Colors.MONOCHROME_1 },
  underLabel: { paddingTop: 18 },
  eyeButton: { paddingTop: 26, paddingBottom: 8, paddingLeft: 12, alignItems: 'flex-end' },
  choice: { minHeight: 54 },
  wrong: { color: Colors.POLYCHROME_13 },
});

const BOXED: FieldLook = {
  isBoxed: true,
  frame: CheckinStyles.outerInputValue,
  row: CheckinStyles.viewWithIcon,
  label: CheckinStyles.textTitleInputValue,
  text: [styles.boxedText, CheckinStyles.borderTransparent],
  placeholderColor: Colors.MONOCHROME_14,
  error: CheckinStyles.textErrorInput,
  control: CheckinStyles.outerIconDropdown,
  icon: CheckinStyles.phoneNumberArrow,
};
