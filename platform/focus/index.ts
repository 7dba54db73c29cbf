import { type ComponentRef, useEffect, useRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';
import type { Focus } from './types';

export const outOfReach: Focus['outOfReach'] = (isHidden) => ({
  // Otherwise the native view would come and go with these props, and its children be attached anew.
  collapsable: false,
  accessibilityElementsHidden: isHidden,
  importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
});

export const holdsFocus: Focus['holdsFocus'] = () => ({});

export const useFocusHold: Focus['useFocusHold'] = (isOpen) => {
  const first = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!isOpen) return;
    // React Native sends the event at once, but mounts a new view only at the end of the current task.
    const timer = setTimeout(() => {
      if (first.current) AccessibilityInfo.sendAccessibilityEvent(first.current, 'focus');
    });
    return () => clearTimeout(timer);
  }, [isOpen]);
  return first;
};
