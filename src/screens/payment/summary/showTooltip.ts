/*
 * Opens the slide-up panel that explains a charge, and reports the tap. The key selects one of
 * three entries, which links the wording to its analytics event. Wording from the settings comes
 * first, with the texts here as a fallback. If the key is unknown or a text is empty, nothing is
 * shown or reported.
 */
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { setSlideUpState } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { triggerAnalytics } from '../../../utils/analytics';

/**
 * The names of these entries are also the ones looked up in the settings, so both must change
 * together.
 */
const dataModalTooltip = {
  resortFeeTooltip: {
    title: 'Resort Fees',
    description:
      'A daily resort fee plus tax will be added to your room account for each complimentary (if applicable) and purchased room night, which entitles you to receive in-room Wi-Fi for four devices; access for up to two persons to our fitness center; access to our resort pools and sundecks; a dedicated concierge offering special dining access, spa reservations and golf tee times; a digital newsstand of magazines and newspapers; unlimited local, domestic long-distance (including HI and AK) and toll-free calls; Alexa in-room entertainment services and room controls; and a 24-hour elevator lobby security team for enhanced guest safety. Some amenities, such as the fitness center and pool, are subject to availability and guest demand.',
    button: 'CLOSE',
  },
  incidentalDeposit: {
    title: 'Incidental Deposit',
    description:
      'Solmere requires an incidental deposit upon arrival to cover your personal charges, including incidentals you purchase while on property. Your incidental deposit of {{depositAmount}} per day will be used to pay these charges upon check out, with any funds not spent refunded to you. this amount is standard amount and does not reflect any previously negotiated amounts.',
    button: 'CLOSE',
  },
  otherCharges: {
    title: 'Other Charges',
    description: 'May includes: Early Check In, Late Check out, Room Upgrades and Tickets.',
    button: 'CLOSE',
  },
};

const TOOLTIPS = [
  { key: 'RESORT_FEES', name: 'resortFeeTooltip', event: ANALYTICS_EVENT_NAME.RESORT_FEES_TOOLTIP_CLICKED },
  {
    key: 'INCIDENTAL_DEPOSIT',
    name: 'incidentalDeposit',
    event: ANALYTICS_EVENT_NAME.INCIDENTAL_DEPOSIT_TOOLTIP_CLICKED,
  },
  { key: 'OTHER_CHARGES', name: 'otherCharges', event: ANALYTICS_EVENT_NAME.OTHER_CHARGES_TOOLTIP_CLICKED },
] as const;

/** Explains a row of the summary. The amount is that of the whole stay; the text names a day's share. */
export function showTooltip(key: string | undefined, amount: string | undefined) {
  const tooltip = TOOLTIPS.find((one) => one.key === key);
  if (!tooltip) return;
  const { dispatch, getState } = getStore();
  const { checkin, common } = getState();
  // The fallback works per entry, not per field: a settings entry without a button text is not
  // completed from the defaults, and the check below ends the call.
  const { title, description, button } =
    common.selectedSettingsAction?.checkIn?.checkinModal?.[tooltip.name] ?? dataModalTooltip[tooltip.name];
  if (!title || !description || !button) return;

  const { currency, totalStayDays } = checkin.paymentSummary ?? {};
  const perDay = Number(amount) / Number(totalStayDays);
  // An amount of '150' over 3 days gives '$50.00' when no currency is set. A missing amount gives
  // NaN and zero days give Infinity or NaN; all of these end up as '$0'.
  const deposit = (currency || '$') + (Number.isFinite(perDay) ? perDay.toFixed(2) : '0');
  // A function is passed because `replace` would expand sequences such as `$&` or `$$` in a plain
  // replacement string. Only the first placeholder is filled, and a text without one stays as it
  // is.
  const textBody = description.replace('{{depositAmount}}', () => deposit);
  triggerAnalytics(tooltip.event);
  dispatch(setSlideUpState({ isShow: true, textHeader: title, textBody, buttonDone: button }));
}
