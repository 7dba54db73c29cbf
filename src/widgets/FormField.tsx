import { type ComponentRef, type ReactNode, type Ref, useEffect, useState } from 'react';
import {
  Animated,
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { keepsFocus } from '../../platform/keyboard';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';
import { spoken, spokenField } from '../../platform/spoken';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { memoField } from './memoField';

export type TextFieldHandle = ComponentRef<typeof TextInput>;

type ErrorIDs = { error?: string; errorContainer?: string };

type FieldProps = {
  label: string;
  value: string;
  /** Shown under the field, which then takes the error colour. */
  error?: string | false;
  /** For another frame than the box. */
  frameStyle?: StyleProp<ViewStyle>;
};

type TextFieldProps = FieldProps &
  Omit<TextInputProps, 'value' | 'placeholder' | 'style' | 'testID'> & {
    ref?: Ref<TextFieldHandle>;
    testIDs?: { container?: string; label?: string; input?: string } & ErrorIDs;
    /** Stands in the frame, left of label and text. */
    leading?: ReactNode;
    /** Stands in the frame, right of them. */
    trailing?: ReactNode;
    /** Stands before the text while the label is raised. */
    prefix?: ReactNode;
    /** Stands right under the frame. */
    children?: ReactNode;
    /** How far the label slides up. */
    labelRise?: number;
  };

const FieldError = ({ error, testIDs }: Pick<FieldProps, 'error'> & { testIDs: ErrorIDs }) =>
  error ? (
    <View testID={testIDs.errorContainer}>
      <Text testID={testIDs.error} accessibilityRole="alert" style={styles.error}>
        {error}
      </Text>
    </View>
  ) : null;

/** A text input whose label is its placeholder until it has the focus or a text. */
export const FormTextField = memoField(function FormTextField(props: TextFieldProps) {
  const {
    label,
    error,
    frameStyle,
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

  const [offset] = useState(() => new Animated.Value(isRaised ? 0 : labelRise));
  useEffect(() => {
    if (!isRaised) return offset.setValue(labelRise);
    const slide = Animated.timing(offset, { toValue: 0, duration: 400, useNativeDriver: NATIVE_DRIVER });
    slide.start();
    return () => slide.stop();
  }, [isRaised, labelRise, offset]);

  return (
    <View testID={testIDs.container} style={styles.field}>
      <View style={[styles.frame, frameStyle, isFocused && styles.focused, !!error && styles.wrongFrame]}>
        {leading}
        <View style={styles.content}>
          {isRaised && (
            <Animated.Text
              testID={testIDs.label}
              numberOfLines={1}
              style={[
                styles.label,
                styles.raised,
                !!error && styles.wrong,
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
            {...spokenField(input.accessibilityLabel ?? label, label, input.ref)}
            testID={testIDs.input}
            style={[styles.input, isRaised && styles.underLabel]}
            placeholder={isRaised ? '' : label}
            placeholderTextColor={error ? Colors.POLYCHROME_13 : Colors.MONOCHROME_14}
            onFocus={(event) => {
              setFocused(true);
              input.onFocus?.(event);
            }}
            onBlur={(event) => {
              setFocused(false);
              input.onBlur?.(event);
            }}
          />
        </View>
        {trailing}
      </View>
      {children}
      <FieldError error={error} testIDs={testIDs} />
    </View>
  );
});

type PasswordProps = TextFieldProps & { toggleTestID: string; toggleLabel?: string };

/** A masked text input, with an eye that shows what has been typed. */
export function FormPasswordField({ toggleTestID, toggleLabel, ...field }: PasswordProps) {
  const [isMasked, setMasked] = useState(true);
  const toggleName = isMasked ? 'Show password' : 'Hide password';
  const eye = (
    <View {...keepsFocus}>
      <TouchableOpacity
        testID={toggleTestID}
        accessibilityRole="button"
        {...spoken(toggleLabel, toggleName)}
        style={styles.eyeButton}
        onPress={() => setMasked(!isMasked)}
      >
        <Image source={isMasked ? images.passshow : images.passhide} style={styles.eye} />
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
  const { label, value, error, frameStyle, testIDs, ...button } = props;
  return (
    <View testID={testIDs.container} style={styles.field}>
      <TouchableOpacity
        {...button}
        testID={testIDs.button}
        accessibilityRole="button"
        {...spoken(
          button.accessibilityLabel,
          button.accessibilityLabel === label ? value : `${label} ${value}`,
        )}
        style={[styles.frame, frameStyle, !!error && styles.wrongFrame]}
      >
        <View style={styles.choice}>
          {value !== '' && (
            <Text testID={testIDs.label} style={styles.label}>
              {label}
            </Text>
          )}
          <Text
            testID={testIDs.value}
            numberOfLines={1}
            style={[styles.value, !value && (error ? styles.wrong : styles.missing)]}
          >
            {value || label}
          </Text>
        </View>
        <Image
          testID={testIDs.chevron}
          source={images.dropdown}
          tintColor={error ? Colors.POLYCHROME_13 : Colors.MONOCHROME_14}
          style={styles.chevron}
        />
      </TouchableOpacity>
      <FieldError error={error} testIDs={testIDs} />
    </View>
  );
});

const value = { fontSize: 16, color: Colors.MONOCHROME_1 };

const styles = StyleSheet.create({
  field: { marginBottom: 16 },
  frame: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.MONOCHROME_11,
  },
  focused: { borderColor: Colors.POLYCHROME_1 },
  wrongFrame: { borderColor: Colors.POLYCHROME_13 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 12, lineHeight: 16, color: Colors.MONOCHROME_14 },
  raised: { position: 'absolute', top: 7, left: 0, right: 0, pointerEvents: 'none' },
  prefix: { paddingTop: 18, marginRight: 6 },
  // The frame shows the focus.
  input: {
    ...value,
    flex: 1,
    minWidth: 0,
    minHeight: 54,
    padding: 0,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  underLabel: { paddingTop: 18 },
  eyeButton: { padding: 12, marginRight: -12 },
  eye: { width: 20, height: 20 },
  choice: { flex: 1, gap: 3 },
  value,
  missing: { color: Colors.MONOCHROME_14 },
  chevron: { width: 14, height: 8, marginLeft: 12 },
  wrong: { color: Colors.POLYCHROME_13 },
  error: { marginTop: 6, fontSize: 13, lineHeight: 18, color: Colors.POLYCHROME_13 },
});
