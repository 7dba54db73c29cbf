import type { RouteName } from '../app/routes/RouteParams';
import { navigationRef } from './navigation';

/** The steps before the payment, and the last one, which makes the key. Leaving that takes all of them off the stack. */
const GUARDED_STEPS: string[] = [
  'id_verification_screen',
  'profile_check_in',
  'payment_summary_screen',
  'room_assignment',
] satisfies RouteName[];

/** Route keys are never reused, so the guard ends once these screens leave the stack, for whatever reason. */
let guardedKeys: string[] = [];
const postponed = new Map<unknown, () => unknown>();

const openRoutes = () => navigationRef.current?.getRootState()?.routes ?? [];
export const isCheckinGuarded = () => openRoutes().some(({ key }) => guardedKeys.includes(key));

/** Call before charging the guest, taking the room or making its key: only the guest can close the check-in then. */
export function guardCheckin() {
  guardedKeys = openRoutes()
    .filter(({ name }) => GUARDED_STEPS.includes(name))
    .map(({ key }) => key);
}

/**
 * Call before removing screens from the stack. Returns true if that must wait: `retry` runs after the check-in. Of
 * several with the same `topic` only the last one does.
 */
export function postponeDuringCheckin(retry: () => unknown, topic: unknown = retry): boolean {
  if (!isCheckinGuarded()) return false;
  postponed.set(topic, retry);
  return true;
}

/** To be called whenever the navigation state has changed. */
export function resumeAfterCheckin() {
  if (!postponed.size || isCheckinGuarded()) return;
  const retries = [...postponed.values()];
  postponed.clear();
  for (const retry of retries) retry();
}
