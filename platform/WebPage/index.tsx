import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { openURL } from '../links';
import { randomBytes } from '../random';
import { isIOS } from '../system';
import { useBackKey } from '../useBackKey';
import type { WebPageComponent } from './types';
import { useEndedPage } from './useEndedPage';
import { usePageCookies } from './usePageCookies';
import { refusalOf, usePostedPage } from './usePostedPage';

const isWebAddress = (address: string) => /^https?:/i.test(address);
/** URLs that a page generates itself, mostly for its iframes. */
const isMadeByPage = (address: string) => /^(about|blob|data):/i.test(address);

/** Null for a URL without an origin. Android reports such a sender as "null" or "". */
const originOf = (address = '') => (isWebAddress(address) ? new URL(address).origin : null);

/** A page without an origin cannot be told by URL from a sandboxed iframe inside it, so it signs its messages. */
const signedScript = (script: string, signature: string) => `
  ((ReactNativeWebView) => { ${script}
  })({ postMessage: (text) => window.ReactNativeWebView.postMessage('${signature}' + text) });
  true;`;

const formOptions = {
  bounces: false,
  automaticallyAdjustContentInsets: false,
  dataDetectorTypes: ['link' as const],
};

const playerSettings = {
  domStorageEnabled: true,
  mixedContentMode: 'always',
  startInLoadingState: true,
  automaticallyAdjustContentInsets: false,
  bounces: false,
  scrollEnabled: false,
  showsHorizontalScrollIndicator: false,
  showsVerticalScrollIndicator: false,
  allowsLinkPreview: false,
  allowsAirPlayForMediaPlayback: true,
  allowsFullscreenVideo: true,
} as const;

export const WebPage: WebPageComponent = (props) => {
  const { ref, source, cookies, isForm, script } = props;
  const { onMessage, onAddress, onLoadEnd, onLoaded, onError } = props;
  const [signature] = useState(() => `${randomBytes(16).join('.')}:`);

  const asked = 'uri' in source ? originOf(source.uri) : null;
  const { isReady, tellCookies } = usePageCookies(asked, cookies, props);

  const isPosted = 'method' in source;
  const isPostedByApp = isPosted && !isIOS();
  const answer = usePostedPage(isPostedByApp && isReady ? source : null, onError);
  const shown = isPostedByApp ? answer : source;
  /** The URL at which the web view's own POST ended up, after redirects. */
  const [landing, setLanding] = useState<string>();
  const origin = originOf(answer?.baseUrl ?? landing) ?? asked;

  // The back key leads through the page's own history first.
  const view = useRef<WebView<object>>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  const goBack = () => view.current?.goBack();
  useBackKey(goBack, canGoBack && !isForm);
  useImperativeHandle(ref, () => ({ goBack }));
  const tellCanGoBack = (value: boolean) => {
    setCanGoBack(value);
    props.onCanGoBack?.(value);
  };

  const { isOpen, onEnd } = useEndedPage(props);
  const leave = () => {
    tellCanGoBack(false);
    onEnd();
  };

  function hear({ url, data }: { url: string; data: string }) {
    if (origin === null) {
      if (data.startsWith(signature)) onMessage?.(data.slice(signature.length));
    } else if (originOf(url) === origin) onMessage?.(data);
  }

  // Despite the library's types, Android sends no `isTopFrame`. For http(s) URLs it only asks about the top frame.
  function mayLoad({ url, isTopFrame = true }: { url: string; isTopFrame?: boolean }) {
    if (isMadeByPage(url)) return true;
    if (!isTopFrame) return isWebAddress(url);
    if (onAddress?.(url) === false) return false;
    if (origin !== null && isWebAddress(url)) return true;
    // No app for it: the link does nothing, as in a browser.
    openURL(url).catch(() => {});
    return false;
  }

  if (!isReady || !shown || !isOpen) return null;
  return (
    <WebView
      ref={view}
      {...(props.isPlayer && playerSettings)}
      source={shown}
      // The default whitelist would reject URLs before `mayLoad` sees them.
      originWhitelist={['*']}
      // An incognito view's cookies cannot be set or read, and on Android it would drop the POST response's cookies.
      incognito={cookies?.length === 0 && !isPostedByApp}
      injectedJavaScript={script && origin === null ? signedScript(script, signature) : script}
      // A link that asks for a new window opens in this one.
      setSupportMultipleWindows={false}
      // An identity check shows the camera's picture in its page.
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      {...(isForm && formOptions)}
      onMessage={({ nativeEvent }) => hear(nativeEvent)}
      onShouldStartLoadWithRequest={mayLoad}
      onNavigationStateChange={(state) => tellCanGoBack(state.canGoBack)}
      onLoad={({ nativeEvent: { url } }) => {
        if (isPosted) setLanding((first) => first ?? url);
        onLoaded?.(url);
      }}
      onHttpError={({ nativeEvent: { statusCode } }) =>
        isPosted && onError?.(refusalOf(statusCode), statusCode)
      }
      onLoadEnd={() => {
        tellCookies();
        onLoadEnd?.();
      }}
      onError={(event) => {
        // Otherwise the library renders its own error page, full of error codes.
        event.preventDefault();
        onError?.(event.nativeEvent.description);
      }}
      // iOS and Android each have their own event for this.
      onContentProcessDidTerminate={leave}
      onRenderProcessGone={leave}
    />
  );
};
