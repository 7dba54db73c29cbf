/*
 * Draws one reward benefit group as a table with a column for each tier. The last item titled
 * "Header" gives the table its title, and the items not titled that way become rows. The column
 * list drives both the heading and the rows, so widths, colours and order come from one place.
 * Each row formats its label and then hands one field per tier to a cell, which draws text, a dot
 * or nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { RewardBenefitGroup } from '../../../app/records/content';
import { Colors } from '../../../styles/Colors';
import { CommonStyles } from '../../../styles/CommonStyles';
import { CreditText } from '../CreditText';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';

type Fields = RewardBenefitGroup['Items'][number]['Fields'];

/**
 * The name does three jobs: it is the heading text, the key that looks up the tier's field in an
 * item, and the spoken label of a dot. The size is applied to the heading and to the cells below
 * it, which keeps them in line, so change a width here and not in the styles.
 */
const COLUMNS = [
  {
    name: AppConstants.CORAL_TIER,
    id: 'coral',
    color: '#b4001e',
    textColor: Colors.MONOCHROME_7,
    size: { width: 38 },
  },
  {
    name: AppConstants.PEARL_TIER,
    id: 'pearl',
    color: '#babcbe',
    textColor: Colors.MONOCHROME_1,
    size: { width: 51, marginHorizontal: 3 },
  },
  {
    name: AppConstants.ONYX_TIER,
    id: 'onyx',
    color: Colors.MONOCHROME_1,
    textColor: Colors.MONOCHROME_7,
    size: { width: 38 },
  },
] as const;

/** One group of benefits, with what each of the three open tiers gets. */
export function BenefitTable({ group: { Items } }: { group: RewardBenefitGroup }) {
  // The tier headings come from the column list, so the tier fields of a "Header" item are not
  // shown. If several items have that title, the last one names the table and none of them becomes
  // a row. Without one, the title stays empty.
  return (
    <View style={[shared.card, styles.table]}>
      <View testID="benefit_table_header" style={[shared.row, styles.header]}>
        <Text testID="benefit_table_title" accessibilityRole="header" style={[shared.subtitle, styles.label]}>
          {Items.findLast(({ Title }) => Title === 'Header')?.Fields.Label.Value}
        </Text>
        <View testID="benefit_table_coral_title_container" style={shared.row}>
          {COLUMNS.map(({ name, id, color, textColor, size }, place) => (
            <View
              key={id}
              testID={place ? `benefit_table_${id}_title_container` : undefined}
              style={[styles.heading, size, { backgroundColor: color }]}
            >
              <Text
                testID={`benefit_table_${id}_title`}
                allowFontScaling={false}
                style={[styles.headingText, { color: textColor }]}
              >
                {name}
              </Text>
            </View>
          ))}
        </View>
      </View>
      {Items.map(
        ({ Title, Fields }, position) =>
          // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and no row has a state.
          Title !== 'Header' && <Row key={position} position={position} fields={Fields} />,
      )}
    </View>
  );
}

/**
 * The position counts the "Header" item too: with the header at 0, the first row gets the test ID
 * benefit_table_row_1.
 */
const Row = ({ position, fields }: { position: number; fields: Fields }) => (
  <View testID={`benefit_table_row_${position}`} style={[shared.row, styles.row]}>
    <Text style={[shared.text, styles.label]}>{formatBenefitTitle(fields.Label.Value)}</Text>
    <View testID="benefit_table_mixed_columns_container" style={shared.row}>
      {COLUMNS.map(({ name, id, color, size }) => (
        <View key={id} testID={`benefit_table_mixed_${id}_column`} style={[styles.cell, size]}>
          <Cell field={fields[name]} tier={name} color={color} />
        </View>
      ))}
    </View>
  </View>
);

function Cell({ field, tier, color }: { field: Fields['Coral'] | undefined; tier: string; color: string }) {
  // A missing field and a false value both leave the cell empty. The view around it keeps the
  // column's width, so the other cells do not move.
  if (!field || field.Value === false) return null;
  // Any type other than "Text" ends as a dot in the tier's colour. The dot holds no text, so the
  // tier's name is its label for screen readers.
  return field.Type === 'Text' ? (
    <Text testID="benefit_table_column_element_text" maxFontSizeMultiplier={1.2} style={styles.cellText}>
      {field.Value}
    </Text>
  ) : (
    <View
      testID="benefit_table_column_element_dot"
      accessible
      accessibilityRole="image"
      accessibilityLabel={tier}
      style={[styles.dot, { backgroundColor: color }]}
    />
  );
}

/** Editors write a reward's name as its marker, or as one word: "FREECREDIT". */
function formatBenefitTitle(label: string | boolean) {
  // A field's value may be a boolean, which cannot be split, so such a label shows nothing.
  if (typeof label !== 'string') return null;
  // The brackets in the pattern make split keep the words it cuts at, which puts them at the odd
  // places: "SPA CREDIT, FREECREDIT" gives "SPA ", "CREDIT", ", FREE", "CREDIT" and "".
  const pieces = label.split(/(CREDIT|DOLLARS)/);
  return pieces.map((piece, index) => {
    // The word is emphasised when a letter stands right before it: after "SPA " it stays plain,
    // after "FREE" it is bold italic. Joining all the earlier pieces matters when two words touch,
    // because the piece between them is then empty and has no last letter to test.
    const isStrong = index % 2 === 1 && /[a-z]$/i.test(pieces.slice(0, index).join(''));
    // biome-ignore lint/suspicious/noArrayIndexKey: two pieces may be the same text.
    return <CreditText key={index} text={piece} style={isStrong && CommonStyles.italicTextBold} />;
  });
}

/**
 * The label takes the width that the columns leave. Header and row need the same side padding, or
 * the headings would no longer stand above their cells.
 */
const styles = StyleSheet.create({
  table: { marginBottom: 25 },
  header: { minHeight: 50, paddingHorizontal: 12 },
  row: {
    minHeight: 72,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.MONOCHROME_5,
  },
  label: { flex: 1, marginRight: 8 },
  heading: { height: 22, justifyContent: 'center', borderRadius: 2 },
  headingText: { fontSize: 11, textAlign: 'center' },
  cell: { alignItems: 'center' },
  cellText: { fontSize: 12, textAlign: 'center', color: Colors.MONOCHROME_2 },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
