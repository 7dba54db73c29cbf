import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { createLatest } from '../../utils/latest';

/** `createLatest` for async press handlers: a press stays current until the next one, or until the screen blurs. */
export function useLastPress() {
  const [start] = useState(createLatest);
  useFocusEffect(useCallback(() => () => void start(), [start]));
  return start;
}
