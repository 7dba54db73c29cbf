import { useEffect, useImperativeHandle, useRef } from 'react';
import type { WebPageComponent } from './types';
import { usePageCookies } from './usePageCookies';
import { usePostedPage } from './usePostedPage';

// A native web view injects this object into every page; an iframe's page has to define it itself.
const bridge =
  '<script>window.ReactNativeWebView={postMessage:(text)=>parent.postMessage({webPage:text},"*")}</script>';

const permissions = 'allow-scripts allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox';

function documentOf({ html, baseUrl }: { html: string; baseUrl?: string }, script: string) {
  const base = baseUrl ? `<base href="${new URL(baseUrl).href}">` : '<base target="_blank">';
  return base + bridge + html + (script && `<script>${script}</script>`);
}

export const WebPage: WebPageComponent = (props) => {
  const { ref, source, cookies, script = '', onMessage, onAddress, onCanGoBack, onLoadEnd, onLoaded } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const asked = 'uri' in source ? new URL(source.uri, location.href) : null;
  const { isReady, tellCookies } = usePageCookies(asked?.origin ?? null, cookies, props);
  const isPosted = 'method' in source;
  const answer = usePostedPage(isPosted && isReady ? source : null, props.onError);
  const text = 'html' in source ? source : answer;
  const address = isPosted ? null : asked;
  // HTML that the app writes into the iframe has the opaque origin "null".
  const origin = address?.origin ?? 'null';

  useEffect(() => {
    const listen = ({ source: sender, origin: from, data }: MessageEvent) => {
      const text = data?.webPage;
      if (sender === frame.current?.contentWindow && from === origin && typeof text === 'string')
        onMessage?.(text);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [origin, onMessage]);

  // An iframe shares its history with the app, so the visited pages are tracked here.
  const visited = useRef<string[]>([]);
  useImperativeHandle(ref, () => ({
    goBack() {
      if (visited.current.length < 2) return;
      const [previous] = visited.current.splice(-2);
      frame.current?.contentWindow?.location.replace(previous);
    },
  }));

  const onLoad = () => {
    // Null once the page has moved to another origin.
    const page = frame.current?.contentDocument;
    if (page && onAddress?.(page.location.href) === false) return;
    if (page?.location.protocol.startsWith('http') && visited.current.at(-1) !== page.location.href) {
      visited.current.push(page.location.href);
      onCanGoBack?.(visited.current.length > 1);
    }
    if (page) onLoaded?.(page.location.href);
    if (page && script) {
      const element = page.createElement('script');
      element.textContent = script;
      page.head.append(element);
    }
    tellCookies();
    onLoadEnd?.();
  };

  const content = address
    ? { src: address.href, sandbox: `${permissions} allow-same-origin` }
    : text && { srcDoc: documentOf(text, script), sandbox: permissions };
  if (!isReady || !content) return null;
  return (
    <iframe
      ref={frame}
      title="Web page"
      allow={props.isPlayer ? 'autoplay *; fullscreen *; picture-in-picture *' : undefined}
      onLoad={onLoad}
      style={{ border: 0, flex: 1, width: '100%' }}
      {...content}
    />
  );
};
