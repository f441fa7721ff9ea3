import { isComplete } from '@/shared/domain/declarations/arrivalProgress';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { groupState } from '@/shared/domain/groups/groupState';
import { isOneOf, STATUS_OBJ_V2, VISA_STATUS_OBJ, type Status } from '@/shared/domain/statuses/statuses';
import type { ServerContext } from '../context';
import { isHeldBy } from '../documents/holders';
import type { PlainRecord } from '../documents/types';

export const applications = 'cam_visa_online_movement';
const declarations = 'cam_arrival_movement';

export interface RecordWrite {
  path: string;
  record: PlainRecord;
}

export const findRow = (context: ServerContext, key: string): VisaMovement | undefined =>
  context.documents.get(`${applications}/${key}`) as VisaMovement | undefined;

/** The rows of one application: the header and the travellers, without deleted rows. */
export const rowsOf = (context: ServerContext, headerKey: string): VisaMovement[] =>
  context.documents.find(applications, { headerKey, isDeleted: false }) as VisaMovement[];

/** For each new status of a visa, the step of the declaration that waits for the visa. */
const declarationSteps: Record<number, { from: Status; to: Status }> = {
  [VISA_STATUS_OBJ.REVIEW.key]: { from: STATUS_OBJ_V2.PENDING, to: STATUS_OBJ_V2.IN_REVIEW },
  [VISA_STATUS_OBJ.GRANTED.key]: { from: STATUS_OBJ_V2.IN_REVIEW, to: STATUS_OBJ_V2.ACTIVE },
  [VISA_STATUS_OBJ.REJECTED.key]: { from: STATUS_OBJ_V2.IN_REVIEW, to: STATUS_OBJ_V2.REJECTED },
};

export interface Move {
  row: VisaMovement;
  status: Status;
  changes?: PlainRecord;
}

/** Gives rows of an application a new status. */
export function moveApplication(context: ServerContext, moves: readonly Move[]): RecordWrite[] {
  const updated_at = context.clock.now();
  return moves.map(({ row, status, changes }) => ({ path: `${applications}/${row.key}`, record: { ...changes, status, updated_at } }));
}

/**
 * Moves the declarations of these travellers along with their visas. A visa may be handed in before its declaration is complete. A declaration's header
 * follows its travellers.
 */
export function moveDeclarations(context: ServerContext, moves: readonly Move[]): RecordWrite[] {
  const updated_at = context.clock.now();
  const declared = new Map<string, ArrivalMovement>();
  for (const { row, status } of moves) {
    const step = declarationSteps[status.key];
    const named = context.documents.find(declarations, { visa_key: row.key, isHeader: false, isDeleted: false, 'status.key': step?.from.key });
    for (const record of named as ArrivalMovement[]) {
      // A declaration can name any application, but only the traveller's own one decides about it.
      const waits = isHeldBy(row, record) && (!isOneOf(record.status, STATUS_OBJ_V2.PENDING) || isComplete(record));
      if (waits) declared.set(record.key, { ...record, status: step!.to });
    }
  }
  const headers = new Set([...declared.values()].map(({ headerKey }) => headerKey));
  const headerMoves = [...headers].map((key) => {
    const travellers = context.documents.find(declarations, { headerKey: key, isHeader: false, isDeleted: false }) as ArrivalMovement[];
    return { key, status: groupState(travellers.map((row) => (declared.get(row.key) ?? row).status)) };
  });
  return [...declared.values(), ...headerMoves].map(({ key, status }) => ({ path: `${declarations}/${key}`, record: { status, updated_at } }));
}

export const nameOf = (person: { surname?: string | null; givenName?: string | null }): string => [person.surname, person.givenName].filter(Boolean).join(' ');
