import type { ReactElement, Ref } from 'react';
import type { Cookie } from '../cookies/types';

export type WebPageHandle = {
  /** One step back in the page's own history. */
  goBack: () => void;
};

/** A page that is the response to a POST. Its URL is the one that the redirects end at. */
export type PostedSource = { uri: string; method: 'POST'; headers: Record<string, string>; body: string };

/** To reload a page, change its `key`; to stop it loading, unmount it. */
export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  /** Links in an `html` source open outside the app. */
  source: { uri: string } | PostedSource | { html: string };
  /**
   * The page is private: it starts with these cookies, if any, and no others, and leaves none behind. No other
   * origin gets them.
   */
  cookies?: Cookie[];
  /** Called after each load with the cookies of the page's origin, HttpOnly ones included. Needs `cookies`. */
  onCookies?: (cookies: Cookie[]) => void;
  /** A form that is part of a screen: it does not bounce, and it leaves the back key to the screen. */
  isForm?: boolean;
  /**
   * Runs in the page after each load and reports back through `ReactNativeWebView.postMessage`. In the browser it only
   * runs in HTML that the app supplies and in same-origin pages.
   */
  script?: string;
  /** A string that the opened page posted. Messages from other pages or origins are dropped. */
  onMessage?: (text: string) => void;
  /**
   * Called with the URL that the page is about to load; return false to block it. In the browser it is only called for
   * same-origin pages, after they have loaded.
   */
  onAddress?: (address: string) => boolean;
  /** Whether the page has a history of its own to go back in. */
  onCanGoBack?: (canGoBack: boolean) => void;
  /** The page is a video player: it does not scroll, and it autoplays inline. */
  isPlayer?: boolean;
  /** Also follows `onError`, unless the page was never shown. */
  onLoadEnd?: () => void;
  /**
   * Called with the URL of a page that has loaded. Android also reports a page that fails, before `onError`, and a link
   * that opens another app. In the browser it is only called for same-origin pages.
   */
  onLoaded?: (address: string) => void;
  /** `status` is set when a POST got an error response instead of the page. */
  onError?: (reason: string, status?: number) => void;
  /**
   * The system has ended the page, and all that the guest had entered is lost. Unless the caller takes it away, it is
   * opened anew at `source`, or `onError` follows: for the response to a POST, and for a page that keeps ending.
   */
  onGone?: () => void;
};

export type WebPageComponent = (props: WebPageProps) => ReactElement | null;
