import type { NavigationProp } from '@react-navigation/native';
import type { TravellerCategory } from './domain/formChoices';
import type { ArrivalMovement, GoodDeclaration } from './domain/records/arrival';
import type { AttachmentFile } from './domain/records/files';
import type { PhoneCountryCode, VisaTypeObj } from './domain/records/references';
import type { TravellerDetail } from './domain/records/traveller';
import type { DayKey } from './domain/records/values';
import type { ListDataType, ReferenceOption } from './domain/referenceLists';
import type { ScanRecord } from './utilities/passportScan';

/** A web page inside the application. */
export interface BrowserParams {
  link?: string;
  /** The title of the page, also when its address is shared. */
  name?: string;
  /** Shows no address, and offers nothing but closing. */
  hideRoute?: boolean;
  closeIcon?: string;
  /** Shows `onlyTitle` in place of name and address. */
  onlyTitleDisplay?: boolean;
  onlyTitle?: string;
  /** Keeps the page's cookies, as a sign-in there needs. */
  isNormal?: boolean;
}

/** A bill and whose it is. The page where it is paid gets its address when it opens: that carries a token. */
export interface CheckoutParams {
  invoiceKey: string;
  /** The header row of the visa application. */
  headerKey: string;
  /** The traveller's row of it. */
  detailKey?: string | null;
  profileKey?: string | null;
  /** The declaration that the application belongs to. */
  formKey?: string | null;
  profile?: Pick<TravellerDetail, 'photo' | 'surname' | 'givenName' | 'passportNumber'>;
}

/** The attachment picker. With `cb` the first file that is picked is the answer; else the person may select several. */
export interface AttachmentRouteParams {
  title?: string;
  /** Photos only. */
  disable_files?: boolean;
  /** The tab that shows first. */
  initial?: 'GALLERY' | 'FILES' | null;
  cb?: (file: AttachmentFile) => void;
  onSave?: (files: AttachmentFile[]) => void;
  /** These two take the selection instead of `onSave`: photos and documents apart. */
  onSaveImages?: (files: AttachmentFile[]) => void;
  onSaveFiles?: (files: AttachmentFile[]) => void;
  /** What is selected can't be taken back. */
  disable_remove?: boolean;
}

/** Which list of records a picker shows, and how. */
interface RecordListParams {
  listType: ListDataType;
  /** The name of the list in the language in force. */
  title?: string;
  /** The field by which the records are sorted. */
  orderByField?: string;
  /** The key of a record in another list, to which this one is narrowed. */
  selectedKey?: string | null;
  /** The sign before each record, or the record's first letter, or nothing. */
  icon?: string;
  useLetterAvatar?: boolean;
  noAvatar?: boolean;
}

/** Asks for one record. The answer is the event "event.selectedItem" with this `field`. */
export interface DataSelectorParams extends RecordListParams {
  field?: string;
  /** Tells cached lists apart. */
  params?: unknown;
  /** Records that stand before the list's own. */
  additionalOptions?: readonly ReferenceOption[];
  /** Called with the record as the list has it. */
  callback?: (listType: ListDataType, record: ReferenceOption) => void;
  isNationality?: boolean;
}

/** Asks for several records, and calls back with those that were ticked. */
export interface MultiDataSelectorParams extends RecordListParams {
  /** Keys of records that were chosen before. */
  selectedKeys?: readonly string[];
  callbackMultiItem: (listType: ListDataType, records: ReferenceOption[]) => void;
}

/** The kinds of lists of declarations. */
export type ArrivalListing = 'ALL' | 'DRAFTED' | 'SUBMITTED' | 'REVIEW' | 'EXPIRED' | 'INDIVIDUAL' | 'GROUP';

/** Declarations of one status, or of one of several. */
export interface ArrivalFilter {
  status_key?: number;
  status_keys?: readonly number[];
}

export interface ArrivalTabParams {
  title?: string;
  /** Shows the tabs that the home screen's lists lead to. */
  is_home?: boolean;
  /** Narrows the search; in the mainland edition the tabs of `is_home`. */
  filterOption?: ArrivalFilter;
  /** The kind of declarations under the other tabs of the mainland edition. */
  type?: 'INDIVIDUAL' | 'GROUP';
}

