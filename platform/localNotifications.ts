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

// Without this the system keeps back what arrives while the app is in front.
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
  // iOS ends the app over a field without a value.
  const given = Object.fromEntries(Object.entries(data).filter(([, value]) => value !== undefined));
  await scheduleNotificationAsync({ content: { ...content, data: given, sound: 'default', vibrate: VIBRATION }, trigger: { channelId } });
}

const store = openStore('notices');

/** On iOS what came with a message stands beside the content. */
function dataOf({ content, trigger }: NotificationRequest) {
  const sent = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return (sent ?? content.data ?? {}) as LocalNotification['data'];
}

/** Calls back with the data of each notice that the person presses, also of the one that started the app. */
export function subscribeNoticePress(listener: (data: LocalNotification['data']) => void): () => void {
  const tell = ({ notification }: NotificationResponse) => {
    clearLastNotificationResponse();
    const { identifier } = notification.request;
    // Android tells of the press once more when it brings back an app that it had ended.
    if (identifier === store.getText('pressed')) return;
    store.set('pressed', identifier);
    listener(dataOf(notification.request));
  };
  const first = getLastNotificationResponse();
  if (first) tell(first);
  const subscription = addNotificationResponseReceivedListener(tell);
  return () => subscription.remove();
}

/** Takes away what the device still shows, messages from outside included. */
export const forgetNotices = (): Promise<void> => dismissAllNotificationsAsync();

export const readBadge = (): Promise<number> => getBadgeCountAsync();

export async function setBadge(count: number): Promise<void> {
  await setBadgeCountAsync(count);
}
