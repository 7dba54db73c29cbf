import type { PointBalance } from '../app/records/rewards';
import { isFirstProperty } from './site';

/** The rewards service sends an amount as a number or a string. Undefined if it is not numeric. */
export function amountOf(value: number | string | null | undefined): number | undefined {
  const amount = value === '' ? Number.NaN : Number(value ?? Number.NaN);
  return Number.isFinite(amount) ? amount : undefined;
}

/** The free credit by where it is valid. `usable` is what can be spent at the current property. */
export function freeCreditOf(amounts: PointBalance['pointBalance']) {
  const both = amountOf(amounts?.globalPoints);
  const [first, second] = [amountOf(amounts?.velmoraPoints), amountOf(amounts?.castamerPoints)];
  const [own, other] = isFirstProperty() ? [first, second] : [second, first];
  const usable = both === undefined && own === undefined ? undefined : (both ?? 0) + (own ?? 0);
  return { both, own, other, usable };
}