/** Which of the account's declarations on the server are listed: all conditions hold. */
export interface SubmissionListParams {
  type?: { key: number };
  cardType?: TravellerCategory;
  isSubmitted?: boolean;
  isDraft?: boolean;
  /** Only those whose day of arrival lies before this one. */
  dateExpiredKey?: DayKey;
}

/** A declaration that was handed in. */
export interface DetailSubmissionParams {
  /** The key that joins its records. */
  selectedSubmissionKey?: string;
  /** The title of a group's page. */
  title?: string;
  /** It was handed in a moment ago: the way on leads to the start. */
  is_form?: boolean;
}

/** The form of one traveller's declaration: a new one, a stored one, or a copy of that. */
export interface ApplyArrivalParams {
  /** The header of the stored declaration. */
  formKey?: string | null;
  is_copy?: boolean;
  /** The traveller's profile; `profile` stands in for one that isn't on this device. */
  selectedProfileKey?: string | null;
  profile?: (TravellerDetail & { key?: string | null }) | null;
  /** The visa application that the traveller comes from. */
  visaKey?: string | null;
  /** The kind of visa that was chosen before. */
  visa_code?: string;
  /** Leaving the form leads to the start. */
  isGroup?: boolean;
  /** The traveller was shown their other declarations, and wants a further one. */
  isFurther?: boolean;
}

/** What is prepared for a traveller. It travels with the passport's reading and the choice of a profile to the form. */
interface SubmissionPurpose {
  cardType?: TravellerCategory;
  is_submit_visa?: boolean;
  is_submit_arrival?: boolean;
  /** The header of a declaration, which `is_copy` has copied for another traveller. */
  formKey?: string;
  is_copy?: boolean;
  isSelectMember?: boolean;
}

/** What the camera read in a passport, with its photo of the page. */
export type MrzData = ScanRecord & { documentPhoto?: AttachmentFile | null };

/** The form of a traveller's profile: new, read from a passport, or stored. What it was opened for decides what follows. */
export interface NewProfileParams extends SubmissionPurpose {
  mrzData?: MrzData;
  /** The stored profile to edit. */
  selectedProfileKey?: string;
  /** The list of profiles follows. */
  is_create_profile?: boolean;
  /** The list of profiles opened the form, and comes back. */
  is_view_create_profile?: boolean;
  /** A visa application follows. */
  isVisaForm?: boolean;
}

/** The passport's camera. The screen that follows gets all of this with the reading. */
export interface MrzScanParams extends NewProfileParams {
  /** Where the reading goes, and who fills in by hand; the profile's form when left out. */
  toRoute?: RouteName;
  /** The screen that asks for a reading and nothing else: it gets the answer in place of `toRoute`. */
  fromRoute?: RouteName;
  /** Offers the profiles of the account. */
  enable_select_profile?: boolean;
  /** Offers no way to fill in by hand. */
  disable_manual?: boolean;
}

/** The profiles of the account, to choose one. Without a purpose the chosen one is shown. */
export interface SelectProfileParams extends SubmissionPurpose {
  title?: string;
  eVisaOnline?: boolean;
  /** The application that the chosen traveller takes over. */
  visaKey?: string;
  /** The kind of visa that was chosen before. */
  visa_code?: string;
  /** Lists only passports of this country (three letters) and of this kind. */
  nationality_code?: string;
  passport_type_key?: string;
  /** Profiles that can't be chosen. */
  selectedKeys?: readonly string[];
}

/** The profiles of the account, to choose the next member of a group. All parameters go on to the member's form. */
export interface GroupSelectProfileParams {
  title?: string;
  toRoute?: 'APPLY_MEMBER_VISA' | 'APPLY_MEMBER_ARRIVAL';
  /** Profiles that are members already. */
  member_keys?: readonly string[];
  /** Lists only citizens, or only others. */
  is_kh?: boolean;
  /** The member's form calls it with the finished member. */
  onSaveMember?(member: object): void;
}

