import type { GlyphName } from '@/shared/domain/menus';
/** A web page inside the app. */
export interface BrowserParams {
  /** The address of the page. When left out, the page with the operator's terms opens. */
  link?: string;
  /** The title of the page, which is also sent when somebody shares the address. */
  name?: string;
  /** Hides the address and all buttons except the one that closes the page. */
  hideRoute?: boolean;
  closeIcon?: GlyphName;
  /** Shows `onlyTitle` instead of the name and the address. */
  onlyTitleDisplay?: boolean;
  onlyTitle?: string;
  /** Keeps the page's cookies, which a sign-in on that page needs. */
  isNormal?: boolean;
}
