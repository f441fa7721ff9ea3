import type { Edition } from '../edition';
import type { PaymentConfig } from '../paymentOptions';
import type { Invoice } from '../records/invoice';
import type { Profile } from '../records/traveller';
import type { VisaMovement } from '../records/visa';
import type { SaveStamp } from './authorship';
import type { BuildServices } from './buildServices';
import type { UploadedFiles } from './formUploads';

export interface VisaBuildServices extends BuildServices {
  /** The traveller profiles of these keys, as far as they are to be had. */
  getGroupMemberProfiles: (keys: readonly string[]) => Promise<readonly Profile[]>;
}

/** The state of a visa form, which may hold a stored row's other fields too. */
export type VisaForm = Partial<VisaMovement> & { isKhmerCitizen?: boolean | null };

/** A member of a group: a stored row, or what the member form gave, which names the profile and no row. */
export type MemberEntry = Partial<VisaMovement>;

export interface VisaSave {
  edition: Edition;
  form: VisaForm;
  /** The key of the signed-in person. */
  uid: string;
  config: PaymentConfig | null;
  isCounter: boolean;
  /** The rows of the previous save, or of the application that the form opened; null for a new one. */
  header: VisaMovement | null;
  detail: VisaMovement | null;
  /** Empty for one traveller's application. */
  groupMembers: readonly MemberEntry[];
  /** With this save the traveller confirms the application. */
  isFinal: boolean;
  /** The bill of the save before. */
  invoiceKey?: string;
}

export interface VisaRecordSet {
  headerMovement: VisaMovement;
  /** The row of one traveller's application; a group has `memberDetails`. */
  detailMovement?: VisaMovement;
  memberDetails?: VisaMovement[];
  invoiceMovement: Invoice | null;
  /** The form's files as the server has them. In the form's state they aren't uploaded a second time. */
  uploadedFiles?: UploadedFiles;
  /** What the next save gets when writing this one fails: the same keys and numbers, but no status that nobody has stored. */
  retry: Pick<VisaSave, 'header' | 'detail' | 'groupMembers' | 'invoiceKey'>;
}

export interface StoredRows {
  header?: VisaMovement;
  detail?: VisaMovement;
}

/** One save on its way: what its records share. */
export interface VisaBuild {
  save: VisaSave;
  stored: StoredRows;
  services: VisaBuildServices;
  stamp: SaveStamp;
  files: UploadedFiles;
  headerKey: string;
  isFeeWaived: boolean;
  /** The server has taken the stored rows over: this save goes beside them, under new keys. */
  isPosted: boolean;
  /** A confirmed group with nothing to pay online goes to the officers at once. */
  isGroupHandedIn: boolean;
  /** The fields that every row has alike. */
  shared: Partial<VisaMovement>;
}

type Row = Partial<VisaMovement> | null | undefined;

/** A field's value in the first row that has one. */
export const firstOf = <Field extends keyof VisaMovement>(field: Field, ...rows: readonly Row[]) =>
  rows.map((row) => row?.[field]).find(Boolean) ?? null;

/** The declaration that an application belongs to stays with it. */
export const arrivalLink = (...rows: readonly Row[]) => ({
  arrival_header_key: firstOf('arrival_header_key', ...rows),
  arrival_movement_key: firstOf('arrival_movement_key', ...rows),
});

/** Draws a number; a confirmed application is never left without one. */
export async function drawApplicationNumber({ isFinal }: Pick<VisaSave, 'isFinal'>, services: BuildServices): Promise<string | null> {
  const number = await services.getApplicationNumber();
  if (!number && isFinal) throw new Error('There is no application number');
  return number;
}
