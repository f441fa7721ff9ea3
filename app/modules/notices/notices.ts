import { askServer, followServer } from '@/services/backend/askServer';
import type { Stored, TimeValue } from '@/shared/domain/records/values';
import { strings } from '@/shared/i18n/catalogue';
import { openRoute, type RouteOpener } from '@/shared/routes';

/** Something that the officers tell an account, `notifications/<key>`. */
export type Notice = Stored<{
  key: string;
  title: string;
  body: string;
  notifyBy: Stored<{ photoURL: string }>;
  /** The traveller's row of the visa application that it is about. */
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

/** Opens what a notice is about, if it is about anything. */
export function openNotice({ detailKey, title, body }: Notice, navigation: RouteOpener): void {
  if (!detailKey) return;
  openRoute(navigation, 'DETAIL_E_VISA_INFO', { title: title?.trim() || strings('instructions2'), selectedEVisaKey: detailKey, notice: body?.trim() });
}
