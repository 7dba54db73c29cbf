/*
 * Loads the payment summary of a stay once, when the screen that uses the hook mounts, and returns
 * it as state. The request runs inside a task, and its answer is read from the store, not from the
 * dispatched action. The answer then goes one of three ways: into state, to `confirm` when it is
 * already paid, or to an error alert that ends in `leave`. One analytics event goes out before the
 * request and another after an answer has been handled.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { fetchPaymentSummary } from '../../../actions/payment';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PaymentSummary } from '../../../app/records/payment';
import type { CheckinStay } from '../../../app/records/reservation';
import { useAppDispatch } from '../../../app/store/hooks';
import { triggerAnalytics } from '../../../utils/analytics';
import { checkinDetails } from '../../../utils/checkinFlow';
import { getGeneralErrorMessage, onErrorModal } from '../../../utils/dialogs';
import { getSiteCode } from '../../../utils/site';
import { useTask } from '../../../utils/useTask';
import { caller, currentState, isPaid } from '../paymentSteps';
import { isSummaryUsable } from '../summaryRules';

type Exits = { leave: () => void; confirm: (summary: PaymentSummary) => void };

/**
 * Reads the summary once. Null until then, and for good after a failure, whose alert calls `leave`, or when the guest
 * turns out to have paid: then `confirm` is called.
 */
export function usePaymentSummary(stay: CheckinStay, { leave, confirm }: Exits) {
  const dispatch = useAppDispatch();
  const [summary, setSummary] = useState<PaymentSummary | null>(null);
  const { run } = useTask();

  const load = useEffectEvent(() =>
    run(async (isOpen) => {
      // Taken before the request, so an error alert uses the settings that were selected when
      // loading began.
      const { common } = currentState();
      const { playerId, token, logSuccess } = caller();
      const reservationId = stay.reservation_id;
      const event = {
        reservation_details: checkinDetails(stay),
        Source: 'Vozorerizo Digital Key Checkin',
      };
      triggerAnalytics(ANALYTICS_EVENT_NAME.PAYMENT_SUMMARY, event);

      await dispatch(fetchPaymentSummary({ playerId, reservationId }, token, logSuccess));
      // The state has to be read again here, because a snapshot from before the await would not
      // contain the answer.
      const answer = currentState().checkin.paymentSummary;
      if (!answer || !isOpen()) return;

      const siteCode = getSiteCode();
      if (isSummaryUsable(answer, siteCode)) {
        if (isPaid(answer, reservationId)) confirm(answer);
        else setSummary(answer);
      } else {
        const { title, message } = getGeneralErrorMessage(common.selectedSettingsAction);
        onErrorModal(title, message, leave);
      }
      // Only the first property reports a balance. "0.00" is a non-empty string and is sent, while
      // a missing balance leaves the event as it was.
      const balance = siteCode === AppConstants.PROPERTY.SVR.SiteCode && answer.balanceDueNow;
      triggerAnalytics(
        ANALYTICS_EVENT_NAME.PAYMENT_SUMMARY,
        balance ? { ...event, 'Balance due now': balance } : event,
      );
    }),
  );
  // The effect event sees the latest props, so the empty list is enough and a new `leave` or
  // `confirm` does not load again.
  useEffect(() => void load(), []);
  return summary;
}
