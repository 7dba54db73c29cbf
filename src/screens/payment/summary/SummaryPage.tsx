/*
 * Lays out the summary page: title, reservation total, rows of amounts, terms and payment buttons.
 * It owns the state that ties these together, namely whether the total is open, whether the terms
 * are accepted and whether a button was pressed too early. A press reaches `onPay` only with the
 * terms accepted; otherwise it brings up the reminders, whose link scrolls to the terms. Measured
 * heights decide whether the buttons stay fixed below the scroll area or move to the end of its
 * content.
 */
import { useRef, useState } from 'react';
import { LayoutAnimation, ScrollView, type ScrollViewInstance, StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import type { PaymentSummary } from '../../../app/records/payment';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { InformationBox } from '../InformationBox';
import { hasNoBalance, summaryRows } from '../summaryRules';
import { AmountRow } from './AmountRow';
import { PaymentButtons, type PaymentMethod } from './PaymentButtons';
import { ReservationTotal } from './ReservationTotal';
import { TermsBlock } from './TermsBlock';
import { TermsErrorBox } from './TermsErrorBox';

const { PAYMENT_SUMMARY } = AppConstants;

/**
 * Only `update` is given, so views that change place or size are animated, while those that appear
 * or vanish are not.
 */
const OPENING = { duration: 30, update: { type: 'spring', springDamping: 1 } } as const;

type Props = {
  summary: PaymentSummary;
  onOpenTerms: () => void;
  /** Only with the terms accepted. */
  onPay: (method: PaymentMethod) => void;
};

export function SummaryPage({ summary, onOpenTerms, onPay }: Props) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const [isShowReservDetail, setIsShowReservDetail] = useState(false);
  const [isTermsAccepted, setIsTermsAccepted] = useState(false);
  const [hasPaymentButtonBeenClicked, setHasPaymentButtonBeenClicked] = useState(false);
  // Derived and not stored, so accepting the terms clears the error box and the reminder in the
  // same render.
  const isMissed = hasPaymentButtonBeenClicked && !isTermsAccepted;

  // Each is measured once: moving the buttons changes the others, which would move them back.
  const [heights, setHeights] = useState({ page: 0, buttons: 0, content: 0 });
  // The first height other than 0 wins. Later calls return the same object, which React treats as
  // no change, so repeated layout events cause no loop of renders.
  const keepHeight = (name: keyof typeof heights, height: number) =>
    setHeights((known) => (known[name] ? known : { ...known, [name]: height }));
  // A closed total keeps the buttons pinned. Once open, with a page of 700 and buttons of 120,
  // content up to 580 leaves them pinned, while content of 650 moves them into the scroll area.
  // Until the open content has been measured its height counts as 0, so the buttons start out
  // pinned.
  const areButtonsPinned = !isShowReservDetail || heights.content <= heights.page - heights.buttons;

  const scroll = useRef<ScrollViewInstance>(null);
  const termsOffset = useRef<number>(null);
  function scrollToCheckBoxSection() {
    // The offset is compared with null because 0 is a valid position. It can be used as a scroll
    // target directly, since the terms block is a direct child of the scroll content.
    if (scroll.current && termsOffset.current !== null) scroll.current.scrollTo({ y: termsOffset.current });
    else sendNewRelicLog({ message: 'Error: Refs not defined' }, 'scrollToCheckBoxSection');
  }

  function continueToPayment(method: PaymentMethod) {
    // The press is recorded in both cases, but it shows reminders only while the terms are not
    // accepted.
    if (isTermsAccepted) onPay(method);
    setHasPaymentButtonBeenClicked(true);
  }

  // Built once and placed in one of two spots below, so both share the same handlers and the same
  // measurement.
  const buttons = (
    <PaymentButtons
      isTermsAccepted={isTermsAccepted}
      onPress={continueToPayment}
      onLayout={({ nativeEvent }) => keepHeight('buttons', nativeEvent.layout.height)}
    />
  );

  return (
    <View
      testID="payment_summary_show"
      style={styles.page}
      onLayout={({ nativeEvent }) => keepHeight('page', nativeEvent.layout.height)}
    >
      <ScrollView
        ref={scroll}
        testID="payment_summary_scroll"
        style={CheckinStyles.scrollWiewBg}
        onContentSizeChange={(_width, height) => isShowReservDetail && keepHeight('content', height)}
      >
        <View style={CheckinStyles.titleDetailContainer}>
          <Text
            testID="payment_summary_title"
            accessibilityRole="header"
            style={CheckinStyles.titlePaymentText}
          >
            {PAYMENT_SUMMARY.TITLE}
          </Text>
          {isMissed && (
            <TermsErrorBox
              imageSrc={images.error}
              termsAcceptanceText={settings?.errorAlertBox?.termsAcceptanceText}
              ctaName={settings?.errorAlertBox?.ctaName}
              scrollToCheckBoxSection={scrollToCheckBoxSection}
            />
          )}
          <Text testID="payment_summary_detail" style={CheckinStyles.bodyPaymentText}>
            {PAYMENT_SUMMARY.BODY_DETAIL}
          </Text>
        </View>
        <ReservationTotal
          summary={summary}
          isOpen={isShowReservDetail}
          onToggle={() => {
            // Must come before the state change, because it applies to the next layout only.
            LayoutAnimation.configureNext(OPENING);
            setIsShowReservDetail(!isShowReservDetail);
          }}
        />
        <View style={CheckinStyles.tablePaymentContainer}>
          {summaryRows(summary).map(({ title, text, amount, tooltipKey, isTotal, testID }, i, rows) => (
            <View
              key={title}
              testID={testID}
              style={
                i < rows.length - 1
                  ? CheckinStyles.detailPayment1And2
                  : CheckinStyles.detailPayment1And2WithoutBorder
              }
            >
              <AmountRow
                title={title}
                text={text}
                textStyle={isTotal && styles.totalText}
                tooltip={tooltipKey ? { title, key: tooltipKey, amount } : undefined}
              />
            </View>
          ))}
        </View>
        <TermsBlock
          isAccepted={isTermsAccepted}
          isMissed={isMissed}
          onToggle={() => {
            setIsTermsAccepted(!isTermsAccepted);
            // Forgetting the earlier press keeps the reminders away when the guest unticks the box
            // again; they return with the next press on a payment button.
            setHasPaymentButtonBeenClicked(false);
          }}
          onOpenTerms={onOpenTerms}
          onLayout={({ nativeEvent }) => {
            // Unlike the heights, this is renewed with each layout, because opening the total
            // pushes the terms further down. A ref is enough, as nothing drawn depends on it.
            termsOffset.current = nativeEvent.layout.y;
          }}
        />
        <View style={styles.end}>
          {hasNoBalance(summary) && (
            <InformationBox
              text={settings?.paymentSummary?.noBalanceInformation}
              screenName="payment_summary"
              style={CheckinStyles.noBalancePaymentSummaryWrapper}
            />
          )}
        </View>
        {!areButtonsPinned && buttons}
      </ScrollView>
      {areButtonsPinned && buttons}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  totalText: { fontSize: 16, lineHeight: 26, fontWeight: '700' },
  end: { paddingBottom: 16 },
});
