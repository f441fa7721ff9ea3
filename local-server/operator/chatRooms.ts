import type { VisaMovement } from '@/shared/domain/records/visa';
import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import type { ServerContext } from '../context';
import { nameOf, type RecordWrite } from './applications';

/** Opens the room in which a traveller under review talks with the officers. The room has the key of the traveller's row. Writes nothing if the room exists. */
export function openRoom(context: ServerContext, row: VisaMovement): RecordWrite[] {
  const path = `contact_room_chat/${row.key}`;
  if (context.documents.read(path)) return [];
  const now = context.clock.now();
  const record = {
    key: row.key,
    name: nameOf(row),
    photoURL: null,
    room_type: { key: 1 },
    contact_keys: [row.created_by],
    created_by_key: row.created_by,
    last_message: null,
    last_seen_at: null,
    isPin: false,
    total_notify: 0,
    total_notify_remain: 0,
    status: STATUS_OBJ.ACTIVE,
    created_at: now,
    updated_at: now,
    sync_at: now,
  };
  return [{ path, record }];
}
