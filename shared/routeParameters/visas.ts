import type { GroupMember } from '../domain/forms/formValues';
import type { TravellerCategory } from '../domain/forms/formChoices';
import type { VisaOptionObj } from '../domain/records/movement';
import type { CountryObj, PassportTypeObj } from '../domain/records/references';
import type { Profile, TravellerDetail } from '../domain/records/traveller';
import type { DayKey } from '../domain/records/values';
import type { VisaMovement } from '../domain/records/visa';

/** The kinds of lists of visa applications. */
export type VisaListing = 'DRAFT' | 'REVIEW' | 'PAYMENT' | 'GRANTED' | 'REJECTED' | 'VISA_ONLINE_SECTION' | 'INDIVIDUAL' | 'GROUP';

export interface VisaTabParams {
  title?: string;
  /** Shows the tabs that the home screen's lists lead to. */
  is_home?: boolean;
}

/** What a stored application needs to open in its form. */
interface StoredVisaParams {
  selectedProfileKey?: string | null;
  visaHeaderKey?: string;
  /** The declaration that the application was begun from. The checkout leads back to it. */
  arrivalHeaderKey?: string;
  visaOption?: VisaOptionObj | null;
}

/** The form of one traveller's visa application: a new one, a stored one, or a copy of that. */
export interface ApplyVisaParams extends StoredVisaParams {
  is_copy?: boolean;
  /** The traveller's row that is copied: a group has several. */
  visaKey?: string;
  /** The kind of visa that was chosen before. */
  visa_code?: string;
  /** Travellers who apply together. */
  group_members?: readonly GroupMember[];
  /** Leaving the form leads to the start. */
  isGroup?: boolean;
}

/** The form of a group's visa application; the profile is the leader's. */
export type ApplyGroupVisaParams = StoredVisaParams;

/** One member's part of a group's visa application. The answer goes to the group's form. */
export interface MemberVisaParams {
  selectedProfileKey: string;
  /** The member as the group's form has them; missing for a new one. */
  visaDetailMemberMovement?: GroupMember;
  /** Members whose answers a new one begins with. */
  companions?: readonly GroupMember[];
  onSaveMember?(member: GroupMember): void;
}

/** One member's part of a group's declaration. The answer goes to the group's form. */
export interface MemberArrivalParams {
  selectedProfileKey: string;
  /** The member as the group's form has them; missing for a new one. */
  memberDetail?: GroupMember;
  /** Members whose answers a new one begins with. */
  companions?: readonly GroupMember[];
  onSaveMember?(member: GroupMember): void;
}

/** One traveller's answers for a declaration, for whichever screen asks. */
export interface MemberDeclarationParams {
  /** Only visitors are asked for their visa. */
  formType?: TravellerCategory;
  selectedProfileKey?: string;
  /** The traveller's visa application. */
  visaKey?: string;
  /** The visa that was chosen for them before. */
  visaOption?: VisaOptionObj | null;
  /** Answers to change. Otherwise the screen that led here closes with the form. */
  isEdit?: boolean;
  prevForm?: GroupMember;
  /** Handed back as it is. */
  isAddGroupLeader?: boolean;
  onSaveForm?: (form: GroupMember, profile: Profile | null, isAddGroupLeader?: boolean) => void;
}

/** For whom, and for how many days, kinds of visa are looked for. */
export interface SearchVisaTypeParams {
  nationality?: CountryObj;
  passportType?: PassportTypeObj;
  /** As it was typed. */
  day?: string;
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
  /** When the traveller is to enter. */
  entry?: DayKey | null;
}

/** The officers' chat about an application. */
export interface ChatParams {
  /** The key of the application, which is also that of the room. */
  selectedRoomKey: string;
  visa_detail?: VisaMovement;
}
