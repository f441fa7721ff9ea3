import { randomUUID } from 'node:crypto';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import type { ServerContext } from '../context';
import { dayKey } from '../days';
import { sendPush } from '../push/messages';

/** A notice for the account that has made an application. The app opens the application from it. */
export function noticeFor(context: ServerContext, row: VisaMovement, title: string, body: string) {
  const now = context.clock.now();
  const key = randomUUID();
  const record = {
    key,
    title,
    body,
    notifyTo: row.created_by ? [row.created_by] : [],
    notifyBy: { key: 'officers', displayName: 'Immigration', photoURL: null },
    detailKey: row.key,
    headerKey: row.headerKey,
    status: STATUS_OBJ.ACTIVE,
    date_key: dayKey(now),
    created_at: now,
    updated_at: now,
  };
  return { path: `notifications/${key}`, record };
}

/** Tells the phones of stored notices. A locked phone shows these messages too, so they say nothing about the traveller. */
export function pushNotices(context: ServerContext, notices: readonly ReturnType<typeof noticeFor>[]): void {
  for (const { record } of notices) {
    const { key, title, notifyTo } = record;
    for (const to of notifyTo) sendPush(context, { to, data: { title, body: 'Open Orvanta to see it.', key, outuid: 'officers' } });
  }
}
