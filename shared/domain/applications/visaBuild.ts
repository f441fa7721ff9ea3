import type { ArrivalMovement } from '../records/arrival';
import type { Profile, TravellerDetail } from '../records/traveller';
import type { Trip } from '../records/trip';
import type { VisaMovement } from '../records/visa';
import type { SaveStamp } from '../saves/authorship';
import type { Costs } from '../bills/amounts';
import type { BuildServices } from '../saves/buildServices';
import type { FormSave, SavedForm } from '../saves/formSave';
import type { GroupMember } from '../forms/formValues';
import type { UploadedFiles } from '../saves/formUploads';

export interface VisaBuildServices extends BuildServices {
  /** The traveller profiles with these keys; profiles that can't be read are left out. */
  getGroupMemberProfiles: (keys: readonly string[]) => Promise<readonly Profile[]>;
}

/** The records of one save of a visa application. */
export interface VisaRecordSet extends SavedForm {
  visaHeader: VisaMovement;
  /** The rows of a group's members, in the form's order. */
  memberDetails?: VisaMovement[];
  declared?: ChoiceCopy[];
}

/** Tells a declaration which visa its traveller applies for now, and with which answers. */
export type ChoiceCopy = Partial<Trip> &
  TravellerDetail &
  Pick<ArrivalMovement, 'key' | 'keywords' | 'groupName' | 'groupLeader' | 'visaOption' | 'visaType' | 'updated_at' | 'updated_by'> &
  Pick<ArrivalMovement, 'dateOfArrival' | 'dateArrivalKey' | 'dateArrivalTimeStampKey' | 'dateDoreduruDeparture' | 'stay_duration'>;

/** The rows of the application that aren't deleted, as the server has them. */
export interface StoredRows {
  header?: VisaMovement;
  travellers: readonly VisaMovement[];
}

/** A save in progress, with everything that its records share. */
export interface VisaBuild {
  save: FormSave;
  /** Empty when one traveller applies alone. */
  members: readonly GroupMember[];
  stored: StoredRows;
  services: VisaBuildServices;
  stamp: SaveStamp;
  files: UploadedFiles;
  headerKey: string;
  costs: Costs;
  /** The server has taken the stored rows over, so this save writes new rows under new keys. */
  isPosted: boolean;
  /** A confirmed group with nothing to pay online goes to the officers at once. */
  isGroupHandedIn: boolean;
  /** The fields that are the same in every row. */
  shared: Partial<VisaMovement>;
}

type Row = Partial<VisaMovement> | null | undefined;

/** A field's value in the first row that has one. */
export const firstOf = <Field extends keyof VisaMovement>(field: Field, ...rows: readonly Row[]) => rows.map((row) => row?.[field]).find(Boolean) ?? null;

/**
 * An application keeps its link to the declaration that it belongs to. `row` is the stored row, if there is one: a form may still know a declaration
 * that was deleted since.
 */
export const arrivalLink = (row: Row) => ({
  arrival_header_key: row?.arrival_header_key ?? null,
  arrival_movement_key: row?.arrival_movement_key ?? null,
});

/** Asks for an application number. A draft can be saved without a number, a confirmed application can't. */
export async function drawApplicationNumber({ isFinal }: Pick<FormSave, 'isFinal'>, services: BuildServices, applicationKey?: string): Promise<string | null> {
  if (!isFinal) return services.getApplicationNumber(applicationKey).catch(() => null);
  const number = await services.getApplicationNumber(applicationKey);
  if (!number) throw new Error('There is no application number');
  return number;
}
