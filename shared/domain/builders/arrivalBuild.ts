import type { Edition } from '../edition';
import type { PaymentConfig } from '../paymentOptions';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { Stored } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { SaveStamp } from './authorship';
import type { BuildServices } from './buildServices';
import type { UploadedFiles } from './formUploads';
import type { GroupMemberEntry } from './groupMembers';

export interface ArrivalBuildServices extends BuildServices {
  /** Every row of a declaration: its header and its travellers, deleted ones included. */
  getArrivalsByHeaderKey: (headerKey: string) => Promise<ArrivalMovement[]>;
}

/** The state of a declaration form, which may hold a stored row's other fields too. */
export type ArrivalFormState = Partial<ArrivalMovement>;

/** One save of a declaration. The rows are those of the previous save, or of the declaration that the form opened. */
export interface ArrivalSave {
  edition: Edition;
  form: ArrivalFormState;
  /** The key of the signed-in person. */
  uid: string;
  config: (PaymentConfig & Stored<{ disable_visa_online: boolean }>) | null;
  isCounter: boolean;
  arrivalHeader: ArrivalMovement | null;
  /** One traveller's declaration only, as is `visaDetail`. */
  arrivalDetail?: ArrivalMovement | null;
  visaHeader: VisaMovement | null;
  visaDetail?: VisaMovement | null;
  /** Empty for one traveller's declaration. */
  groupMembers: readonly GroupMemberEntry[];
  /** With this save the traveller confirms the declaration. */
  isFinal: boolean;
  /** The bill of the save before. */
  invoiceKey?: string;
}

/** The rows of one member of a group. */
export interface MemberMovementPair {
  arrival_member: ArrivalMovement;
  visa_member: VisaMovement | null;
}

/** What an application that a save leaves alone is told: the declaration that it belongs to. */
export type VisaLink = Pick<VisaMovement, 'key' | 'arrival_header_key' | 'arrival_movement_key' | 'updated_at' | 'updated_by'>;

/** The records of one save of a declaration. */
export interface ArrivalMovementSet {
  arrivalHeader: ArrivalMovement;
  /** The row of one traveller's declaration; a group has `memberDetails`. */
  arrivalDetail?: ArrivalMovement;
  visaHeader: VisaMovement | null;
  visaDetail?: VisaMovement | null;
  invoiceMovement: Invoice | null;
  memberDetails?: MemberMovementPair[];
  visaLinks: VisaLink[];
  /** The form's files as the server has them. In the form's state they aren't uploaded a second time. */
  uploadedFiles: UploadedFiles;
  /** What the next save gets when writing this one fails: the same keys and numbers, but no status that nobody has stored. */
  retry: Partial<ArrivalSave>;
}

/** One save on its way: what its records share. */
export interface ArrivalBuild {
  save: ArrivalSave;
  services: ArrivalBuildServices;
  stamp: SaveStamp;
  files: UploadedFiles;
  /** The declaration's rows as the server has them, without deleted ones. */
  stored: ArrivalMovement[];
  /** The declaration's header as the server has it, else that of the previous save. */
  header: ArrivalMovement | null;
  /** The server has taken the stored rows over: this save goes beside them, under new keys. */
  isPosted: boolean;
  isVisaPosted: boolean;
  headerKey: string;
  /** Null for a declaration without a visa application. */
  visaHeaderKey: string | null;
  isFeeWaived: boolean;
  /** The fields that all rows have alike, those of the visa application too. */
  shared: Partial<ArrivalMovement>;
  /** The fields that the declaration's own rows have alike. */
  trip: Partial<ArrivalMovement>;
}
