import type { GroupMember } from '../domain/forms/formValues';
import type { TravellerCategory } from '../domain/forms/formChoices';
import type { AttachmentFile } from '../domain/records/files';
import type { Profile, TravellerDetail } from '../domain/records/traveller';
import type { ScanRecord } from '../utilities/passportScan';

/** The form for which a traveller is being chosen. These parameters go through the camera and the list of profiles to that form. */
export interface SubmissionPurpose {
  cardType?: TravellerCategory;
  is_submit_visa?: boolean;
  is_submit_arrival?: boolean;
  /** The header of a stored declaration. With `is_copy` the declaration is copied for another traveller. */
  formKey?: string;
  is_copy?: boolean;
  isSelectMember?: boolean;
}

/** The data that the camera has read from a passport, with its photo of the page. */
export type MrzData = ScanRecord & { documentPhoto?: AttachmentFile | null };

/** The form of a traveller's profile: new, from a scanned passport, or stored. The purpose decides which screen follows. */
export interface NewProfileParams extends SubmissionPurpose {
  mrzData?: MrzData;
  /** The stored profile to edit. */
  selectedProfileKey?: string;
  /** Whether the list of profiles follows. */
  is_create_profile?: boolean;
  /** Whether the list of profiles has opened the form, and shows again afterwards. */
  is_view_create_profile?: boolean;
  /** Whether a visa application follows. */
  isVisaForm?: boolean;
  /** The contact of the traveller's companions, which the form suggests. */
  contact?: Pick<TravellerDetail, 'phoneCountryCode' | 'phoneNumber'>;
  /** Called with the saved profile. Then none of the screens above follows. */
  onProfile?: (profile: Profile) => void;
}

/** The screens that can receive a scanned passport. */
type ReadingRoute = 'NEW_PROFILE' | 'SELECT_PROFILE';

/** The camera for passports. The next screen gets all these parameters together with the passport's data. */
export interface MrzScanParams extends NewProfileParams {
  /** The screen that receives the passport's data, or opens when the person wants to fill in by hand. By default the profile's form. */
  toRoute?: ReadingRoute;
  /** The screen that only needs a passport's data. It receives them instead of `toRoute`. */
  fromRoute?: ReadingRoute;
  /** Offers to choose one of the account's profiles instead. */
  enable_select_profile?: boolean;
  /** Doesn't offer to fill in by hand. */
  disable_manual?: boolean;
}

/** The account's profiles, from which one can be chosen. Without a purpose, a press shows the profile. */
export interface SelectProfileParams extends SubmissionPurpose {
  title?: string;
  eVisaOnline?: boolean;
  /** The key of a visa application. With a key, the form of a visa application follows the choice. */
  visaKey?: string;
  /** The kind of visa that was chosen earlier. */
  visa_code?: string;
  /** Shows only profiles with passports of this country (three letters) and of this kind. */
  nationality_code?: string;
  passport_type_key?: string;
  /** Profiles that can't be chosen. */
  selectedKeys?: readonly string[];
}

/** The account's profiles, from which the next member of a group is chosen. The member's form gets all these parameters. */
export interface GroupSelectProfileParams {
  title?: string;
  toRoute?: 'APPLY_MEMBER_VISA' | 'APPLY_MEMBER_ARRIVAL';
  /** The keys of profiles that are already members. */
  member_keys?: readonly string[];
  /** Shows only citizens, or only visitors. */
  is_kh?: boolean;
  /** The members whose answers are copied to the new member. The answers of the last member are preferred. */
  companions?: readonly GroupMember[];
  /** The member's form calls this function with the finished member. */
  onSaveMember?(member: GroupMember): void;
}
