import type { ArrivalMovement } from '../records/arrival';
import type { VisaMovement } from '../records/visa';
import type { SaveStamp } from '../saves/authorship';
import type { Costs } from '../bills/amounts';
import type { BuildServices } from '../saves/buildServices';
import type { FormSave, SavedForm } from '../saves/formSave';
import type { UploadedFiles } from '../saves/formUploads';

/** The rows of one member of a group. */
export interface MemberMovementPair {
  arrival_member: ArrivalMovement;
  visa_member: VisaMovement | null;
}

/**
 * Links an application to its declaration, or ends this link. The save changes nothing else in the application, except that it may note the payment, or
 * take the application off a bill.
 */
export type VisaLink = Pick<
  VisaMovement,
  'key' | 'arrival_header_key' | 'arrival_movement_key' | 'invoice_id' | 'status' | 'transaction_status' | 'updated_at' | 'updated_by'
>;

/** The records of one save of a declaration. */
export interface ArrivalMovementSet extends SavedForm {
  arrivalHeader: ArrivalMovement;
  /** The row of one traveller's declaration; a group has `memberDetails`. */
  arrivalDetail?: ArrivalMovement;
  memberDetails?: MemberMovementPair[];
  visaLinks: VisaLink[];
}

/** A save in progress, with everything that its records share. */
export interface ArrivalBuild {
  save: FormSave;
  services: BuildServices;
  stamp: SaveStamp;
  files: UploadedFiles;
  /** The declaration's rows on the server, without deleted ones. */
  stored: ArrivalMovement[];
  /** The declaration's header on the server, or else the header from the previous save. */
  header: ArrivalMovement | null;
  /** The server has taken the stored rows over, so this save writes new rows under new keys. */
  isPosted: boolean;
  headerKey: string;
  /** Null for a declaration without a visa application. */
  visaHeaderKey: string | null;
  costs: Costs;
  /** The fields that are the same in all rows, including the rows of the visa application. */
  shared: Partial<ArrivalMovement>;
  /** The fields that are the same in all rows of the declaration. */
  trip: Partial<ArrivalMovement>;
}
