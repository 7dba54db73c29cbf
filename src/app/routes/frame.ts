import type { NavigationMenuEntry } from '../records/settings';

/** What the opening screen passes to the web view about its page. */
export type WebViewExtra = {
  targetUrl: string;
  headerTitle?: string | null;
  /** The booking engine is to know the signed-in guest. */
  isEncryptCookie?: boolean;
  noInterceptedLoginUrl?: boolean;
  /** The page is an identity check, which ends at this URL. */
  idmeInterceptUrl?: string;
  closeConfirmationTitle?: string;
  closeConfirmationMessage?: string;
  closeConfirmationButtonAccept?: string;
  closeConfirmationButtonCancel?: string;
  /** The page is the game of a promotion, and the fields below belong to it. */
  isEveriPromo?: boolean;
  authToken?: string;
  type?: string;
  promotionId?: string | number;
  region?: { latitude: number; longitude: number };
  hasGeoFenceEnabled?: boolean;
};

/** What the menu gives to every screen that it opens. */
export type MenuExtra = { fromHamburgerMenu?: boolean; subMenus?: NavigationMenuEntry['sub_menus'] };

type FooterParams = { tabList?: NavigationMenuEntry[]; currentTab?: string; extra?: undefined } | undefined;
type TermsParams = { extra?: MenuExtra & { isFromDrawerScreen?: boolean } } | undefined;

export type FrameRoutes = {
  drawerNav: FooterParams;
  home: FooterParams;
  Home: undefined;
  locator: { siteId?: string; itemId?: string; extra?: { itemId?: string } } | undefined;
  web_view: { extra: WebViewExtra };
  /** The terms to read; `term_of_use` are those that a new guest accepts. */
  terms_of_use: TermsParams;
  term_of_use: TermsParams;
  property_selector: { extra?: { isFromTermsOfUseScreen?: boolean } } | undefined;
  change_property_screen: {
    extra: {
      data: { siteId: string; url: string; fromInactiveState?: boolean };
      /** Where the link leads: "sharewith", "home", "inbox" or a route. */
      screen?: string;
      param?: object | string;
    };
  };
};
