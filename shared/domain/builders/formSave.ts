import type { Edition } from '../edition';
import type { PaymentConfig } from '../paymentOptions';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { Stored } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { Status } from '../statuses';
import type { UploadedFiles } from './formUploads';

/** A member of a group as its form holds them. Members are told apart by `profile_key` alone. */
export type GroupMember = Partial<ArrivalMovement & VisaMovement> &
  Stored<{
    /** The member's own rows, of the declaration and of the visa application. Forms needn't keep them: a save knows them from the one before. */
    arrival_key: string;
    visa_key: string;
    /** How far the member's visa application has come. */
    visaStatus: Status;
  }>;

/**
 * What forms ask for, all in one flat record. The names are those of the stored records, so that
 * pages serve every form and builders read the values as they are. It may hold a row's other fields too.
 */
export type FormValues = Partial<ArrivalMovement & VisaMovement> & {
  members?: readonly GroupMember[];
  /** `hotelNumber` is a hotel's telephone or that of a private home; this is the other one, while the traveller looks at both. */
  otherHotelNumber?: string | null;
};

/** The records that belong to a form. Each save gets those of the one before, so that there is never a second submission, number or bill. */
export interface FormRows {
  /** A visa application by itself has no declaration. */
  arrivalHeader?: ArrivalMovement | null;
  /** One traveller's row only, as is `visaDetail`. */
  arrivalDetail?: ArrivalMovement | null;
  visaHeader?: VisaMovement | null;
  visaDetail?: VisaMovement | null;
  /** Every member of whom the server may have rows, also those who are no longer in the form. */
  groupMembers?: readonly GroupMember[];
}

export interface FormSave extends FormRows {
  edition: Edition;
  form: FormValues;
  /** The key of the signed-in person. */
  uid: string;
  config: (PaymentConfig & Stored<{ disable_visa_online: boolean }>) | null;
  isCounter: boolean;
  /** With this save the traveller confirms the form. */
  isFinal: boolean;
}

/** What every save makes, whatever the form is for. */
export interface SavedForm {
  visaHeader: VisaMovement | null;
  /** The row of one traveller; a group has its members' rows. */
  visaDetail?: VisaMovement | null;
  invoiceMovement: Invoice | null;
  /** Members who were taken out of the group: their rows have to go. */
  removed: readonly GroupMember[];
  /** What the form takes over: its files and members as the server has them, so that nothing is uploaded a second time. */
  values: Partial<UploadedFiles> & Pick<FormValues, 'members'>;
  /** What the next save gets when this one has arrived … */
  next: FormRows;
  /** … and when it hasn't: the same keys and numbers, but no status that nobody has stored. */
  retry: FormRows;
}
