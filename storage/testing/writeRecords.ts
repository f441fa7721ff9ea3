/*
 * Sends records to the local server's commit endpoint in batches, one after another.
 */
import { toFields } from '../../local-server/documents/plain';

const DATABASE = 'projects/demo-orvanta/databases/(default)/documents';
const MOST = 500;

/** Writes records as the operator does, without the access rules. Records without a time get the server's time. */
export async function writeRecords(serverUrl: string, collection: string, records: readonly ({ key: string } & Record<string, unknown>)[]): Promise<void> {
  // 1,200 records go out as 500, 500 and 200; an empty list sends nothing.
  for (let start = 0; start < records.length; start += MOST) {
    const writes = records.slice(start, start + MOST).map((record) => ({
      update: { name: `${DATABASE}/${collection}/${record.key}`, fields: toFields(record) },
      updateTransforms: 'updated_at' in record ? [] : [{ fieldPath: 'updated_at', setToServerValue: 'REQUEST_TIME' }],
    }));
    const answer = await fetch(new URL(`/v1/${DATABASE}:commit`, serverUrl), {
      method: 'POST',
      headers: { authorization: 'Bearer owner', 'content-type': 'application/json' },
      body: JSON.stringify({ writes }),
    });
    // Stops at the first refused batch. The batches before it stay written, because each is a
    // commit of its own.
    if (!answer.ok) throw new Error(`The records were refused: ${await answer.text()}`);
  }
}
