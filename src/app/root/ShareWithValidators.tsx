import { useEffect, useState } from 'react';
import { sendNewRelicLog } from '../log/NewRelicLogger';
import { useAppSelector } from '../store/hooks';

/** Follows invitation links while it is mounted. The code for that is loaded with the first such link. */
export function ShareWithValidators() {
  const hasLink = useAppSelector((state) => Boolean(state.shareWith.dynamicLink));
  const [isNeeded, setNeeded] = useState(false);
  if (hasLink && !isNeeded) setNeeded(true);

  useEffect(() => {
    if (!isNeeded) return;
    let isMounted = true;
    let end: (() => void) | undefined;
    import('../../screens/sharewith/followInvitations').then(
      ({ followInvitations }) => {
        if (isMounted) end = followInvitations();
      },
      (error) => sendNewRelicLog(error, 'ShareWithValidators'),
    );
    return () => {
      isMounted = false;
      end?.();
    };
  }, [isNeeded]);
  return null;
}
