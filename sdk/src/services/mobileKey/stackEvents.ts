/*
 * Names the lock stack's events and turns a request to the stack, which is answered by events,
 * into a promise.
 */
import { type LockStackHandlers, onStackEvent } from '../../../../platform/lockStack/events';

export const SEOS_API_EVENT_NAME = Object.freeze({
  DID_STARTUP: 'EventSeosDidStartup',
  DID_FAIL_TO_STARTUP: 'EventSeosDidFailToStartup',
  LIST_MOBILE_KEYS: 'EventSeosListMobileKeys',
  SETUP_ENDPOINT: 'EventSeoSetupEndpoint',
  ERROR: 'EventSeosError',
  DID_TERMINATE_ENDPOINT: 'EventSeosDidTerminateEndpoint',
  LOG_EVENT: 'EventSeosLog',
} as const);

/** Listens, then asks the stack; the listeners go with the first outcome. A failure of `ask` is an outcome. */
export function awaitStack<Result = void>(
  handlersOf: (resolve: (result: Result) => void, reject: (failure?: unknown) => void) => LockStackHandlers,
  ask: () => unknown,
): Promise<Result> {
  let subscriptions: { remove: () => void }[] = [];
  return new Promise<Result>((resolve, reject) => {
    // Registered before `ask` runs, so an answer that comes at once is not missed.
    subscriptions = Object.entries(handlersOf(resolve, reject)).map(([name, handler]) =>
      onStackEvent(name as keyof LockStackHandlers, handler as (value: unknown) => void),
    );
    // Only a failure of `ask` matters here; its success leaves the promise waiting for a handler.
    // If `ask` throws directly, the promise constructor turns that into a rejection.
    Promise.resolve(ask()).catch(reject);
  }).finally(() => {
    for (const subscription of subscriptions) subscription.remove();
  });
}
