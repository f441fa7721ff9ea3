import type { Edition } from '../edition';
import type { FormValues, GroupMember } from '../forms/formValues';
import type { PaymentConfig } from '../visas/paymentOptions';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { Stored } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { UploadedFiles } from './formUploads';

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
  /** An earlier bill that nobody owes any more. */
  withdrawnBill?: Invoice | null;
  /** Members who were taken out of the group: their rows have to go. */
  removed: readonly GroupMember[];
  /** What the form takes over: its files and members as the server has them, so that nothing is uploaded a second time. */
  values: Partial<UploadedFiles> & Pick<FormValues, 'members'>;
  /** What the next save gets when this one has arrived … */
  next: FormRows;
  /** … and when it hasn't: the same keys and numbers, but no status that nobody has stored. */
  retry: FormRows;
}
