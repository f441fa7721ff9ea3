import type { NavigationProp } from '@react-navigation/native';

/**
 * Every screen that can be opened, with the parameters that it takes.
 * The table of screens itself is the application's (`app/routes.tsx`).
 */
export type RouteParameters = {
  WELCOME: undefined;
  INTRODUCTION: undefined;
  SYNC_SCREEN: { fromHome?: boolean } | undefined;
  CHECK_PAYMENT: Parameters;
  APP_TAB: undefined;
  NO_ACCOUNT: { nextScreenName?: RouteName } | undefined;
  SIGN_IN: { nextScreenName?: RouteName } | undefined;
  ATTACHMENT: Parameters;
  CHECK_VISA: Parameters;
  SELECT_PROFILE: Parameters;
  GROUP_SELECT_PROFILE: Parameters;
  GROUP_MEMBER: Parameters;
  MESSAGE: Parameters;
  MRZ: Parameters;
  SCAN_QR: Parameters;
  NEW_PROFILE: Parameters;
  GROUP_DETAIL: Parameters;
  LIST_DECLARATION: Parameters;
  ARRIVAL_TAB: Parameters;
  VISA_TAB: Parameters;
  VISA_HOME_TAB: Parameters;
  LIST_TEMPLE: Parameters;
  LIST_ARRIVAL: Parameters;
  LIST_VISA_ONLINE: Parameters;
  LIST_EXIST_ARRIVAL: Parameters;
  APPLY_VISA_FORM: Parameters;
  APPLY_MEMBER_VISA: Parameters;
  APPLY_GROUP_VISA_FORM: Parameters;
  EDIT_ARRIVAL_FORM: Parameters;
  APPLY_ARRIVAL_FORM: Parameters;
  APPLY_MEMBER_ARRIVAL: Parameters;
  APPLY_GROUP_ARRIVAL: Parameters;
  GROUP_MEMBER_DECLARATION_INPUT: Parameters;
  DATA_SELECTOR: Parameters;
  DATA_SELECTOR_LOCAL: Parameters;
  MULTI_DATA_SELECTOR: Parameters;
  COUNTRY: Parameters;
  DETAIL_SUMMIT_INFO: Parameters;
  DETAIL_PROFILE_INFO: Parameters;
  DETAIL_E_VISA_INFO: Parameters;
  EMPTY: Parameters;
  YOUTUBE_VIDEO: Parameters;
  DECLARATION_SELECTOR: Parameters;
  WEB_VIEW: Parameters;
  WEB_DISPLAY: Parameters;
  TRANSACTION: Parameters;
  VISA_FOUND_MODAL: Parameters;
  CONFIRM_TOKEN_HOTLINE: Parameters;
  HOTLINE_LISTING: Parameters;
  DETAIL_TEMPLE: Parameters;
  GPS: Parameters;
  SEARCH_IN_MAP: Parameters;
  TUTORIAL: Parameters;
  DISCOVER_TOP_TAB: Parameters;
  SEARCH_VISA_TYPE: Parameters;
  DETAIL_TEMPLE_IMAGE: Parameters;
  CAMORFOREIGN: Parameters;
  IAndGTab: Parameters;
  VIDEO_SLIDE: Parameters;
  TOURIST_TAB: Parameters;
};

/** Until a feature names its screen's parameters, any record will do. */
type Parameters = Record<string, unknown> | undefined;

export type RouteName = keyof RouteParameters;

export type Navigation = NavigationProp<RouteParameters>;

/**
 * Opens a screen. One that is already in the stack comes back with the new
 * parameters instead of being opened a second time.
 */
export function openRoute<Name extends RouteName>(
  navigation: Pick<Navigation, 'dispatch'>,
  name: Name,
  params?: RouteParameters[Name],
) {
  navigation.dispatch({ type: 'NAVIGATE', payload: { name, params, pop: true } });
}
