import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2, VISA_STATUS_OBJ, type Status } from '@/shared/domain/statuses/statuses';
import type { ServerContext } from '../context';
import type { PlainRecord } from '../documents/types';

export const applications = 'cam_visa_online_movement';
const declarations = 'cam_arrival_movement';

export interface RecordWrite {
  path: string;
  record: PlainRecord;
}

export const findRow = (context: ServerContext, key: string): VisaMovement | undefined =>
  context.documents.get(`${applications}/${key}`) as VisaMovement | undefined;

/** The header and the travellers of one application, without removed ones. */
export const rowsOf = (context: ServerContext, headerKey: string): VisaMovement[] =>
  context.documents.find(applications, { headerKey, isDeleted: false }) as VisaMovement[];

/** What a declaration becomes when the visa that it waits for moves on, and from where. */
const declarationSteps: Record<number, { from: Status; to: Status }> = {
  [VISA_STATUS_OBJ.REVIEW.key]: { from: STATUS_OBJ_V2.PENDING, to: STATUS_OBJ_V2.IN_REVIEW },
  [VISA_STATUS_OBJ.GRANTED.key]: { from: STATUS_OBJ_V2.IN_REVIEW, to: STATUS_OBJ_V2.ACTIVE },
  [VISA_STATUS_OBJ.REJECTED.key]: { from: STATUS_OBJ_V2.IN_REVIEW, to: STATUS_OBJ_V2.REJECTED },
};

/** A visa may be paid for before the declaration is filled in: one traveller confirms it, a group has come to its last question. */
const isFinished = ({ isConfirmed, type, lastCity }: ArrivalMovement): boolean => Boolean(isConfirmed || (isOneOf(type, E_FORM_TYPE.GROUP) && lastCity));

/** Moves a row of an application to a status, and with it the declaration records that name it as their visa. */
export function moveRow(context: ServerContext, { key }: VisaMovement, status: Status, changes: PlainRecord = {}): RecordWrite[] {
  const updated_at = context.clock.now();
  const step = declarationSteps[status.key];
  const declared = context.documents.find(declarations, { visa_key: key, isDeleted: false, 'status.key': step?.from.key }) as ArrivalMovement[];
  const waiting = declared.filter((record) => !isOneOf(record.status, STATUS_OBJ_V2.PENDING) || isFinished(record));
  return [
    { path: `${applications}/${key}`, record: { ...changes, status, updated_at } },
    ...waiting.map((record) => ({ path: `${declarations}/${record.key}`, record: { status: step?.to, updated_at } })),
  ];
}

export const nameOf = (person: { surname?: string | null; givenName?: string | null }): string => [person.surname, person.givenName].filter(Boolean).join(' ');
