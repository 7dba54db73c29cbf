/*
 * Shares the host's two callbacks through a context, so hooks can report to it without passing
 * them along.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';

/** The type is one of `MobileKeyErrorTypes`. */
export type MobileKeyErrorReport = { type: string; error: unknown; stacktrace?: string };

export type MobileKeyEvents = {
  onError?: (report: MobileKeyErrorReport) => void;
  /** A door was unlocked. */
  onSuccess?: () => void;
};

const EventsContext = createContext<MobileKeyEvents>({});

export const useMobileKeyEvents = () => useContext(EventsContext);

export function MobileKeyEventsProvider({
  onError,
  onSuccess,
  children,
}: PropsWithChildren<MobileKeyEvents>) {
  // Depends on the callbacks themselves, so a new `events` object holding the same functions does
  // not disturb the readers.
  const value = useMemo(() => ({ onError, onSuccess }), [onError, onSuccess]);
  return <EventsContext value={value}>{children}</EventsContext>;
}
