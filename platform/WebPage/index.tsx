import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { openURL } from '../links';
import { randomBytes } from '../random';
import { isIOS } from '../system';
import { useBackKey } from '../useBackKey';
import type { WebPageComponent } from './types';
import { usePageCookies } from './usePageCookies';
import { refusalOf, usePostedPage } from './usePostedPage';

const isWebAddress = (address: string) => /^https?:/i.test(address);
/** What a page makes by itself, for its frames above all. */
const isMadeByPage = (address: string) => /^(about|blob|data):/i.test(address);

/** Null for what stands on no origin. Android names such a sender "null" or "". */
const originOf = (address = '') => (isWebAddress(address) ? new URL(address).origin : null);

/** By its address a page without an origin cannot be told from a sandboxed frame in it: it signs what it posts. */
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
  const { onMessage, onAddress, onCanGoBack, onLoadEnd, onError } = props;
  const [signature] = useState(() => `${randomBytes(16).join('.')}:`);

  const asked = 'uri' in source ? originOf(source.uri) : null;
  const { isReady, tellCookies } = usePageCookies(asked, cookies, props);

  const isPosted = 'method' in source;
  const isPostedByApp = isPosted && !isIOS();
  const answer = usePostedPage(isPostedByApp && isReady ? source : null, onError);
  const shown = isPostedByApp ? answer : source;
  /** Where the web view's own POST has led. */
  const [landing, setLanding] = useState<string>();
  const origin = originOf(answer?.baseUrl ?? landing) ?? asked;

  // The back key leads through the page's own history first.
  const view = useRef<WebView<object>>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  const goBack = () => view.current?.goBack();
  useBackKey(goBack, canGoBack && !isForm);
  useImperativeHandle(ref, () => ({ goBack }));

  function hear({ url, data }: { url: string; data: string }) {
    if (origin === null) {
      if (data.startsWith(signature)) onMessage?.(data.slice(signature.length));
    } else if (originOf(url) === origin) onMessage?.(data);
  }

  // Whatever the library's types say, Android names no frame: of web addresses it asks for the page's own alone.
  function mayLoad({ url, isTopFrame = true }: { url: string; isTopFrame?: boolean }) {
    if (isMadeByPage(url)) return true;
    if (!isTopFrame) return isWebAddress(url);
    if (onAddress?.(url) === false) return false;
    if (origin !== null && isWebAddress(url)) return true;
    // No app for it: the link does nothing, as in a browser.
    openURL(url).catch(() => {});
    return false;
  }

  if (!isReady || !shown) return null;
  return (
    <WebView
      ref={view}
      {...(props.isPlayer && playerSettings)}
      source={shown}
      // The library's own list would refuse addresses before `mayLoad` is asked.
      originWhitelist={['*']}
      // A private view's cookies can be neither set nor read, and on Android it would drop those of the answer.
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
      onNavigationStateChange={(state) => {
        setCanGoBack(state.canGoBack);
        onCanGoBack?.(state.canGoBack);
      }}
      onLoad={({ nativeEvent }) => isPosted && setLanding((first) => first ?? nativeEvent.url)}
      onHttpError={({ nativeEvent: { statusCode } }) =>
        isPosted && onError?.(refusalOf(statusCode), statusCode)
      }
      onLoadEnd={() => {
        tellCookies();
        onLoadEnd?.();
      }}
      onError={(event) => {
        // Without it the library draws a page of its own, full of error codes.
        event.preventDefault();
        onError?.(event.nativeEvent.description);
      }}
    />
  );
};
