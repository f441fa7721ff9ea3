import { askServer, followServer } from '@/services/backend/askServer';
import type { Stored, TimeValue } from '@/shared/domain/records/values';
import { strings } from '@/shared/i18n/catalogue';
import { openRoute, type RouteOpener } from '@/shared/routes';

/** A message from the officers to an account, `notifications/<key>`. */
export type Notice = Stored<{
  key: string;
  title: string;
  body: string;
  notifyBy: Stored<{ photoURL: string }>;
  /** The key of the traveller's row in the visa application to which the notice belongs. */
  detailKey: string;
  created_at: TimeValue;
}> & { id: string };

/** The account's newest notices, live. */
export const watchNotices = followServer({
  global: ({ limit, liveRows, notificationRef, orderBy, where }, account: string, count: string) =>
    liveRows<Notice>(notificationRef(), where('notifyTo', 'array-contains', account), orderBy('created_at', 'desc'), limit(Number(count))),
});

export const fetchNotice = askServer({
  global: ({ doc, notificationRef, readRow }, key: string) => readRow<Notice>(doc(notificationRef(), key)),
});

/** Opens the visa application to which a notice belongs. Other notices open nothing. */
export function openNotice({ detailKey, title, body }: Notice, navigation: RouteOpener): void {
  if (!detailKey) return;
  openRoute(navigation, 'DETAIL_E_VISA_INFO', { title: title?.trim() || strings('instructions2'), selectedEVisaKey: detailKey, notice: body?.trim() });
}
