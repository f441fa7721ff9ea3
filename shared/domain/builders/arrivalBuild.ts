import type { Edition } from '../edition';
import type { PaymentConfig } from '../paymentOptions';
import type { ProfileParams } from '../recordMappers';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { VisaMovement } from '../records/visa';
import type { BuildServices } from './buildServices';
import type { UploadedFiles } from './formUploads';

export interface ArrivalBuildServices extends BuildServices {
  /** Every row of a declaration: its header and its travellers, deleted ones included. */
  getArrivalsByHeaderKey(headerKey: string): Promise<ArrivalMovement[]>;
}

/** The state of a declaration form, which may hold a stored row's other fields too. */
export type ArrivalFormState = Partial<ArrivalMovement>;

/** A member of a group as its form holds it. `key` is that of a stored row, where there is one. */
export type GroupMemberEntry = ProfileParams &
  Pick<
    ArrivalFormState,
    | 'visaOption'
    | 'visaType'
    | 'confirmDeclaration'
    | 'overLimitMoney'
    | 'haveGoodToDeclare'
    | 'exist_visa_no'
    | 'exist_visa_issue_date'
    | 'exist_visa_expire_date'
    | 'exist_visa_file'
    | 'refOtherDocumentsFiles'
    | 'declarationAnswers'
    | 'goodDeclarations'
    | 'created_at'
    | 'created_by'
  > &
  Partial<Pick<VisaMovement, 'qty' | 'price' | 'fee' | 'total_amount'>> & {
    /** The member's row of the declaration; missing until it is saved. */
    arrival_key?: string | null;
    /** The member's row of the visa application. */
    visa_key?: string | null;
  };

/** One save of a declaration. The rows are those of the previous save, or of the declaration that the form opened. */
export interface ArrivalSave {
  edition: Edition;
  form: ArrivalFormState;
  /** The key of the signed-in person. */
  uid: string;
  config: PaymentConfig | null;
  isCounter: boolean;
  arrivalHeader: ArrivalMovement | null;
  arrivalDetail: ArrivalMovement | null;
  visaHeader: VisaMovement | null;
  visaDetail: VisaMovement | null;
  /** With this save the traveller confirms the declaration. */
  isFinal: boolean;
  /** The bill of a save that failed. */
  invoiceKey?: string;
}

/** The rows of one member of a group. */
export interface MemberMovementPair {
  arrival_member: ArrivalMovement;
  visa_member: VisaMovement | null;
}

/** The records of one save of a declaration. */
export interface ArrivalMovementSet {
  arrivalHeader: ArrivalMovement;
  /** The row of one traveller's declaration; a group has `memberDetails`. */
  arrivalDetail?: ArrivalMovement;
  visaHeader: VisaMovement | null;
  visaDetail?: VisaMovement | null;
  invoiceMovement: Invoice | null;
  memberDetails?: MemberMovementPair[];
  /** What applications that this save leaves alone are told: to which declaration they belong. */
  visaLinks: Partial<VisaMovement>[];
  /** The form's files as the server has them. In the form's state they aren't uploaded a second time. */
  uploadedFiles: UploadedFiles;
  /** What the next save gets when writing this one fails: the same keys and numbers, but no status that nobody has stored. */
  retry: Partial<ArrivalSave>;
}