/** A member of a group, as lists of members show it. */
export interface GroupMember {
  profile_key?: string | null;
  visaType?: VisaTypeObj | null;
  /** In US dollars. */
  price?: number | string | null;
}

/**
 * Every screen that can be opened, with the parameters that it takes.
 * The table of screens itself stands with the application's shell.
 */
export type RouteParameters = {
  WELCOME: undefined;
  INTRODUCTION: undefined;
  SYNC_SCREEN: undefined;
  CHECK_PAYMENT: { visa_header_key: string };
  APP_TAB: undefined;
  NO_ACCOUNT: { nextScreenName?: RouteName } | undefined;
  SIGN_IN: { nextScreenName?: RouteName } | undefined;
  ATTACHMENT: AttachmentRouteParams | undefined;
  CHECK_VISA: Parameters;
  SELECT_PROFILE: SelectProfileParams | undefined;
  GROUP_SELECT_PROFILE: GroupSelectProfileParams | undefined;
  GROUP_MEMBER: { group_members?: readonly GroupMember[] } | undefined;
  MESSAGE: Parameters;
  MRZ: MrzScanParams | undefined;
  SCAN_QR: Parameters;
  NEW_PROFILE: NewProfileParams | undefined;
  GROUP_DETAIL: Parameters;
  LIST_DECLARATION: (SubmissionListParams & { title?: string; isNotTopTab?: boolean }) | undefined;
  ARRIVAL_TAB: ArrivalTabParams | undefined;
  VISA_TAB: Parameters;
  VISA_HOME_TAB: Parameters;
  LIST_TEMPLE: Parameters;
  LIST_ARRIVAL: { title?: string; listing_type?: ArrivalListing; filterOption?: ArrivalFilter } | undefined;
  LIST_VISA_ONLINE: Parameters;
  LIST_EXIST_ARRIVAL: { exist_movements: readonly ArrivalMovement[]; /** Goes on with the new declaration. */ cb?: () => void };
  APPLY_VISA_FORM: Parameters;
  APPLY_MEMBER_VISA: Parameters;
  APPLY_GROUP_VISA_FORM: Parameters;
  EDIT_ARRIVAL_FORM: undefined;
  APPLY_ARRIVAL_FORM: ApplyArrivalParams | undefined;
  APPLY_MEMBER_ARRIVAL: Parameters;
  APPLY_GROUP_ARRIVAL: Parameters;
  GROUP_MEMBER_DECLARATION_INPUT: Parameters;
  DATA_SELECTOR: DataSelectorParams;
  DATA_SELECTOR_LOCAL: DataSelectorParams;
  MULTI_DATA_SELECTOR: MultiDataSelectorParams;
  COUNTRY: { selectedItem?: PhoneCountryCode | null; callBack?: (country: PhoneCountryCode) => void };
  DETAIL_SUMMIT_INFO: DetailSubmissionParams;
  DETAIL_PROFILE_INFO: { selectedProfileKey?: string; cardType?: TravellerCategory } | undefined;
  DETAIL_E_VISA_INFO: { selectedEVisaKey: string; title?: string };
  EMPTY: { title?: string } | undefined;
  YOUTUBE_VIDEO: Parameters;
  DECLARATION_SELECTOR: { selectedGoodDeclaration?: GoodDeclaration | null };
  WEB_VIEW: BrowserParams | CheckoutParams;
  WEB_DISPLAY: Omit<BrowserParams, 'isNormal'>;
  TRANSACTION: CheckoutParams;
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
  CAMORFOREIGN: { cardType?: TravellerCategory } | undefined;
  IAndGTab: Pick<SubmissionListParams, 'type' | 'cardType'> | undefined;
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

/** Leaves every screen but the first, and opens another one above that. */
export function openFromStart<Name extends RouteName>(navigation: Pick<Navigation, 'dispatch'>, name: Name, params?: RouteParameters[Name]) {
  navigation.dispatch({ type: 'POP_TO_TOP' });
  openRoute(navigation, name, params);
}
