import type { ReactElement } from 'react';

type WebPageProps = {
  /** `baseUrl`: where an own text came from, for the relative addresses in it. */
  source: { uri: string } | { html: string; baseUrl?: string };
  /** "name=value": the page starts with these cookies and no others. No other origin gets them. */
  cookies?: string[];
  /** Runs in the page after each load. In the browser only a page of the app's own origin takes it. */
  script?: string;
  /** A text that the opened page posted. What another page or a page of another origin posts is dropped. */
  onMessage?: (text: string) => void;
  /**
   * Where the page is about to go; false keeps it from there. In the browser it is told of pages of the app's
   * own origin alone, and once they are loaded.
   */
  onAddress?: (address: string) => boolean;
  onLoadEnd?: () => void;
  onError?: (reason: string) => void;
};

export type WebPageComponent = (props: WebPageProps) => ReactElement;
