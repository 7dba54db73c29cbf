import { useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { useBackKey } from '../useBackKey';
import type { WebPageComponent } from './types';

const originOf = (address: string) => new URL(address).origin;

/** Gives the page its cookies for what it asks for after its first request, and never on a foreign origin. */
const cookieScript = (origin: string, cookies: string[]) => `
  if (location.origin === ${JSON.stringify(origin)})
    for (const cookie of ${JSON.stringify(cookies)}) document.cookie = cookie + '; path=/';
  true;`;

export const WebPage: WebPageComponent = (props) => {
  const { source, cookies, script, onMessage, onAddress, onLoadEnd, onError } = props;
  const address = 'uri' in source ? source.uri : source.baseUrl;
  const origin = address ? originOf(address) : null;
  const isOpened = (address: string) =>
    origin === null ? !/^https?:/.test(address) : origin === originOf(address);

  // The back key leads through the page's own history first.
  const view = useRef<WebView<object>>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  useBackKey(() => view.current?.goBack(), canGoBack);

  return (
    <WebView
      ref={view}
      source={cookies?.length ? { ...source, headers: { Cookie: cookies.join('; ') } } : source}
      originWhitelist={origin === null ? ['*'] : undefined}
      incognito={cookies !== undefined}
      injectedJavaScriptBeforeContentLoaded={origin && cookies ? cookieScript(origin, cookies) : undefined}
      injectedJavaScript={script}
      // A link that asks for a new window opens in this one.
      setSupportMultipleWindows={false}
      onMessage={({ nativeEvent }) => isOpened(nativeEvent.url) && onMessage?.(nativeEvent.data)}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        !onAddress || isTopFrame === false || onAddress(url)
      }
      onNavigationStateChange={(state) => setCanGoBack(state.canGoBack)}
      onLoadEnd={onLoadEnd}
      onError={(event) => {
        // Without it the library draws a page of its own, full of error codes.
        event.preventDefault();
        onError?.(event.nativeEvent.description);
      }}
    />
  );
};
