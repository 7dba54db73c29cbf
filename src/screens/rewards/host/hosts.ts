import type { CasinoHost, HostDesk } from '../../../app/records/rewards';
import { transformRichText } from '../../../content/transformers/rewards';
import { cleanPhoneNumber } from '../../../utils/format';

/** A host who cannot be reached counts as none. */
export const isAssigned = (host?: CasinoHost): host is CasinoHost => Boolean(host?.hostPhone || host?.email);

/** Drops the country code and an extension. */
export function getFormatPhoneNumber(text: string) {
  const parts = /^1?(\d{3})(\d{3})(\d{4})/.exec(cleanPhoneNumber(text));
  return parts ? `(${parts[1]}) ${parts[2]}-${parts[3]}` : '';
}

export function getHoursText({ host_na_hours_message: hours }: HostDesk) {
  try {
    return hours ? transformRichText(hours) : '';
  } catch {
    return '';
  }
}
