/*
 * Lays out the fields of the profile editor and keeps no state of its own. Names and email come
 * straight from `profile` and are fixed text; the other values are read from `control.form`, and
 * edits go back through `control`, which hands down a new form. The form carries only flags for
 * wrong fields, and the matching error texts are picked here. The address field also holds the
 * suggestion list, whose content depends on the focus that the field reports.
 */
import { memo } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { isIOS } from '../../../../platform/system';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { UserProfile } from '../../../app/records/account';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { Colors } from '../../../styles/Colors';
import { AddressSuggestionList } from '../../../widgets/AddressSuggestionList';
import { type FieldLook, FormPickerField, FormTextField } from '../../../widgets/FormField';
import { formatBirthDate, tidyName } from '../profileTexts';
import { isStateShown, type TextField } from './profileForm';
import type { ProfileFormControl } from './useProfileForm';

/**
 * `ERRORS` supplies the age hint at the end of the form too, which is shown whatever the flags
 * say.
 */
const { MY_ACCOUNT_FIELD: LABELS, MY_ACCOUNT_INLINE_ERROR: ERRORS } = AppConstants;

/**
 * Prefixes a test ID: `id('zip_input')` gives "my_acceditprofilescreen_zip_input". The ID made
 * from "error_label" is shared by several fields, so it does not identify one on its own.
 */
const id = (name: string) => `my_acceditprofilescreen_${name}`;

/**
 * The base of the two looks below, and `FixedField` takes its label and text styles from it, so a
 * change here reaches both editable and fixed fields. The label style is chosen once, when the
 * module loads.
 */
const FIELD: FieldLook = {
  frame: AuthAccountStyles.containerMyAccEditField,
  row: AuthAccountStyles.containerTextField,
  label: isIOS() ? AuthAccountStyles.textMyAccFieldTitle : AuthAccountStyles.textMyAccFieldTitleAndroid,
  text: AuthAccountStyles.textMyAccFieldValue,
  placeholderColor: Colors.MONOCHROME_14,
  error: AuthAccountStyles.inlineSignUpErrorMessage,
};
/**
 * The spread has to come first, or it would put the plain `text` back. In a style array the later
 * entry wins where both set the same property.
 */
const ADDRESS: FieldLook = { ...FIELD, text: [FIELD.text, AuthAccountStyles.textMyAccFieldAutoComplete] };
/**
 * Replaces the row and adds the styles for the button and its arrow; label, text, placeholder and
 * error stay those of `FIELD`.
 */
const PICKER: FieldLook = {
  ...FIELD,
  row: AuthAccountStyles.containerTextWithRightButton,
  control: AuthAccountStyles.myAccountDropDown,
  icon: AuthAccountStyles.phoneNumberArrow,
};

/**
 * Whether the birth date can be picked depends on `profile`, not on the form: a day just picked
 * leaves the picker in place, so the guest can still correct it, while a date on file is fixed
 * text. The state field disappears outside the United States, where `pickCountry` has set the
 * state to "NA", so the required field is not empty while hidden.
 */
