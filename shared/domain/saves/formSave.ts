import type { Edition } from '../edition';
import type { FormValues, GroupMember } from '../forms/formValues';
import type { PaymentConfig } from '../visas/paymentOptions';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { Stored } from '../records/values';
import type { VisaMovement } from '../records/visa';

/** The records that belong to a form. Each save gets the records of the previous save, so that there is never a second submission, number or bill. */
export interface FormRows {
  /** Empty for a visa application that belongs to no declaration. */
  arrivalHeader?: ArrivalMovement | null;
  /** Only for one traveller; the same is true of `visaDetail`. */
  arrivalDetail?: ArrivalMovement | null;
  visaHeader?: VisaMovement | null;
  visaDetail?: VisaMovement | null;
  /** Every member who may have rows on the server, including members who were removed from the form. */
  groupMembers?: readonly GroupMember[];
}

export interface FormSave extends FormRows {
  edition: Edition;
  form: FormValues;
  /** The fields that the traveller has changed since the last save. What a group's members have typed is in their `typed`. */
  typed?: readonly (keyof FormValues)[];
  /** The account of the signed-in person. */
  uid: string;
  config: (PaymentConfig & Stored<{ disable_visa_online: boolean }>) | null;
  isCounter: boolean;
  /** Whether the traveller confirms the form with this save. */
  isFinal: boolean;
}

/** The results that every save has, whatever the form is for. */
export interface SavedForm {
  visaHeader: VisaMovement | null;
  /** The row of a traveller who applies alone; a group has a row for each member. */
  visaDetail?: VisaMovement | null;
  invoiceMovement: Invoice | null;
  /** An earlier bill that nobody owes any more. */
  withdrawnBill?: Invoice | null;
  /** Members who were removed from the group: their rows have to be deleted. */
  removed: readonly GroupMember[];
  /** The values that the form takes over, such as the uploaded files and the saved members, so that no file is uploaded twice. */
  values: FormValues;
  /** What the next save gets when the server has stored this save … */
  next: FormRows;
  /** … and when it hasn't: the same keys and numbers, but no status that isn't stored. */
  retry: FormRows;
}
