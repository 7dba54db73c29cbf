export const POLL_PERIOD = 60_000;

/** An amount as `slotCount` digits: padded with leading zeros, or cut at the front if it is too long. */
export const initialSlots = (amount: number, slotCount: number) =>
  [...String(Math.trunc(amount)).padStart(slotCount, '0').slice(-slotCount)].map(Number);

export const amountOf = (digits: number[]) => Number(digits.join(''));

/** The tick interval that closes the gap by the next poll, but at least `shortest`. */
export const getTidewellCounterInterval = (gap: number, shortest: number) =>
  Math.max(gap > 0 ? Math.floor(POLL_PERIOD / gap) : 0, shortest);

/** The characters of the display from left to right: "$07,123.45". */
export const signsOf = (digits: number[]) => [
  '$',
  ...digits.flatMap((digit, slot) => {
    const fromEnd = digits.length - slot;
    if (fromEnd === 3) return [String(digit), '.'];
    return [6, 9, 12].includes(fromEnd) ? [String(digit), ','] : [String(digit)];
  }),
];
