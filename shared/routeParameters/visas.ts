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
  /** Shows the tabs for the lists on the home screen. */
  is_home?: boolean;
}

/** The parameters with which a stored application opens in its form. */
interface StoredVisaParams {
  selectedProfileKey?: string | null;
  visaHeaderKey?: string;
  /** The declaration from which the application was begun. The checkout leads back to that declaration. */
  arrivalHeaderKey?: string;
  visaOption?: VisaOptionObj | null;
}

/** The form of one traveller's visa application: a new application, a stored one, or a copy of a stored one. */
export interface ApplyVisaParams extends StoredVisaParams {
  is_copy?: boolean;
  /** The traveller's row to copy, since a group has several rows. */
  visaKey?: string;
  /** The kind of visa that was chosen earlier. */
  visa_code?: string;
  /** Travellers who apply together. */
  group_members?: readonly GroupMember[];
  /** Whether leaving the form leads to the tabs. */
  isGroup?: boolean;
}

/** The form of a group's visa application. The profile is that of the group's leader. */
export type ApplyGroupVisaParams = StoredVisaParams;

/** The form of one member in a group's visa application. The answers go to the group's form. */
export interface MemberVisaParams {
  selectedProfileKey: string;
  /** The member as the group's form has them; undefined for a new member. */
  visaDetailMemberMovement?: GroupMember;
  /** The members whose answers are copied to a new member. */
  companions?: readonly GroupMember[];
  onSaveMember?(member: GroupMember): void;
}

/** The form of one member in a group's declaration. The answers go to the group's form. */
export interface MemberArrivalParams {
  selectedProfileKey: string;
  /** The member as the group's form has them; undefined for a new member. */
  memberDetail?: GroupMember;
  /** The members whose answers are copied to a new member. */
  companions?: readonly GroupMember[];
  onSaveMember?(member: GroupMember): void;
}

/** Asks for one traveller's answers to a declaration, and returns them to the screen that opened the form. */
export interface MemberDeclarationParams {
  /** Only visitors are asked for their visa. */
  formType?: TravellerCategory;
  selectedProfileKey?: string;
  /** The traveller's visa application. */
  visaKey?: string;
  /** The visa that was chosen for the traveller earlier. */
  visaOption?: VisaOptionObj | null;
  /** Whether earlier answers are changed. If not, the screen that opened the form closes together with it. */
  isEdit?: boolean;
  prevForm?: GroupMember;
  /** Passed back to `onSaveForm` unchanged. */
  isAddGroupLeader?: boolean;
  onSaveForm?: (form: GroupMember, profile: Profile | null, isAddGroupLeader?: boolean) => void;
}

/** The passport and the length of stay for which to find visas. */
export interface SearchVisaTypeParams {
  nationality?: CountryObj;
  passportType?: PassportTypeObj;
  /** The number of days, as the person typed it. */
  day?: string;
}

/**
 * A bill, with the traveller and the application to which it belongs. The address of the payment page isn't here, since it contains a token: it is
 * made when the page opens.
 */
export interface CheckoutParams {
  invoiceKey: string;
  /** The header row of the visa application. */
  headerKey: string;
  /** The traveller's row of the visa application. */
  detailKey?: string | null;
  profileKey?: string | null;
  /** The declaration that the application belongs to. */
  formKey?: string | null;
  profile?: Pick<TravellerDetail, 'photo' | 'surname' | 'givenName' | 'passportNumber'>;
  /** The day on which the traveller wants to enter. */
  entry?: DayKey | null;
}

/** The chat with the officers about an application. */
export interface ChatParams {
  /** The key of the application, which is also the key of the chat room. */
  selectedRoomKey: string;
  visa_detail?: VisaMovement;
}
