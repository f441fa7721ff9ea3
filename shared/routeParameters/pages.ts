import type { GlyphName } from '@/shared/domain/menus';
/** A web page inside the application. */
export interface BrowserParams {
  /** The operator's terms when left out. */
  link?: string;
  /** The title of the page, also when its address is shared. */
  name?: string;
  /** Shows no address, and offers nothing but closing. */
  hideRoute?: boolean;
  closeIcon?: GlyphName;
  /** Shows `onlyTitle` in place of name and address. */
  onlyTitleDisplay?: boolean;
  onlyTitle?: string;
  /** Keeps the page's cookies, as a sign-in there needs. */
  isNormal?: boolean;
}
