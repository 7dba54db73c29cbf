/*
 * Runs an unlock attempt from start to end and decides what the screen shows afterwards. The
 * count-down button calls openLockAction, cancelLockAction or openLockTimeout, and the lock's
 * status comes back through useLock and drives the pulse.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { MobileKeyErrorMessages, MobileKeyErrorTypes } from '../../../../services/lock/errorTypes';
import type { CountDownButtonHandle } from '../../components/CountDownButton/CountDownButton';
import { ErrorService } from '../../ErrorService';
import { useDelayedCall } from '../../hooks/useDelayedCall';
import { type LockerSatus, useLock } from '../../hooks/useLock';
import { useAccessModuleConfig } from '../../providers/config';
import { useMobileKeyEvents } from '../../providers/events';

/** Shows and hides the key picture's pulse. */
export type DigitalKeyHandle = { open: () => void; cancel: () => void };

/** Ties the count-down, the key's pulse and the lock together: whichever ends an attempt stops the others. */
export function useEntryScreenLockerHandle() {
  // Time in milliseconds before leaving after success, and the number of counted failures from
  // which the front desk is offered.
  const { goBack, goBackTimeAfterSuccess = 3000, frontDeskCtaThreshold = 3 } = useAccessModuleConfig();
  const { onError } = useMobileKeyEvents();
  const { status, errorCount, openLocker, cancelOpenLocker, increaseErrorCount, prepareLock } = useLock();
  const goBackSoon = useDelayedCall(goBack, goBackTimeAfterSuccess);
  const digitalKeyRef = useRef<DigitalKeyHandle>(null);
  const countDownButtonRef = useRef<CountDownButtonHandle>(null);
  const [showError, setShowError] = useState(false);

  // Without an argument this is the guest's own cancel: the lock returns to LOCKED and no error is
  // shown.
  function endAttempt(outcome: LockerSatus = 'LOCKED') {
    digitalKeyRef.current?.cancel();
    cancelOpenLocker(outcome);
  }

  function finish(outcome: 'UNLOCKED' | 'ERROR') {
    // Cancelling the button sets "LOCKED". The outcome is set in the same tick, so "LOCKED" is never rendered.
    countDownButtonRef.current?.cancel();
    endAttempt(outcome);
    setShowError(outcome === 'ERROR');
  }

  // A failure that the lock reports by status alone is cleaned up here. Setting ERROR again leaves
  // the status unchanged, so the effect does not run in a loop.
  const follow = useEffectEvent((newStatus: LockerSatus) => {
    if (newStatus === 'ERROR') finish('ERROR');
    if (newStatus === 'UNLOCKING') digitalKeyRef.current?.open();
  });
  useEffect(() => follow(status), [status]);

  async function openLockAction() {
    // A second start during an attempt is ignored, so openLocker is not called twice.
    if (status === 'UNLOCKING') return;
    setShowError(false);
    try {
      await openLocker();
    } catch {
      // Returning here keeps a failed attempt from reaching goBackSoon below.
      return finish('ERROR');
    }
    finish('UNLOCKED');
    goBackSoon();
  }

  // Of the ways to fail, this one raises the count here. With the default threshold, a count of 3
  // brings up the front desk button, but not while UNLOCKING.
  function openLockTimeout() {
    finish('ERROR');
    increaseErrorCount();
    const type = MobileKeyErrorTypes.OPEN_LOCK_TIMEOUT;
    ErrorService.onError({ type, error: MobileKeyErrorMessages[type] }, onError);
  }

  return {
    openLockAction,
    cancelLockAction: endAttempt,
    openLockTimeout,
    digitalKeyRef,
    countDownButtonRef,
    lockerStatus: status,
    errorCount,
    prepareLock,
    showFrontDeskButton: errorCount >= frontDeskCtaThreshold && (status === 'LOCKED' || status === 'ERROR'),
    showError,
  };
}
