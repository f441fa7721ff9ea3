import type { ServerContext } from '../context';

/** A data message to everyone who has subscribed to a topic. */
export interface PushMessage {
  to: string;
  data: Record<string, string>;
}

type Receiver = (message: PushMessage) => void;

const receivers = new WeakMap<ServerContext, Set<Receiver>>();

/** Hands every message of this server to the receiver until the returned function is called. */
export function receivePush(context: ServerContext, receiver: Receiver): () => void {
  const all = receivers.get(context) ?? new Set();
  receivers.set(context, all.add(receiver));
  return () => all.delete(receiver);
}

export function sendPush(context: ServerContext, message: PushMessage): void {
  receivers.get(context)?.forEach((receive) => receive(message));
}
