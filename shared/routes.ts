import type { NavigationProp } from '@react-navigation/native';
import type { GroupMember } from './domain/forms/formValues';
import type { TravellerCategory } from './domain/forms/formChoices';
import type { ArrivalMovement, GoodDeclaration } from './domain/records/arrival';
import type { PhoneCountryCode } from './domain/records/references';
import type { VisaMovement } from './domain/records/visa';
import type {
  ApplyArrivalParams,
  ArrivalFilter,
  ArrivalListing,
  ArrivalTabParams,
  DetailSubmissionParams,
  GroupArrivalParams,
  DeclarationListParams,
} from './routeParameters/declarations';
import type { BrowserParams } from './routeParameters/pages';
import type { AttachmentRouteParams, DataSelectorParams, MultiDataSelectorParams } from './routeParameters/pickers';
import type { StationSearchParams, TempleParams, TemplePhotosParams, VideoParams } from './routeParameters/places';
import type { GroupSelectProfileParams, MrzScanParams, NewProfileParams, SelectProfileParams } from './routeParameters/travellers';
import type {
  ApplyGroupVisaParams,
  ApplyVisaParams,
  ChatParams,
  CheckoutParams,
  MemberArrivalParams,
  MemberDeclarationParams,
  MemberVisaParams,
  SearchVisaTypeParams,
  VisaListing,
  VisaTabParams,
} from './routeParameters/visas';

/** Every screen that can be opened, with its parameters. The screens themselves are in `app/routes.tsx`. */
export type RouteParameters = {
  WELCOME: undefined;
  SYNC_SCREEN: undefined;
  APP_TAB: undefined;
  NO_ACCOUNT: { nextScreenName?: RouteName } | undefined;
  SIGN_IN: { nextScreenName?: RouteName } | undefined;
  ATTACHMENT: AttachmentRouteParams | undefined;
  CHECK_VISA: undefined;
  SELECT_PROFILE: SelectProfileParams | undefined;
  GROUP_SELECT_PROFILE: GroupSelectProfileParams | undefined;
  GROUP_MEMBER: { group_members?: readonly GroupMember[] } | undefined;
  MESSAGE: ChatParams;
  MRZ: MrzScanParams | undefined;
  SCAN_QR: undefined;
  NEW_PROFILE: NewProfileParams | undefined;
  GROUP_DETAIL: Pick<GroupArrivalParams, 'cardType'> | undefined;
  ARRIVAL_TAB: ArrivalTabParams | undefined;
  VISA_TAB: VisaTabParams | undefined;
  VISA_HOME_TAB: { title?: string; filterOption?: { status_keys?: readonly number[] } } | undefined;
  LIST_ARRIVAL: { title?: string; listing_type?: ArrivalListing; filterOption?: ArrivalFilter } | undefined;
  LIST_EXIST_ARRIVAL: { exist_movements: readonly ArrivalMovement[]; /** Goes on with the new declaration. */ cb?: () => void };
  APPLY_VISA_FORM: ApplyVisaParams;
  APPLY_MEMBER_VISA: MemberVisaParams;
  APPLY_GROUP_VISA_FORM: ApplyGroupVisaParams;
  EDIT_ARRIVAL_FORM: Pick<ArrivalMovement, 'passportNumber' | 'nationality'> | undefined;
  APPLY_ARRIVAL_FORM: ApplyArrivalParams | undefined;
  APPLY_MEMBER_ARRIVAL: MemberArrivalParams;
  APPLY_GROUP_ARRIVAL: GroupArrivalParams | undefined;
  DATA_SELECTOR: DataSelectorParams;
  COUNTRY: { selectedItem?: PhoneCountryCode | null; callBack?: (country: PhoneCountryCode) => void };
  DETAIL_SUMMIT_INFO: DetailSubmissionParams;
  DETAIL_PROFILE_INFO: { selectedProfileKey?: string; cardType?: TravellerCategory } | undefined;
  DETAIL_E_VISA_INFO: { selectedEVisaKey: string; title?: string; /** What the officers wrote in the notice that led there. */ notice?: string };
  YOUTUBE_VIDEO: VideoParams;
  DECLARATION_SELECTOR: { selectedGoodDeclaration?: GoodDeclaration | null };
  WEB_VIEW: BrowserParams | CheckoutParams;
  WEB_DISPLAY: Omit<BrowserParams, 'isNormal'>;
  TRANSACTION: CheckoutParams;
  VISA_FOUND_MODAL: { data: VisaMovement };
  HOTLINE_LISTING: undefined;
  DETAIL_TEMPLE: TempleParams;
  GPS: undefined;
  SEARCH_IN_MAP: StationSearchParams;
  TUTORIAL: undefined;
  SEARCH_VISA_TYPE: SearchVisaTypeParams | undefined;
  DETAIL_TEMPLE_IMAGE: TemplePhotosParams | undefined;
  CAMORFOREIGN: { cardType?: TravellerCategory } | undefined;

  // The app offers these routes but doesn't open them itself.
  INTRODUCTION: undefined;
  CHECK_PAYMENT: { visa_header_key: string };
  LIST_DECLARATION: (DeclarationListParams & { title?: string; isNotTopTab?: boolean }) | undefined;
  IAndGTab: Pick<DeclarationListParams, 'type' | 'cardType'> | undefined;
  LIST_VISA_ONLINE: { listing_type?: VisaListing } | undefined;
  LIST_TEMPLE: undefined;
  GROUP_MEMBER_DECLARATION_INPUT: MemberDeclarationParams | undefined;
  DATA_SELECTOR_LOCAL: DataSelectorParams;
  MULTI_DATA_SELECTOR: MultiDataSelectorParams;
  EMPTY: { title?: string } | undefined;
  CONFIRM_TOKEN_HOTLINE: undefined;
  VIDEO_SLIDE: undefined;
  TOURIST_TAB: undefined;
  DISCOVER_TOP_TAB: undefined;
};

export type RouteName = keyof RouteParameters;

export type Navigation = NavigationProp<RouteParameters>;

/** The part of the navigation that is needed to open a screen. */
export type RouteOpener = Pick<Navigation, 'dispatch'>;

/** Opens a screen. If the screen is already in the stack, it isn't opened a second time: it shows again with the new parameters. */
export function openRoute<Name extends RouteName>(navigation: RouteOpener, name: Name, params?: RouteParameters[Name]) {
  navigation.dispatch({ type: 'NAVIGATE', payload: { name, params, pop: true } });
}

/** Opens a screen above the present one. If the stack has another screen of the same kind, that screen stays as it is. */
export function openAbove<Name extends RouteName>(navigation: Pick<Navigation, 'dispatch' | 'isFocused'>, name: Name, params?: RouteParameters[Name]) {
  // After the first press this screen is no longer in front, so a second press does nothing.
  if (navigation.isFocused()) navigation.dispatch({ type: 'PUSH', payload: { name, params } });
}

/** Returns to the screen that opened this one, or to the first screen of all. */
export function closeScreen(navigation: Pick<Navigation, 'dispatch' | 'canGoBack' | 'goBack'>, toStart = false) {
  if (toStart || !navigation.canGoBack()) navigation.dispatch({ type: 'POP_TO_TOP' });
  else navigation.goBack();
}

/** Closes every screen except the first, and opens another one above it. */
export function openFromStart<Name extends RouteName>(navigation: RouteOpener, name: Name, params?: RouteParameters[Name]) {
  navigation.dispatch({ type: 'POP_TO_TOP' });
  openRoute(navigation, name, params);
}
