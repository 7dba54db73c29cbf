import { AppConstants } from '../../../app/constants/AppConstants';
import type { CompDollarExpiration } from '../../../app/records/rewards';
import { moment } from '../../../utils/moment';

const TEXTS = AppConstants.RIVOVIZIVIZ_EXPIRATION;
const DATE_FORM = 'MMMM D, YYYY';

/** A date that is not in the service's usual format is shown unchanged. */
export function expiryDateOf({ expiryRunDate }: CompDollarExpiration): string {
  const date = moment(expiryRunDate, ['MM/DD/YYYY', 'M/D/YYYY'], true);
  return date.isValid() ? date.format(DATE_FORM) : (expiryRunDate ?? '');
}

/** The line about the comp dollars that expire next. */
export function expiringLineOf(list: CompDollarExpiration[]): string {
  const known = list.filter(({ compDollarBalance }) => compDollarBalance);
  const next = known.find(({ compDollarBalance }) => compDollarBalance !== '$0.00') ?? known.at(0);
  return next ? `${next.compDollarBalance} ${TEXTS.EXPIRING_TEXT} ${expiryDateOf(next)}` : '';
}

// A replacer function, because "$1" in an amount would be a special pattern in a replacement string.
export const balanceLineOf = (value: string) => TEXTS.REMAINING_BALANCE.replace('{balance}', () => value);

export const referenceNoteOf = (text: string | undefined) =>
  (text || TEXTS.BALANCE_AS_OF_INFO).replace('**date**', moment().format(DATE_FORM));
