import {
  type DocumentReference,
  getDocFromServer,
  getDocsFromServer,
  type Query,
  query,
  type QueryConstraint,
  where,
} from '@/services/references';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { pushToArray, pushToObject } from '@/shared/utilities/snapshots';

/** Records whose fields have these values. A value that is missing asks for an empty one. */
export const matching = (fields: Record<string, unknown>): QueryConstraint[] =>
  Object.entries(fields).map(([field, value]) => where(field, '==', value ?? ''));

/** The answer is the server's own, never what this device remembers. */
export async function readRows<Row>(source: Query, ...constraints: QueryConstraint[]): Promise<Row[]> {
  return pushToArray<Row>(await raceTimeOut(getDocsFromServer(query(source, ...constraints))));
}

export async function readRow<Row>(place: DocumentReference): Promise<Row | null> {
  return pushToObject<Row>(await raceTimeOut(getDocFromServer(place)));
}
