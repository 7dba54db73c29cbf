/*
 * Works out the bill of a stay from its dates, the prices of its property and the payments
 * recorded for its reservation. Amounts stay whole cents until `money` writes them as text, 57370
 * as "573.70".
 */
import { type Booking, resort, type Stay } from './resort.ts';

const DAY = 86_400_000;

/** Prices of a night, in cents. */
const prices = { SVR: { room: 18900, resortFee: 4500 }, MCR: { room: 14900, resortFee: 3500 } };
const BREAKFAST = 3800;
const DEPOSIT = 10000;
const INCIDENTALS = 10000;

const taxOn = (cents: number) => Math.round(cents * 0.1338);
export const money = (cents: number) => (cents / 100).toFixed(2);

/** What a stay costs and what of it is paid, in cents. */
export function billOf({ siteCode, record }: Booking<Stay>) {
  const from = Date.parse(`${record.check_in_date}Z`);
  // Rounding evens out the hours of arrival and departure: from 15:00 to 11:00 two days later is
  // 1.83 days, so two nights.
  const nights = Math.round((Date.parse(`${record.check_out_date}Z`) - from) / DAY);
  const price = prices[siteCode];
  const dates = Array.from({ length: nights }, (_, night) =>
    new Date(from + night * DAY).toISOString().slice(0, 19),
  );
  const room = nights * price.room;
  const resortFees = nights * price.resortFee;
  const roomTaxes = taxOn(room);
  const resortFeeTax = taxOn(resortFees);
  const addOnTaxes = taxOn(BREAKFAST);
  // Each tax is rounded by itself, so the lines add up to the total. Two nights at SVR: 37800 +
  // 5058 + 9000 + 1204 + 3800 + 508 = 57370. Breakfast counts once per stay, and incidentals are
  // left out.
  const total = room + roomTaxes + resortFees + resortFeeTax + BREAKFAST + addOnTaxes;
  const paid = DEPOSIT + (resort.payments[record.reservation_id] ?? 0);
  return {
    dates,
    nightly: price,
    breakfast: BREAKFAST,
    incidentals: nights * INCIDENTALS,
    taxes: { roomTaxes, resortFeeTax, addOnTaxes },
    resortFees,
    total,
    paid,
    due: total - paid,
  };
}
