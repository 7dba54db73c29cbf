import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { clearBookDetails, type FailureEvent, fetchBookDetails } from '../../../actions/book';
import { checkConnection } from '../../../actions/common';
import type { BookDetails, DetailsProduct } from '../../../app/records/book';
import type { BookDetailsParams } from '../../../app/routes/book';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { pause } from '../../../utils/pause';
import type { ListStatus } from '../../../widgets/ListNotice';
import { failureEventOf } from './events';

type Answer = { product: DetailsProduct; details: BookDetails | null; isUnknown: boolean; isGone: boolean };

/**
 * Loads a product's details. They are also kept in local state, so that neither another details screen nor a late
 * response for another product can change them. `status` is the state to show while there are none.
 */
export function useBookDetails(params: BookDetailsParams) {
  const { data } = params;
  const dispatch = useAppDispatch();
  const isConnected = useAppSelector((state) => state.common.noConnectionAction.isConnected);
  const [answer, setAnswer] = useState<Answer | null>(null);
  const [running, setRunning] = useState<number | null>(null);
  const reads = useRef({ started: 0, answered: 0 });
  const shownProduct = useRef<DetailsProduct | null>(null);
  const linkSlug = data.isFromDeepLink ? data.slug || data.onClickImageUrl : undefined;

  async function read(slug: string | undefined, failureEvent?: FailureEvent) {
    const isShown = () => shownProduct.current === data;
    if (!slug || !isShown()) return;
    const mine = ++reads.current.started;
    // A later request may fail, so it supersedes this one only once it has succeeded.
    const isWanted = () => mine > reads.current.answered && isShown();
    const product = { ...data, isFromFavorites: Boolean(params.isFromFavorites || data.isFromFavorites) };
    const outcome = await dispatch(fetchBookDetails(slug, product, failureEvent, isWanted));
    const { details } = outcome;
    if (!isWanted() || (!details && mine < reads.current.started)) return;
    if (details) reads.current.answered = mine;
    // A failed refresh keeps the details that are already shown.
    setAnswer((held) =>
      !details && held?.product === data && held.details ? held : { product: data, ...outcome },
    );
  }

  /** `onOnline` is called before the details are asked for. */
  async function doBookDetailsRequest(onOnline?: () => void) {
    setRunning((count) => (count ?? 0) + 1);
    if (await dispatch(checkConnection())) {
      onOnline?.();
      await pause(100);
      await read(data.onClickImageUrl || linkSlug, failureEventOf(params));
    }
    setRunning((count) => (count ?? 1) - 1);
  }

  const open = useEffectEvent((product: DetailsProduct) => {
    shownProduct.current = product;
    if (linkSlug) read(linkSlug);
    doBookDetailsRequest();
  });
  useEffect(() => {
    open(data);
    return () => {
      shownProduct.current = null;
      dispatch(clearBookDetails);
    };
  }, [data, dispatch]);

  const hasAskedConnected = useRef(false);
  const askConnected = useEffectEvent(() => {
    if (hasAskedConnected.current) return;
    doBookDetailsRequest(() => {
      hasAskedConnected.current = true;
    });
  });
  useEffect(() => {
    if (isConnected) askConnected();
  }, [isConnected]);

  const own = answer?.product === data ? answer : null;
  // A favourite that was marked on the page of a link is still a favourite.
  const isDeadLink = Boolean(own?.isGone && own.isUnknown && data.isFromDeepLink && !data.isFromFavorites);
  const status: ListStatus = running !== 0 || isDeadLink ? 'waiting' : own?.isGone ? 'empty' : 'failed';
  return { details: own?.details ?? null, status, isDeadLink, reload: () => doBookDetailsRequest() };
}