export function ProfileFields({ profile, control }: { profile: UserProfile; control: ProfileFormControl }) {
  const { form } = control;
  const { errors } = form;

  // Props common to the text fields. It is spread first so that what follows can override it: the
  // street address replaces `look` and the whole `testIDs` object, which is not merged. `name`
  // affects test IDs only: `bind('state', 'stateprovince')` still reads and changes `state`, but
  // its input ends in "stateprovince_input".
  const bind = (field: TextField, name: string = field) => ({
    look: FIELD,
    value: form[field],
    // The input shows `form[field]`, so whatever `changeText` strips from the typed text vanishes
    // from the field as well.
    onChangeText: (text: string) => control.change(field, text),
    returnKeyType: 'done' as const,
    testIDs: {
      container: id(`${name}_container`),
      label: id(`${name}_text`),
      input: id(`${name}_input`),
      error: id('error_label'),
    },
  });

  // A flag that is false or not set passes no error text. The street address has two: flagged with
  // text in it, it shows `VALID_ADDRESS`; flagged while empty, `ADDRESS_EMPTY`.
  return (
    <>
      <View testID={id('name_container')} style={AuthAccountStyles.containerZipCity}>
        <View style={AuthAccountStyles.containerMyAccZipCityField}>
          <FixedField label={LABELS.FIRST_NAME} value={tidyName(profile.firstName)} name="firstname" />
        </View>
        <View style={AuthAccountStyles.containerMyAccZipCityField}>
          <FixedField label={LABELS.LAST_NAME} value={tidyName(profile.lastName)} name="lastname" />
        </View>
      </View>
      <FixedField label={LABELS.EMAIL} value={profile.primaryEmail} name="email" />
      <FormPickerField
        look={PICKER}
        label={LABELS.COUNTRY}
        value={form.country}
        error={errors.country && ERRORS.COUNTRY_EMPTY}
        onPress={() => control.openPicker('country')}
        accessibilityLabel={LABELS.COUNTRY}
        testIDs={{
          container: id('countrydrop_container'),
          button: id('countrydrop_select'),
          value: id('countrydrop_name'),
          chevron: id('countrydrop_image_container'),
          error: id('error_label'),
        }}
      />
      <FormTextField
        {...bind('address1')}
        look={ADDRESS}
        style={AuthAccountStyles.autocompleteContainer}
        label={LABELS.ADDRESS_1}
        error={errors.address1 && (form.address1 ? ERRORS.VALID_ADDRESS : ERRORS.ADDRESS_EMPTY)}
        maxLength={60}
        onFocus={() => control.setAddressFocused(true)}
        onBlur={() => control.setAddressFocused(false)}
        testIDs={{
          container: id('address_container'),
          label: id('address'),
          input: id('address_select'),
          errorContainer: id('error_container'),
          error: id('error_label'),
        }}
      >
        <AddressSuggestionList
          suggestions={control.suggestions}
          look={{ row: AuthAccountStyles.containerAddressSuggestion, pin: AuthAccountStyles.imageLocation }}
          typed={form.address1}
          onChoose={control.chooseSuggestion}
          testIDsOf={(position) => ({
            row: id(`address_btn_${position}`),
            content: id(`address_container_${position}`),
            name: id(`address_name_${position}`),
          })}
        />
      </FormTextField>
      <FormTextField {...bind('address2')} label={LABELS.ADDRESS_2} maxLength={35} />
      <View style={AuthAccountStyles.containerZipCity}>
        <View style={AuthAccountStyles.containerMyAccZipCityField}>
          <FormTextField
            {...bind('zip')}
            label={LABELS.ZIP}
            error={errors.zip && ERRORS.ZIP_EMPTY}
            maxLength={16}
            accessibilityLabel="zipEditProfile"
          />
        </View>
        <View style={AuthAccountStyles.containerMyAccZipCityField}>
          <FormTextField
            {...bind('city')}
            label={LABELS.CITY}
            error={errors.city && ERRORS.CITY_EMPTY}
            maxLength={30}
          />
        </View>
      </View>
      {isStateShown(form) && (
        <FormTextField
          {...bind('state', 'stateprovince')}
          label={LABELS.STATE}
          error={errors.state && ERRORS.STATE_EMPTY}
          maxLength={30}
        />
      )}
      <FormTextField
        {...bind('phone')}
        label={LABELS.PHONE_NUMBER}
        error={errors.phone && ERRORS.PHONE_NUMBER_EMPTY}
        keyboardType="phone-pad"
        accessibilityLabel="phoneEditProfile"
      />
      {profile.dateOfBirth ? (
        <FixedField
          label={LABELS.DOB}
          value={formatBirthDate(form.dateOfBirth)}
          name="dob"
          labelName="dob_text"
          style={AuthAccountStyles.containerMyAccFieldDob}
        />
      ) : (
        <FormPickerField
          look={PICKER}
          style={AuthAccountStyles.containerMyAccFieldDob}
          label={LABELS.DOB}
          value={formatBirthDate(form.dateOfBirth)}
          error={errors.dateOfBirth && ERRORS.DOB_EMPTY}
          onPress={() => control.openPicker('dateOfBirth')}
          accessibilityLabel={LABELS.DOB}
          testIDs={{
            container: id('dob_container'),
            label: id('dob_text'),
            button: id('dobfocus_btn'),
            value: id('dobfocus_input'),
            error: id('dob_error_text'),
          }}
        />
      )}
      <Text testID={id('dob_hint_text')} style={AuthAccountStyles.dobHint}>
        {ERRORS.DOB_AGE_NOTIFICATION}
      </Text>
    </>
  );
}

/**
 * `labelName` is needed only where the label's test ID does not follow the pattern of `name` plus
 * "_title", as with the birth date, whose label keeps "dob_text" in both its fixed and its picker
 * form.
 */
type FixedProps = { label: string; value?: string; name: string; labelName?: string; style?: ViewStyle };

/**
 * With `memo`, typing in another field does not render this one again as long as its props are
 * equal. Strings compare by content, so a freshly tidied name counts as unchanged; `style`
 * compares by reference. The constant may stand below `ProfileFields` because it is read only when
 * that component renders, after the module has loaded.
 */
const FixedField = memo(({ label, value, name, labelName = `${name}_title`, style }: FixedProps) => (
  <View testID={id(`${name}_container`)} style={[styles.fixed, style]}>
    <Text testID={id(labelName)} style={FIELD.label}>
      {label}
    </Text>
    <Text testID={id(name)} style={FIELD.text}>
      {value}
    </Text>
  </View>
));

/**
 * Placed first in the style array, so a `style` passed in, as for the birth date, overrides these
 * distances.
 */
const styles = StyleSheet.create({ fixed: { paddingTop: 7, marginBottom: 16 } });
