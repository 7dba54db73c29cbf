import { useEffect, useEffectEvent, useState } from 'react';
import { sendHttp } from '../http';
import type { PostedSource, WebPageProps } from './types';

/** Neither Android's web view nor an iframe sends headers with a POST, so there the app fetches the page itself. */
export function usePostedPage(source: PostedSource | null, onError: WebPageProps['onError']) {
  const [page, setPage] = useState<{ html: string; baseUrl: string } | null>(null);
  const load = useEffectEvent(() => {
    if (!source) return;
    const { uri, ...request } = source;
    sendHttp({ url: uri, ...request }).then(
      ({ status, body, url }) =>
        status < 300 ? setPage({ html: body, baseUrl: url || uri }) : onError?.(refusalOf(status), status),
      (error) => onError?.(String(error)),
    );
  });
  const uri = source?.uri;
  useEffect(() => {
    if (uri) load();
  }, [uri]);
  return page;
}

export const refusalOf = (status: number) => `The page answered with status ${status}`;
