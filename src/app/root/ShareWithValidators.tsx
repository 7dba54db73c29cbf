import { useEffect, useState } from 'react';
import { onErrorModal } from '../../utils/dialogs';
import { AppConstants } from '../constants/AppConstants';
import { setDynamicLink } from '../store/featureActions';
import { useAppDispatch, useAppSelector } from '../store/hooks';

const { TITLE, MESSAGE } = AppConstants.ERROR_API_MESSAGE;

/** Follows invitation links while it is mounted. The code for that is loaded with the first such link. */
export function ShareWithValidators() {
  const dispatch = useAppDispatch();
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
      // Only in a browser can the import fail, as it fetches the chunk. The next link tries again.
      () => {
        dispatch(setDynamicLink(''));
        setNeeded(false);
        onErrorModal(TITLE, MESSAGE);
      },
    );
    return () => {
      isMounted = false;
      end?.();
    };
  }, [dispatch, isNeeded]);
  return null;
}
