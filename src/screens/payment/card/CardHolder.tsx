import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PaymentSummary } from '../../../app/records/payment';
import { useAppSelector } from '../../../app/store/hooks';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { fullNameOf } from '../../../utils/format';
import { InfoButton } from '../InfoButton';
import { InformationBox } from '../InformationBox';
import { hasNoBalance } from '../summaryRules';
import { showWhyNameIsFixed } from './cardDialogs';

const { PAYMENT_METHOD } = AppConstants;

type Props = { processor: 'freedompay' | 'shift4'; summary: PaymentSummary };

/** What stands above a card form: what the card is for, and whose it has to be. */
export function CardHolder({ processor, summary }: Props) {
  const profile = useAppSelector((state) => state.auth.userProfile);
  const note = useAppSelector(
    (state) => state.common.selectedSettingsAction?.paymentSummary?.noBalanceInformation,
  );
  return (
    <View testID={`${processor}_modal_btn_container`} style={styles.block}>
      <Text
        testID={`${processor}_modal_payment_method`}
        accessibilityRole="header"
        style={CheckinStyles.paymentTitle}
      >
        {PAYMENT_METHOD.TITLE}
      </Text>
      <Text testID={`${processor}_modal_credit_card_info`} style={CheckinStyles.paymentInformation}>
        {PAYMENT_METHOD.INFORMATION}
      </Text>
      {hasNoBalance(summary) && (
        <InformationBox
          text={note}
          screenName="payment_method"
          style={CheckinStyles.noBalancePaymentMethodWrapper}
        />
      )}
      <View style={styles.label}>
        <Text testID={`${processor}_modal_credit_card_name`} style={CheckinStyles.textTitleValue}>
          Name
        </Text>
        <InfoButton testID={`${processor}_modal_btn`} subject="the name" onPress={showWhyNameIsFixed} />
      </View>
      <Text testID={`${processor}_modal_username`} style={CheckinStyles.nameText}>
        {fullNameOf(profile)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 20, paddingVertical: 12 },
  label: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
});
