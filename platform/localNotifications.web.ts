import { announce } from './announce';
import type { LocalNotification, NotificationChannel } from './localNotifications.types';

export type { LocalNotification, NotificationChannel } from './localNotifications.types';

let badge = 0;
const listeners = new Set<(data: LocalNotification['data']) => void>();

export const createChannel = async (_channel: NotificationChannel): Promise<void> => {};

export async function showNotification(notification: LocalNotification): Promise<void> {
  announce('notification', notification);
  if ('Notification' in window && Notification.permission === 'granted') {
    try {
      const shown = new Notification(notification.title, { body: notification.body, data: notification.data });
      shown.onclick = () => {
        shown.close();
        window.focus();
        listeners.forEach((listener) => listener(notification.data));
      };
    } catch {
      // Chrome on Android refuses notices that a page shows by itself.
    }
  }
}

/** Calls back with the data of each notice that the person presses. */
export function subscribeNoticePress(listener: (data: LocalNotification['data']) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const readBadge = async (): Promise<number> => badge;

/** Shows on the icon of an installed page only. */
export async function setBadge(count: number): Promise<void> {
  badge = count;
  await navigator.setAppBadge?.(count).catch(() => {});
}
