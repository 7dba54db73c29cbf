import { moment } from '../../utils/moment';

/** The gate reads one byte per character: a wider character loses its accent or becomes "?". */
const inOneByte = (text: string) =>
  text.normalize('NFC').replace(/[\u0100-\u{10FFFF}]/gu, (character) => {
    const [letter] = character.normalize('NFD');
    return letter <= '\u00FF' ? letter : '?';
  });

/** The QR content of a parking pass, stamped with the current time. */
export function encodeQrData(reservationId?: string | null, lastName?: string | null) {
  const madeAt = moment.utc().format('YYYY-MM-DD[T]HHmmss');
  return `SVRSP|TT:B|${btoa(inOneByte(`GN:${reservationId ?? ''}|LN:${lastName ?? ''}|DT:${madeAt}`))}`;
}
