import { type MouseEvent, type PropsWithChildren, type TouchEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, View, type ViewStyle } from 'react-native';

const FARTHEST = 80;
const ENOUGH = 40;

/** Pull-to-refresh with a finger or the mouse. The scroll view passes itself as `children`. */
export function RefreshControl({
  refreshing,
  onRefresh,
  children,
  style,
}: PropsWithChildren<RefreshControlProps>) {
  const start = useRef<number | null>(null);
  const [pull, setPull] = useState(0);

  const begin = (target: EventTarget, last: Element, y: number) => {
    start.current = isAtTop(target as Element, last) ? y : null;
  };
  const move = (y: number) => {
    if (start.current !== null) setPull(Math.max(0, Math.min(FARTHEST, (y - start.current) / 2)));
  };
  const end = () => {
    if (pull >= ENOUGH && !refreshing) onRefresh?.();
    start.current = null;
    setPull(0);
  };
  const handlers = {
    onTouchStart: (event: TouchEvent) => begin(event.target, event.currentTarget, event.touches[0].clientY),
    onTouchMove: (event: TouchEvent) => move(event.touches[0].clientY),
    onTouchEnd: end,
    onMouseDown: (event: MouseEvent) => begin(event.target, event.currentTarget, event.clientY),
    onMouseMove: (event: MouseEvent) => move(event.clientY),
    onMouseUp: end,
    onMouseLeave: end,
  };

  return (
    <View style={[style, { userSelect: 'none' } as ViewStyle]} {...(handlers as object)}>
      {(refreshing || pull > 0) && (
        <View style={{ height: refreshing ? ENOUGH : pull, justifyContent: 'center' }}>
          <ActivityIndicator />
        </View>
      )}
      {children}
    </View>
  );
}

function isAtTop(node: Element | null, last: Element) {
  for (; node && node !== last; node = node.parentElement) if (node.scrollTop > 0) return false;
  return true;
}
