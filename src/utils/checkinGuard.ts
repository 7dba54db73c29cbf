import type { RouteName } from '../app/routes/RouteParams';
import { navigationRef } from './navigation';

/** The steps before the payment. They stay in the stack until the guest leaves the check-in's last screen. */
const FIRST_STEPS: string[] = [
  'id_verification_screen',
  'profile_check_in',
  'payment_summary_screen',
] satisfies RouteName[];

/** Route keys are never used twice, so the guard ends with these screens, however they go. */
let guardedKeys: string[] = [];
const postponed = new Set<() => unknown>();

const openRoutes = () => navigationRef.current?.getRootState()?.routes ?? [];
const isGuarded = () => openRoutes().some(({ key }) => guardedKeys.includes(key));

/** The open check-in is about to charge the guest or to take the room: from now on only the guest ends it. */
export function guardCheckin() {
  guardedKeys = openRoutes()
    .filter(({ name }) => FIRST_STEPS.includes(name))
    .map(({ key }) => key);
}

/** For whatever could take screens off the stack. True when it has to wait: `retry` is called after the check-in. */
export function postponeDuringCheckin(retry: () => unknown): boolean {
  if (!isGuarded()) return false;
  postponed.add(retry);
  return true;
}

/** To be called whenever the navigation state has changed. */
export function resumeAfterCheckin() {
  if (!postponed.size || isGuarded()) return;
  const retries = [...postponed];
  postponed.clear();
  for (const retry of retries) retry();
}
