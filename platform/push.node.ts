/*
 * Stands in for push messages where none can arrive: the permission is refused, the token is empty
 * and the callbacks are never called, yet subscribePush still returns a function, so callers can
 * unsubscribe as usual.
 */
import type { NotificationChannel } from './localNotifications.types';
import type { PushMessage } from './push.types';

export type { PushMessage } from './push.types';

export const requestPushPermission = async (_channel: NotificationChannel): Promise<boolean> => false;
export const subscribeToTopic = async (_topic: string): Promise<void> => {};
export const unsubscribeFromTopic = async (_topic: string): Promise<void> => {};
export const readToken = async (): Promise<string> => '';
export const renewToken = async (): Promise<void> => {};
export const subscribePush =
  (_listener: (message: PushMessage) => void): (() => void) =>
  () => {};
export const handleBackgroundPush = (_handler: (message: PushMessage) => Promise<void>): void => {};
