import { subscribe } from '../../../../platform/realTime';
import { LOG } from '../../api/logger';
import { AccessManagementAPI } from '../AccessManagementAPI';
import { invalidationChannel, PusherEvent } from './realTimeNames';

/** How long the real-time service is waited for, first for the subscription and then for its events. */
const REAL_TIME_LIMIT = 3000;

/** A wait that ends on `wake` or at the time limit. It rejects once the signal is aborted. */
function wakeableWait(signal: AbortSignal) {
  let endWait = () => {};
  const wake = () => endWait();
  signal.addEventListener('abort', wake);

  async function waitUnless(isReady: boolean) {
    if (!isReady && !signal.aborted) {
      let timer: ReturnType<typeof setTimeout> | undefined;
      await new Promise<void>((resolve) => {
        endWait = resolve;
        timer = setTimeout(resolve, REAL_TIME_LIMIT);
      });
      clearTimeout(timer);
    }
    if (signal.aborted) throw new Error('The revocation was not confirmed.');
  }
  return { waitUnless, wake };
}

/**
 * Asks the backend to invalidate the credentials. Real-time events confirm it; until they arrive, `readActiveIds` is
 * polled every few seconds. There is no time limit: the signal ends the wait.
 */
export async function invalidateCredentials(
  accessGrantId: string,
  ids: string[],
  readActiveIds: () => Promise<string[]>,
  signal: AbortSignal,
) {
  const { waitUnless, wake } = wakeableWait(signal);
  let isSubscribed = false;
  let missingEvents = ids.length;
  let refusal: unknown;

  const leave = subscribe(invalidationChannel(accessGrantId), PusherEvent.CREDENTIAL_INVALIDATED, {
    onSubscribed() {
      isSubscribed = true;
      wake();
    },
    onEvent() {
      LOG.debug('Pusher event received: CREDENTIAL_INVALIDATED');
      if (--missingEvents <= 0) wake();
    },
  });
  try {
    // An event may come at once, and is lost unless the subscription is already active.
    await waitUnless(isSubscribed);
    missingEvents = ids.length;
    Promise.allSettled(ids.map(AccessManagementAPI.cancelCredential)).then((answers) => {
      refusal = answers.find((answer) => answer.status === 'rejected')?.reason;
      if (refusal || !isSubscribed) wake();
    });

    for (;;) {
      await waitUnless(missingEvents <= 0 || Boolean(refusal));
      if (missingEvents <= 0 && !refusal) return;
      // A request may have worked although its answer was lost.
      const failure = refusal;
      const active = await readActiveIds().catch(() => ids);
      if (!ids.some((id) => active.includes(id))) return;
      if (failure) throw failure;
    }
  } finally {
    leave();
  }
}
