import { openCloud } from '@/services/cloud';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { followShared } from '@/storage/sync/follow';
import { camArrivalMovement } from '@/storage/tables/camArrivalMovement';

const heard: Record<'row' | 'document', Map<string, number>> = { row: new Map(), document: new Map() };

/** Records when a query of the tables shows a change of the record, and when the cloud's own listener is told of it. */
export async function watchRecord(uid: string, key: string): Promise<void> {
  const { cam_arrival_movement_ref, doc, onSnapshot } = await openCloud();
  followShared(camArrivalMovement, uid);
  CamArrivalMovementDAO.observe({ where: [['key', '=', key]] }, ([row]) => heard.row.set(row?.surname ?? '', Date.now()));
  onSnapshot(doc(cam_arrival_movement_ref(), key), (document) => heard.document.set(String(document.get('surname')), Date.now()));
}

/** The times at which the record with this name arrived in the tables and at the listener. */
export async function heardOf(name: string): Promise<[row: number, document: number]> {
  while (!heard.row.has(name) || !heard.document.has(name)) await new Promise((resolve) => setTimeout(resolve, 5));
  return [heard.row.get(name)!, heard.document.get(name)!];
}
