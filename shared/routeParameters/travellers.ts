import type { GroupMember } from '../domain/forms/formValues';
import type { TravellerCategory } from '../domain/forms/formChoices';
import type { AttachmentFile } from '../domain/records/files';
import type { Profile, TravellerDetail } from '../domain/records/traveller';
import type { ScanRecord } from '../utilities/passportScan';

/** What is prepared for a traveller. It travels with the passport's reading and the choice of a profile to the form. */
export interface SubmissionPurpose {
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
  /** How the traveller's companions are reached, until they say otherwise. */
  contact?: Pick<TravellerDetail, 'phoneCountryCode' | 'phoneNumber'>;
  /** Goes on with the saved profile in place of everything else. */
  onProfile?: (profile: Profile) => void;
}

/** The screens that take a passport's reading. */
type ReadingRoute = 'NEW_PROFILE' | 'SELECT_PROFILE';

/** The passport's camera. The screen that follows gets all of this with the reading. */
export interface MrzScanParams extends NewProfileParams {
  /** Where the reading goes, and who fills in by hand; the profile's form when left out. */
  toRoute?: ReadingRoute;
  /** The screen that asks for a reading and nothing else: it gets the answer in place of `toRoute`. */
  fromRoute?: ReadingRoute;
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
  /** Members whose answers the next one begins with, the last one first of all. */
  companions?: readonly GroupMember[];
  /** The member's form calls it with the finished member. */
  onSaveMember?(member: GroupMember): void;
}
