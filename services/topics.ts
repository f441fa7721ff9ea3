import { logFailure } from '@/platform/logFailure';
import { renewToken, subscribeToTopic, unsubscribeFromTopic } from '@/platform/push';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { asyncStorage } from './keyValue';
import { currentSession } from './session/current';

/**
 * The push topics of this device; a traveller's own messages come under their
 * key. Requests can hang without a connection, so nobody waits for them: the
 * list on the device says what was asked for.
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

/** The latest change of the device's registration. */
let renewal = Promise.resolve(true);

/** A new registration would lose the topics that are asked for before it is there. */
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

/** A new registration of the device begins without any topic. Ends in bounded time: the next topics wait for it. */
export function unsubscribeAllTopics(): Promise<boolean> {
  const renew = async () => {
    await asyncStorage.removeItem(TOPICS);
    await raceTimeOut(renewToken()).catch((error: unknown) => logFailure('The old registration for messages was not given up', error));
    return true;
  };
  renewal = renew();
  return renewal;
}
