import type { ReactElement, Ref } from 'react';
import type { Cookie } from '../cookies/types';

export type WebPageHandle = {
  /** One step back in the page's own history. */
  goBack: () => void;
};

/** A page that is the answer to a POST. It stands where the answer's redirects have led. */
export type PostedSource = { uri: string; method: 'POST'; headers: Record<string, string>; body: string };

/** To load a page again, give it another `key`; to stop its loading, take it away. */
export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  /** The links of an own text open outside. */
  source: { uri: string } | PostedSource | { html: string };
  /**
   * The page is private: it starts with these cookies, if any, and no others, and leaves none behind. No other
   * origin gets them.
   */
  cookies?: Cookie[];
  /** What the origin of a page that was given cookies holds after each load, HttpOnly ones included. */
  onCookies?: (cookies: Cookie[]) => void;
  /** A form that is part of a screen: it does not bounce, and it leaves the back key to the screen. */
  isForm?: boolean;
  /**
   * Runs in the page after each load and speaks through `ReactNativeWebView.postMessage`. In the browser only an
   * own text or a page of the app's own origin takes it.
   */
  script?: string;
  /** A text that the opened page posted. What another page or a page of another origin posts is dropped. */
  onMessage?: (text: string) => void;
  /**
   * Where the page is about to go; false keeps it from there. In the browser it is told of pages of the app's
   * own origin alone, and once they are loaded.
   */
  onAddress?: (address: string) => boolean;
  /** Whether the page has a history of its own to go back in. */
  onCanGoBack?: (canGoBack: boolean) => void;
  /** The page is a video player: it does not scroll, and plays in its place without being pressed. */
  isPlayer?: boolean;
  /** Also follows `onError`, unless the page was never shown. */
  onLoadEnd?: () => void;
  /** With a status: a POST was answered, but not with the page. */
  onError?: (reason: string, status?: number) => void;
};

export type WebPageComponent = (props: WebPageProps) => ReactElement | null;
