import type { TravellerCategory } from '../domain/forms/formChoices';
import type { TravellerDetail } from '../domain/records/traveller';
import type { DayKey } from '../domain/records/values';

/** The kinds of lists of declarations. */
export type ArrivalListing = 'ALL' | 'DRAFTED' | 'SUBMITTED' | 'REVIEW' | 'EXPIRED' | 'INDIVIDUAL' | 'GROUP';

/** Declarations with one status, or with one of several statuses. */
export interface ArrivalFilter {
  status_key?: number;
  status_keys?: readonly number[];
}

export interface ArrivalTabParams {
  title?: string;
  /** Shows the tabs for the lists on the home screen. */
  is_home?: boolean;
  /** Limits the search. In the mainland edition it also limits the tabs of `is_home`. */
  filterOption?: ArrivalFilter;
  /** The kind of declarations under the other tabs in the mainland edition. */
  type?: 'INDIVIDUAL' | 'GROUP';
  /** The category of traveller for whom an empty list offers to begin a declaration. */
  cardType?: TravellerCategory;
}

/** Decides which of the account's declarations on the server are listed. All conditions must be true. */
export interface DeclarationListParams {
  type?: { key: number };
  cardType?: TravellerCategory;
  isSubmitted?: boolean;
  isDraft?: boolean;
  /** Only declarations whose day of arrival is before this day. */
  dateExpiredKey?: DayKey;
}

/** A declaration that was handed in. */
export interface DetailSubmissionParams {
  /** The key that all rows of the declaration share. */
  selectedSubmissionKey?: string;
  /** The key of the traveller's row at which a group's page opens; otherwise it opens at the first traveller. */
  travellerKey?: string;
  /** The title of a group's page. */
  title?: string;
  /** Whether the declaration was handed in just now. Then the back button leads to the tabs. */
  is_form?: boolean;
}

/** The form of one traveller's declaration: a new declaration, a stored one, or a copy of a stored one. */
export interface ApplyArrivalParams {
  /** The header of the stored declaration. */
  formKey?: string | null;
  is_copy?: boolean;
  /** The traveller's profile. `profile` is used if this device doesn't have that profile. */
  selectedProfileKey?: string | null;
  profile?: (TravellerDetail & { key?: string | null }) | null;
  /** The visa application from which the traveller opened the form. */
  visaKey?: string | null;
  /** The kind of visa that was chosen earlier. */
  visa_code?: string;
  /** Whether leaving the form leads to the tabs. */
  isGroup?: boolean;
  /** Whether the traveller has seen their other declarations, or knows that they can't be searched for, and still wants another one. */
  isFurther?: boolean;
}

/** The form of a group's declaration, new or stored. */
export interface GroupArrivalParams {
  /** The header of the stored declaration. */
  formKey?: string;
  /** The group's visa application. */
  visaKey?: string | null;
  cardType?: TravellerCategory;
  /** The name of a new group. */
  groupName?: string;
  /** Whether leaving the form leads to the tabs. */
  isGroup?: boolean;
  isCopyArrival?: boolean;
}
