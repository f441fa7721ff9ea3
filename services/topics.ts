import { logFailure } from '@/platform/logFailure';
import { renewToken, subscribeToTopic, unsubscribeFromTopic } from '@/platform/push';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { asyncStorage } from './keyValue';
import { currentSession } from './session/current';

/**
 * The list of push topics for which this device was subscribed. A traveller's own messages have their
 * account's key as topic. Without a connection the requests may never be answered, so nobody waits for
 * them, and this list says what was asked for.
 */
const TOPICS = 'TOPICS';

async function readTopics(): Promise<Set<string>> {
  try {
    const topics: unknown = JSON.parse(await asyncStorage.getItem(TOPICS));
    return new Set(Array.isArray(topics) ? topics.map(String) : []);
  } catch {
    return new Set();
  }
}

const keepTopics = (topics: Iterable<string>) => asyncStorage.setItem(TOPICS, JSON.stringify([...topics]));

const logRefusal = (error: unknown) => logFailure('The push service refused', error);

/** The last renewal of the device's registration. */
let renewal = Promise.resolve(true);

/** Resolves when the device's registration is renewed. Topics that are subscribed before that would be lost. */
export const whenRegistered = () => currentSession().during(renewal);

export async function subscribeToTopics(topics: string | readonly string[]): Promise<boolean> {
  await whenRegistered();
  const added = [topics].flat();
  for (const topic of added) subscribeToTopic(topic).catch(logRefusal);
  return keepTopics(new Set([...(await readTopics()), ...added]));
}

export async function unsubscribeTopics(topics: string | readonly string[]): Promise<boolean> {
  const removed = [topics].flat();
  for (const topic of removed) unsubscribeFromTopic(topic).catch(logRefusal);
  return keepTopics([...(await readTopics())].filter((topic) => !removed.includes(topic)));
}

/** Ends all topics by registering the device anew. This has a time limit, because new subscriptions wait for it. */
export function unsubscribeAllTopics(): Promise<boolean> {
  const renew = async () => {
    await asyncStorage.removeItem(TOPICS);
    await raceTimeOut(renewToken()).catch((error: unknown) => logFailure('The old registration for messages was not given up', error));
    return true;
  };
  renewal = renew();
  return renewal;
}
