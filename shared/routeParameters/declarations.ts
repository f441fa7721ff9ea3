import type { TravellerCategory } from '../domain/forms/formChoices';
import type { TravellerDetail } from '../domain/records/traveller';
import type { DayKey } from '../domain/records/values';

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
  /** For whom a declaration is begun where there is none. */
  cardType?: TravellerCategory;
}

/** Which of the account's declarations on the server are listed: all conditions hold. */
export interface DeclarationListParams {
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

/** The form of a group's declaration: a new one, or a stored one. */
export interface GroupArrivalParams {
  /** The header of the stored declaration. */
  formKey?: string;
  /** The group's visa application. */
  visaKey?: string | null;
  cardType?: TravellerCategory;
  /** What a new group is called. */
  groupName?: string;
  /** Leaving the form leads to the start. */
  isGroup?: boolean;
  isCopyArrival?: boolean;
}
