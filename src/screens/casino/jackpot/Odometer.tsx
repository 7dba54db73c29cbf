/*
 * Shows an amount as a row of digit slots and raises it one cent at a time until it reaches the
 * jackpot. The digits shown live in the store, so they outlast this component. One effect sets the
 * starting amount or resets it after a win, and a second runs the timer while the screen has
 * focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { updateTidewellCounter } from '../../../actions/casino';
import type { PropertySettings } from '../../../app/records/settings';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { Colors } from '../../../styles/Colors';
import { amountOf, getTidewellCounterInterval, initialSlots, signsOf } from './digits';

type Props = {
  slotCount: number;
  progressive: PropertySettings['progressive'];
  styles?: { container?: ViewStyle; slotText?: TextStyle };
};

const SHORTEST_TICK = 25;

/**
 * Reads the store directly, so a timer callback sees the current amount and not the one from the
 * render that created it.
 */
const shownAmount = () => amountOf(getStore().getState().casino.tidewellCounter);

/** Counts up cent by cent to the latest jackpot amount from the service. */
export function Odometer({ slotCount, progressive, styles: given }: Props) {
  const dispatch = useAppDispatch();
  const digits = useAppSelector((state) => state.casino.tidewellCounter);
  const jackpot = useAppSelector((state) => state.casino.tidewellServiceCounter);
  // Converted to cents: '5000' becomes 500000. A missing setting gives NaN, which falls back to 0.
  const floor = Number(progressive?.minOdometer) * 100 || 0;
  const headStart = Number(progressive?.subsOdometer) || 0;
  const shortestTick = Number(progressive?.minInterval) || SHORTEST_TICK;
  const isEmpty = digits.length === 0;
  const isBehind = !isEmpty && amountOf(digits) < (jackpot ?? 0);

  const show = useCallback(
    (amount: number) => dispatch(updateTidewellCounter(initialSlots(amount, slotCount))),
    [dispatch, slotCount],
  );

  const previous = useRef(jackpot ?? 0);
  // With a jackpot of 100000, a head start of 500 and a floor of 50000, an empty counter starts at
  // 99500.
  useEffect(() => {
    const amount = jackpot ?? 0;
    // The jackpot was won and starts again. That may have happened before this counter mounted.
    if (amount < previous.current || (jackpot !== null && jackpot < shownAmount())) show(floor);
    else if (isEmpty) show(Math.max(amount - headStart, floor));
    previous.current = amount;
  }, [jackpot, isEmpty, floor, headStart, show]);

  useFocusEffect(
    useCallback(() => {
      if (!isBehind || jackpot === null) return;
      // Checked again on each tick, so the count stops exactly at the jackpot even before the
      // timer is cleared.
      const tick = () => shownAmount() < jackpot && show(shownAmount() + 1);
      // The pace is worked out from the gap when the timer starts. It is recalculated when the
      // jackpot changes or the screen regains focus, not on each tick.
      const timer = setInterval(tick, getTidewellCounterInterval(jackpot - shownAmount(), shortestTick));
      return () => clearInterval(timer);
    }, [isBehind, jackpot, shortestTick, show]),
  );

  // Never show more than the jackpot. While the jackpot is unknown, its floor is safe to show.
  if (isEmpty || (jackpot !== null && amountOf(digits) > jackpot)) return null;
  // The signs include separators, which get narrower slots; joined together they form the label
  // for screen readers.
  const signs = signsOf(digits);
  return (
    <View testID="odometer" accessible accessibilityLabel={signs.join('')} style={styles.row}>
      {signs.map((sign, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a slot is its place.
        <View key={place} style={[styles.slot, given?.container, ',.'.includes(sign) && styles.separator]}>
          <Text allowFontScaling={false} style={[styles.text, given?.slotText]}>
            {sign}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  slot: { width: 40 },
  separator: { width: 10 },
  text: { fontSize: 45, fontWeight: 'bold', color: Colors.MONOCHROME_1 },
});
