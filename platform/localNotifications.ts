import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getBadgeCountAsync,
  getLastNotificationResponse,
  type NotificationRequest,
  type NotificationResponse,
  scheduleNotificationAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { openStore } from './kv';
import type { LocalNotification, NotificationChannel } from './localNotifications.types';

export type { LocalNotification, NotificationChannel } from './localNotifications.types';

const VIBRATION = [0, 300];

// Otherwise the system doesn't show notices that arrive while the app is in the foreground.
setNotificationHandler({
  handleNotification: async () => ({ shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true, shouldSetBadge: true }),
});

/** Android sorts notices into channels, which the person can silence. */
export async function createChannel({ id, name, description }: NotificationChannel): Promise<void> {
  await setNotificationChannelAsync(id, {
    name,
    description,
    importance: AndroidImportance.HIGH,
    sound: 'default',
    enableVibrate: true,
    vibrationPattern: VIBRATION,
  });
}

export async function showNotification({ channelId, data, ...content }: LocalNotification): Promise<void> {
  // A field without a value crashes the app on iOS.
  const given = Object.fromEntries(Object.entries(data).filter(([, value]) => value !== undefined));
  await scheduleNotificationAsync({ content: { ...content, data: given, sound: 'default', vibrate: VIBRATION }, trigger: { channelId } });
}

const store = openStore('notices');

/** The data of a notice. On iOS the data of a push message is in the trigger, not in the content. */
function dataOf({ content, trigger }: NotificationRequest) {
  const sent = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return (sent ?? content.data ?? {}) as LocalNotification['data'];
}

/** Calls back with the data of each notice that the person presses, also of a notice that started the app. */
export function subscribeNoticePress(listener: (data: LocalNotification['data']) => void): () => void {
  const tell = ({ notification }: NotificationResponse) => {
    clearLastNotificationResponse();
    const { identifier } = notification.request;
    // Android reports the same press again when it restarts an app that it had ended.
    if (identifier === store.getText('pressed')) return;
    store.set('pressed', identifier);
    listener(dataOf(notification.request));
  };
  const first = getLastNotificationResponse();
  if (first) tell(first);
  const subscription = addNotificationResponseReceivedListener(tell);
  return () => subscription.remove();
}

/** Removes all notices that the device still shows, also those of push messages. */
export const forgetNotices = (): Promise<void> => dismissAllNotificationsAsync();

export const readBadge = (): Promise<number> => getBadgeCountAsync();

export async function setBadge(count: number): Promise<void> {
  await setBadgeCountAsync(count);
}
