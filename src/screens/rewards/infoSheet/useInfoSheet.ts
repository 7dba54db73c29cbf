import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import type { RewardCreditItem } from '../summary/summary';

/** By then the sheet has slid away, and the phone is ready for another screen. */
const CLOSING_MS = 500;

/** Which tile's sheet is mounted, and whether it is open or closing. */
export function useInfoSheet() {
  const [sheet, setSheet] = useState<{ key: RewardCreditItem['key']; isOpen: boolean } | null>(null);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  // A link may bring up another screen, over which the sheet would stay.
  useFocusEffect(
    useCallback(
      () => () => {
        clearTimeout(closing.current);
        setSheet(null);
      },
      [],
    ),
  );

  const open = ({ key }: RewardCreditItem) => {
    clearTimeout(closing.current);
    setSheet({ key, isOpen: true });
  };

  const close = (goOn?: () => void) => {
    clearTimeout(closing.current);
    setSheet((shown) => shown && { ...shown, isOpen: false });
    closing.current = setTimeout(() => {
      setSheet(null);
      goOn?.();
    }, CLOSING_MS);
  };

  return { sheet, open, close };
}
