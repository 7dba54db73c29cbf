/*
 * Shows marketing preferences by property and way of contact, and hands the edited list to the
 * caller when the update button is pressed. The section works on its own copy of the saved
 * records: switches and checkboxes replace records in that copy, and the groups are worked out
 * from it again on each render. The button is enabled only while the copy differs from the saved
 * list and no save is running.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { MarketingPreference } from '../../../app/records/account';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { SectionButton } from '../SectionButton';
import { CheckboxWidget, SwitchWidget } from './preferenceControls';

/**
 * Records with another site code get no control here, but stay in the list and are sent along with
 * the rest.
 */
const PROPERTIES = [
  { siteCode: AppConstants.PROPERTY.SVR.SiteCode, title: AppConstants.SOLMERE_MARIVEL_VELMORA },
  { siteCode: AppConstants.PROPERTY.MCR.SiteCode, title: AppConstants.MARIVEL_CASTAMER },
];

const WAYS_OF_CONTACT = [
  { category: 'EMAIL', label: 'Send Email' },
  { category: 'ADDRESS', label: 'Send Mail' },
  { category: 'PHONE', label: 'Call Me' },
];

type Props = {
  /** As last saved. */
  data: MarketingPreference[];
  /** Paragraphs are separated by a literal backslash and "n". */
  headerText?: string;
  /**
   * Has to resolve after a failed save too, since a rejection would skip the step that ends the
   * saving state. The boolean is not read here; a successful save shows through a new `data`.
   */
  updateButtonHandler: (list: MarketingPreference[]) => Promise<boolean>;
};

/** How the guest wants to hear from each property. Unsaved changes are lost when the section unmounts. */
export function CommunicationPreferencesSection({ data, headerText, updateButtonHandler }: Props) {
  // `data` only gives the first value. A later `data` leaves the edited list alone and becomes
  // what it is compared with.
  const [list, setList] = useState(data);
  const [isSaving, setIsSaving] = useState(false);
  // Compares by position, so `data` must keep its order after a save. Only the values count: a
  // preference switched from false to true and back is no change.
  const havePreferencesChanged = list.some((one, position) => one.PrefValue !== data[position]?.PrefValue);

  // Finds records by object identity, so they must come from the current list. A changed record is
  // replaced by a copy, and the next render hands the new objects to the controls.
  const updateValue = (records: MarketingPreference[], PrefValue: boolean) =>
    setList((now) => now.map((one) => (records.includes(one) ? { ...one, PrefValue } : one)));

  async function save() {
    setIsSaving(true);
    await updateButtonHandler(list);
    setIsSaving(false);
  }

  // `position` is set before empty blocks are dropped, so the second property keeps 1 in its test
  // ids even when it is the only one shown. Ways of contact without records go first, then
  // properties left without any.
  const blocks = PROPERTIES.map(({ siteCode, title }, position) => ({
    title,
    position,
    groups: WAYS_OF_CONTACT.map(({ category, label }) => ({
      label,
      records: list.filter((one) => one.SiteCode === siteCode && one.Category === category),
    })).filter(({ records }) => records.length),
  })).filter(({ groups }) => groups.length);
  // Also the case when there are records, but none for these properties and ways of contact.
  if (!blocks.length) return null;

  return (
    <View testID="communication_pref_updateacc_container" style={AuthAccountStyles.interestsContainer}>
      {(headerText ? headerText.split('\\n') : []).map((paragraph, position) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: a paragraph has no state.
          key={position}
          testID={`communication_pref_header_text_${position}`}
          style={AuthAccountStyles.commPrefsHeaderText}
        >
          {paragraph}
        </Text>
      ))}
      {blocks.map(({ title, position, groups }) => (
        <View
          key={title}
          testID={`communication_pref_input_${position}`}
          style={[AuthAccountStyles.horizontalRule, styles.block]}
        >
          <Text
            testID={`communication_pref_input_title${position}`}
            accessibilityRole="header"
            style={AuthAccountStyles.switchSectionTitle}
          >
            {title}
          </Text>
          {groups.map((group) => (
            <WayOfContact key={group.label} {...group} onChange={updateValue} />
          ))}
        </View>
      ))}
      <SectionButton
        title={AppConstants.MY_ACCOUNT_BUTTON.UPDATE}
        disabled={!havePreferencesChanged || isSaving}
        onPress={save}
        testID="communication_pref_updateacc_btn"
        titleTestID="communication_pref_updateacc_text"
      />
    </View>
  );
}

type GroupProps = {
  label: string;
  records: MarketingPreference[];
  onChange: (records: MarketingPreference[], value: boolean) => void;
};

/** One switch for all of `records`. If there are several, each gets a checkbox while the switch is on. */
function WayOfContact({ label, records, onChange }: GroupProps) {
  // Separate state, not worked out from the records later on. With the values false and true the
  // switch starts on, and it stays on when the second is unticked as well, so the checkboxes do
  // not vanish under the guest's finger.
  const [isOn, setIsOn] = useState(records.some(({ PrefValue }) => PrefValue));
  // Writes the same value to the whole group, so switching off and on again selects all its
  // records, not the earlier choice.
  const toggle = (value: boolean) => {
    setIsOn(value);
    onChange(records, value);
  };
  return (
    <>
      <SwitchWidget text={label} isOn={isOn} toggleChangeHandler={toggle} />
      {isOn &&
        records.length > 1 &&
        records.map((record, position) => (
          <CheckboxWidget
            key={record.Preftypeid}
            text={record.PrefName}
            isChecked={record.PrefValue}
            onPressHandler={(checked) => onChange([record], checked)}
            testID={`communication_pref_category_${position}`}
          />
        ))}
    </>
  );
}

const styles = StyleSheet.create({ block: { paddingBottom: 8 } });
