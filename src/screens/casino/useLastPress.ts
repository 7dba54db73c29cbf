import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { createLatest } from '../../utils/latest';

/** For a press that has to wait: it counts until the next one, or until the guest leaves the screen. */
export function useLastPress() {
  const [start] = useState(createLatest);
  useFocusEffect(useCallback(() => () => void start(), [start]));
  return start;
}
