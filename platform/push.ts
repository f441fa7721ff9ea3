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

/** Asks the person for the permission once; later calls give the same answer. Android asks only after the app has created a channel. */
export async function requestPushPermission(channel: NotificationChannel): Promise<boolean> {
  await createChannel(channel);
  const { granted, ios } = await requestPermissionsAsync();
  return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
}

export const subscribeToTopic = (topic: string): Promise<void> => subscribe(getMessaging(), topic);

export const unsubscribeFromTopic = (topic: string): Promise<void> => unsubscribe(getMessaging(), topic);

export const readToken = (): Promise<string> => getToken(getMessaging());

/** Registers the device anew. The new registration receives no topics yet. */
export async function renewToken(): Promise<void> {
  await deleteToken(getMessaging());
  await readToken();
}

/**
 * Calls back with the messages that arrive while the app is in the foreground and that the system doesn't
 * show. iOS itself shows messages that have a text (see `firebase.json`).
 */
export const subscribePush = (listener: (message: PushMessage) => void): (() => void) =>
  onMessage(getMessaging(), (message) => {
    if (!isIOS || !message.notification) listener(fieldsOf(message));
  });

/**
 * Handles the messages that arrive while the app is in the background or closed. Call it while the entry file
 * loads, because the system may start the app only to handle a message.
 */
export const handleBackgroundPush = (handler: (message: PushMessage) => Promise<void>): void =>
  setBackgroundMessageHandler(getMessaging(), (message) => handler(fieldsOf(message)));
