import { announce } from './announce';
import type { LocalNotification, NotificationChannel } from './localNotifications.types';

export type { LocalNotification, NotificationChannel } from './localNotifications.types';

type PressListener = (data: LocalNotification['data']) => void;

let badge = 0;
const listeners = new Set<PressListener>();

/** The key of the notice whose press has opened this page, until a listener was told. */
let pressed = addressOfThisPage().searchParams.get('notice');

/** The address with which the page was opened. `location` may already have changed, because each screen writes its name there. */
function addressOfThisPage() {
  const [page] = performance.getEntriesByType('navigation');
  return new URL(page?.name ?? window.location.href);
}

export const createChannel = async (_channel: NotificationChannel): Promise<void> => {};

export async function showNotification(notification: LocalNotification): Promise<void> {
  announce('notification', notification);
  if (!('Notification' in window) || Notification.permission !== 'granted') return;
  const { title, body, data } = notification;
  // A press on a notice of the service worker works even when the page is closed, and several tabs together show only one notice.
  const registration = await navigator.serviceWorker?.getRegistration();
  if (registration?.active) return registration.showNotification(title, { body, data, tag: data.key });
  try {
    const shown = new Notification(title, { body, data, tag: data.key });
    shown.onclick = () => {
      shown.close();
      window.focus();
      listeners.forEach((listener) => listener(data));
    };
  } catch {
    // Chrome on Android shows notices of the service worker only.
  }
}

/** Calls back with the data of each notice that the person presses, also of a notice that opened this page. */
export function subscribeNoticePress(listener: PressListener): () => void {
  const hear = ({ data }: MessageEvent<{ notice?: string }>) => {
    if (data.notice) listener({ key: data.notice });
  };
  listeners.add(listener);
  navigator.serviceWorker?.addEventListener('message', hear);
  if (pressed) listener({ key: pressed });
  pressed = null;
  return () => {
    listeners.delete(listener);
    navigator.serviceWorker?.removeEventListener('message', hear);
  };
}

/** Removes all notices that the device still shows. */
export async function forgetNotices(): Promise<void> {
  const registration = await navigator.serviceWorker?.getRegistration();
  for (const notice of (await registration?.getNotifications()) ?? []) notice.close();
}

export const readBadge = async (): Promise<number> => badge;

/** Only an installed page has an icon that shows the number. */
export async function setBadge(count: number): Promise<void> {
  badge = count;
  await navigator.setAppBadge?.(count).catch(() => {});
}
