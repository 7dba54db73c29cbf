import { useEffect, useEffectEvent, useRef } from 'react';
import { checkConnection } from '../../../actions/common';
import { holdOverlay } from '../../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';

const LONGEST_WAIT = 30_000;

/** `isAwaited` turns false once loading has been stopped, has timed out or has been restarted. */
type Request = (isAwaited: () => boolean) => Promise<void>;

/**
 * Loads a card form. Each `start` requests one, with the loading overlay and a timeout running until `stop`. When
 * offline, it sends the request on reconnect.
 */
export function useFormLoading(request: Request, onTimeout: () => void) {
  const dispatch = useAppDispatch();
  const end = useRef<() => void>(null);
  const wasOffline = useRef(false);

  function stop() {
    end.current?.();
    end.current = null;
  }

  async function start() {
    stop();
    const lowerOverlay = holdOverlay();
    const watchdog = setTimeout(() => {
      stop();
      onTimeout();
    }, LONGEST_WAIT);
    const endThis = () => {
      clearTimeout(watchdog);
      lowerOverlay();
    };
    end.current = endThis;
    const isAwaited = () => end.current === endThis;

    wasOffline.current = !(await dispatch(checkConnection()));
    if (!isAwaited()) return;
    if (wasOffline.current) stop();
    else await request(isAwaited);
  }

  const isConnected = useAppSelector((state) => state.common.noConnectionAction.isConnected);
  const resume = useEffectEvent(() => wasOffline.current && start());
  useEffect(() => {
    if (isConnected) resume();
  }, [isConnected]);

  useEffect(
    () => () => {
      end.current?.();
      end.current = null;
    },
    [],
  );

  return { start, stop };
}
