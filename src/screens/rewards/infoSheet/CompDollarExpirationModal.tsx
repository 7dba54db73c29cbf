/*
 * Lists upcoming comp dollar expirations in a sheet, below the credit balance. The entries come
 * from the store and the balance from the parent, so this component neither loads nor changes
 * data. Going back, closing and the button presses are all handed to the parent's callbacks.
 */
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { isFirstProperty } from '../../../utils/site';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { CompDollarButtons, type CompDollarPresses, ReferenceNote } from './CompDollarInfo';
import { balanceLineOf, expiryDateOf } from './expirations';
import { SheetBody, SheetHeader } from './Sheet';

/**
 * Prefixes the test ids here and in the shared buttons and note, which keeps them apart from the
 * same parts used under another prefix.
 */
const ID = 'rivoviziviz_expiration';

/**
 * The presses for the buttons are gathered by the rest parameter and passed on unchanged, so a
 * press added to CompDollarPresses needs no change here.
 */
type Props = CompDollarPresses & { creditBalance: string; onModalBack: () => void; onModalClose: () => void };

/** Which comp dollars end when, for as many months as they last at the property. */
export function CompDollarExpirationModal({ creditBalance, onModalBack, onModalClose, ...presses }: Props) {
  const list = useAppSelector((state) => state.wallet.compDollarExpirationList);
  // The first property shows up to 12 entries and the others up to 6: a list of 8 gives 8 rows or
  // 6. Rows keep the order of the store, since nothing is sorted here, and a missing list leaves
  // the heading without rows. The run date is the key of a row, so it has to be unique within the
  // list. The header and balance sit outside SheetBody, apart from the rows.
  return (
    <>
      <SheetHeader
        title={AppConstants.RIVOVIZIVIZ_EXPIRATION.RIVOVIZIVIZ}
        testIDs={{
          row: `${ID}_header_container`,
          title: `${ID}_title_text`,
          close: `${ID}_close_cta`,
          closeImage: `${ID}_close_image`,
        }}
        left={
          <TouchableOpacity
            testID={`${ID}_leftchevron_cta`}
            accessibilityRole="button"
            accessibilityLabel="Back"
            hitSlop={12}
            onPress={onModalBack}
          >
            <Image
              testID={`${ID}_leftchevron_image`}
              source={images.header_back_button}
              resizeMode="contain"
              style={styles.back}
            />
          </TouchableOpacity>
        }
        onClose={onModalClose}
      />
      <View style={styles.balance}>
        <Text testID={`${ID}_compdollarbalance_text`} style={shared.title}>
          {`${balanceLineOf(creditBalance)}*`}
        </Text>
        <View style={shared.divider} />
      </View>
      <SheetBody buttons={<CompDollarButtons idPrefix={ID} {...presses} />}>
        <Text testID={`${ID}_expiringsoon_title_text`} style={shared.subtitle}>
          Expiring Soon:
        </Text>
        {list?.slice(0, isFirstProperty() ? 12 : 6).map((entry, index) => (
          <View key={entry.expiryRunDate} style={shared.row}>
            <Text testID={`${ID}_expirationdate_${index}_text`} style={[shared.text, shared.rest]}>
              {expiryDateOf(entry)}
            </Text>
            <Text testID={`${ID}_expirationamount_${index}_text`} style={shared.text}>
              {entry.compDollarBalance}
            </Text>
          </View>
        ))}
        <ReferenceNote idPrefix={ID} />
      </SheetBody>
    </>
  );
}

const styles = StyleSheet.create({
  back: { width: 20, height: 20 },
  balance: { gap: 12, paddingHorizontal: 20, paddingBottom: 12 },
});
