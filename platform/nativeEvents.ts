/** What the phone's own side tells the app, and in which form. */
export type NativeEvents = {
  inboxBadgeCount: number;
  /** JSON text {"welcomeMessage"}. */
  welcomeMessage: string;
  /** JSON text of the guest's recommendations. */
  recommendation: string;
  /** Number of a ticket order. */
  reopenMyTicket: string;
};

type Handler<Name extends keyof NativeEvents> = (value: NativeEvents[Name]) => void;
const handlers: { [Name in keyof NativeEvents]?: Set<Handler<Name>> } = {};

/** Gives back the end of the subscription. */
export function onNativeEvent<Name extends keyof NativeEvents>(name: Name, handler: Handler<Name>) {
  const known = handlers[name] as Set<Handler<Name>> | undefined;
  const set = known ?? new Set<Handler<Name>>();
  if (!known) Object.assign(handlers, { [name]: set });
  set.add(handler);
  return () => void set.delete(handler);
}

/** Platform modules tell their events here. */
export function emitNativeEvent<Name extends keyof NativeEvents>(name: Name, value: NativeEvents[Name]) {
  for (const handler of [...((handlers[name] as Set<Handler<Name>> | undefined) ?? [])]) handler(value);
}
