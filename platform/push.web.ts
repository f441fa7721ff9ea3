/*
 * Delivers push messages to a page through one WebSocket to the local server. The topics are the
 * keys of the store, and the listeners live in a set. Whatever changes the need for a connection
 * calls connect, which drops the present socket and decides afresh from both whether to open
 * another.
 */
import { openStore } from './kv';
import type { NotificationChannel } from './localNotifications.types';
import type { PushMessage } from './push.types';
import { settings } from './settings';

export type { PushMessage } from './push.types';

const CONNECT_AGAIN = 3_000;

const store = openStore('push');
const listeners = new Set<(message: PushMessage) => void>();
let socket: WebSocket | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Receives the messages of the current topics from the local server. Other servers can't send push messages to browsers. */
function connect() {
  // Cancels a waiting retry, which would otherwise replace the connection made below.
  clearTimeout(timer);
  socket?.close();
  socket = undefined;
  const topics = store.keys();
  // This is also the way to disconnect: when the last listener or topic goes, connect closes the
  // socket above and stops here.
  if (!settings.firebase.local || !topics.length || !listeners.size) return;

  // Turns "http" into "ws" and "https" into "wss", because only the start of the address is
  // replaced.
  const address = new URL('/push', settings.origin.replace(/^http/, 'ws'));
  for (const topic of topics) address.searchParams.append('topic', topic);
  const opened = new WebSocket(address);
  socket = opened;
  opened.onmessage = ({ data }: MessageEvent<string>) => {
    const message = JSON.parse(data) as { data: PushMessage };
    listeners.forEach((listener) => listener(message.data));
  };
  opened.onclose = () => {
    // A socket that connect closed itself is no longer the current one when this event arrives, so
    // only an unexpected end leads to a new attempt, three seconds later.
    if (socket === opened) timer = setTimeout(connect, CONNECT_AGAIN);
  };
}

export async function requestPushPermission(_channel: NotificationChannel): Promise<boolean> {
  if (!('Notification' in window)) return false;
  return (await Notification.requestPermission()) === 'granted';
}

export async function subscribeToTopic(topic: string): Promise<void> {
  // A topic that is already stored needs no new connection.
  if (store.getFlag(topic)) return;
  store.set(topic, true);
  connect();
}

export async function unsubscribeFromTopic(topic: string): Promise<void> {
  if (!store.getFlag(topic)) return;
  store.remove(topic);
  connect();
}

/** Empty, because a browser isn't registered for push messages. */
export const readToken = async (): Promise<string> => '';

export async function renewToken(): Promise<void> {
  store.clear();
  connect();
}

export function subscribePush(listener: (message: PushMessage) => void): () => void {
  listeners.add(listener);
  // Later listeners share the connection that the first one opened.
  if (listeners.size === 1) connect();
  return () => {
    listeners.delete(listener);
    if (!listeners.size) connect();
  };
}

/** Does nothing, because a closed page receives no messages. */
export const handleBackgroundPush = (_handler: (message: PushMessage) => Promise<void>): void => {};
