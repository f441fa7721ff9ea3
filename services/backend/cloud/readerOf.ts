import type { Cloud } from '@/services/cloud';
import type { DocumentReference, Query, QueryConstraint } from '@/services/references';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { pushToArray, pushToObject } from '@/shared/utilities/snapshots';
import type { Live } from '../types';

/**
 * Without a connection the cloud's script answers from this device's memory. An empty answer from there doesn't
 * mean that the server has nothing, so this option makes the script report again when the server has answered.
 */
const LIVE = { includeMetadataChanges: true };

/** Functions that read documents. `readRows` and `readRow` always ask the server, never the memory of this device. */
export const readerOf = ({ getDocFromServer, getDocsFromServer, onSnapshot, query, where }: Cloud) => ({
  /** Finds records whose fields have these values. A missing value finds records where the field is the empty text. */
  matching: (fields: Record<string, unknown>): QueryConstraint[] => Object.entries(fields).map(([field, value]) => where(field, '==', value ?? '')),

  readRows: async <Row>(source: Query, ...constraints: QueryConstraint[]): Promise<Row[]> =>
    pushToArray<Row>(await raceTimeOut(getDocsFromServer(query(source, ...constraints)))),

  readRow: async <Row>(place: DocumentReference): Promise<Row | null> => pushToObject<Row>(await raceTimeOut(getDocFromServer(place))),

  liveRows:
    <Row>(source: Query, ...constraints: QueryConstraint[]): Live<Row[]> =>
    (listener, onError) =>
      onSnapshot(
        query(source, ...constraints),
        LIVE,
        (snapshot) => {
          if (!snapshot.empty || !snapshot.metadata.fromCache) listener(pushToArray<Row>(snapshot));
        },
        onError,
      ),

  liveRow:
    <Row>(place: DocumentReference): Live<Row | null> =>
    (listener, onError) =>
      onSnapshot(
        place,
        LIVE,
        (snapshot) => {
          if (snapshot.exists() || !snapshot.metadata.fromCache) listener(pushToObject<Row>(snapshot));
        },
        onError,
      ),
});
