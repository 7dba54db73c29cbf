import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { onceInFront } from '../appState';
import type { WebPageProps } from './types';

/** A page that ends again within this time would go on doing so. */
const SHORTEST_LIFE = 30_000;

/**
 * Phones end a page's process when memory runs short, mostly while the camera or another app is in front. The view stays
 * white for good then, so a new one opens the page when the guest is back. Reloading could send a form a second time.
 */
export function useEndedPage({ source, onGone, onError }: WebPageProps) {
  const [state, setState] = useState<'open' | 'ended' | 'failed'>('open');
  const endedAt = useRef(0);

  const fail = useEffectEvent(() => onError?.('The system has ended the page'));
  useEffect(() => {
    if (state === 'ended') return onceInFront(() => setState('open'));
    if (state === 'failed') fail();
  }, [state]);

  function onEnd() {
    const isPosted = 'method' in source;
    setState(isPosted || Date.now() - endedAt.current < SHORTEST_LIFE ? 'failed' : 'ended');
    endedAt.current = Date.now();
    onGone?.();
  }
  return { isOpen: state === 'open', onEnd };
}
