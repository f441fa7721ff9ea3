import { announce } from './announce';
import type { LocalNotification, NotificationChannel } from './localNotifications.types';

export type { LocalNotification, NotificationChannel } from './localNotifications.types';

let badge = 0;

export const createChannel = async (_channel: NotificationChannel): Promise<void> => {};

export async function showNotification(notification: LocalNotification): Promise<void> {
  announce('notification', notification);
  if ('Notification' in window && Notification.permission === 'granted') {
    try {
      new Notification(notification.title, { body: notification.body, data: notification.data });
    } catch {
      // Chrome on Android refuses notices that a page shows by itself.
    }
  }
}

export const readBadge = async (): Promise<number> => badge;

/** Shows on the icon of an installed page only. */
export async function setBadge(count: number): Promise<void> {
  badge = count;
  await navigator.setAppBadge?.(count).catch(() => {});
}
