import {
  deleteToken,
  getMessaging,
  getToken,
  onMessage,
  setBackgroundMessageHandler,
  subscribeToTopic as subscribe,
  unsubscribeFromTopic as unsubscribe,
} from '@react-native-firebase/messaging';
import { IosAuthorizationStatus, requestPermissionsAsync } from 'expo-notifications';
import { isIOS } from './device';
import { createChannel, type NotificationChannel } from './localNotifications';
import type { PushMessage } from './push.types';

export type { PushMessage } from './push.types';

const fieldsOf = ({ data = {} }: { data?: Record<string, string | object> }): PushMessage =>
  Object.fromEntries(Object.entries(data).map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]));

/** Asks the person once; later calls tell the answer. Android asks only for an app that has a channel. */
export async function requestPushPermission(channel: NotificationChannel): Promise<boolean> {
  await createChannel(channel);
  const { granted, ios } = await requestPermissionsAsync();
  return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
}

export const subscribeToTopic = (topic: string): Promise<void> => subscribe(getMessaging(), topic);

export const unsubscribeFromTopic = (topic: string): Promise<void> => unsubscribe(getMessaging(), topic);

export const readToken = (): Promise<string> => getToken(getMessaging());

/** Registers the device anew: the new registration has no topics. */
export async function renewToken(): Promise<void> {
  await deleteToken(getMessaging());
  await readToken();
}

/** Messages that arrive while the app is in front, and that the system doesn't show. iOS shows those with a text of their own (`firebase.json`). */
export const subscribePush = (listener: (message: PushMessage) => void): (() => void) =>
  onMessage(getMessaging(), (message) => {
    if (!isIOS || !message.notification) listener(fieldsOf(message));
  });

/** Messages that arrive otherwise. Call it while the entry file loads: the system may start the app for one message alone. */
export const handleBackgroundPush = (handler: (message: PushMessage) => Promise<void>): void =>
  setBackgroundMessageHandler(getMessaging(), (message) => handler(fieldsOf(message)));
