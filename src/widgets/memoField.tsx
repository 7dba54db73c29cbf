import { type FunctionComponent, memo, useLayoutEffect, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';

type Handler = (...args: unknown[]) => unknown;
type Props = Record<string, unknown>;

const isSame = ({ testIDs, ...before }: Props, { testIDs: nextIDs, ...next }: Props) =>
  shallowEqual(before, next) && shallowEqual(testIDs, nextIDs);

/**
 * A form re-renders on every keystroke and passes each field new handlers and test ids. A field wrapped in this
 * re-renders only when it would look different, but still calls the latest handlers.
 */
export function memoField<FieldProps extends object>(Field: FunctionComponent<FieldProps>) {
  const Kept = memo(Field as FunctionComponent<Props>, isSame);
  return (props: FieldProps) => <Kept {...useLastingHandlers(props as Props)} />;
}

function useLastingHandlers(props: Props): Props {
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });
  const [handlers] = useState<Record<string, Handler>>({});
  const lasting = { ...props };
  for (const [name, value] of Object.entries(props)) {
    if (!/^on[A-Z]/.test(name) || !value) continue;
    handlers[name] ??= (...args) => (newest.current[name] as Handler | undefined)?.(...args);
    lasting[name] = handlers[name];
  }
  return lasting;
}
