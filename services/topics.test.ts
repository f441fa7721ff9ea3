/*
 * Tests the stored list of topics against a push service that is replaced by stubs. At first every
 * request fails, which shows that the list records what was asked for; later stubs note the order
 * of the requests.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { asyncStorage } from './keyValue';
import { subscribeToTopics, unsubscribeAllTopics, unsubscribeTopics } from './topics';

/**
 * Vitest moves `vi.mock` above the imports, so the object that its factory returns must be hoisted
 * too.
 */
const push = vi.hoisted(() => {
  const offline = () => Promise.reject(new Error('offline'));
  return { subscribeToTopic: offline, unsubscribeFromTopic: offline, renewToken: offline };
});
vi.mock('@/platform/push', () => push);
vi.spyOn(console, 'warn').mockImplementation(() => {});

beforeEach(() => asyncStorage.removeItem('TOPICS'));

it('keeps the list of topics and ends without a connection too', async () => {
  const kept = () => asyncStorage.getItem('TOPICS');
  await subscribeToTopics('me');
  await subscribeToTopics(['me', 'news']);
  expect(await kept()).toBe('["me","news"]');
  await unsubscribeTopics('me');
  expect(await kept()).toBe('["news"]');
  await unsubscribeAllTopics();
  expect(await kept()).toBe('');

  // Text that isn't JSON counts as an empty list, and the next subscription overwrites it.
  await asyncStorage.setItem('TOPICS', 'no list');
  await subscribeToTopics('me');
  expect(await kept()).toBe('["me"]');
});

it('asks for the next person’s topics with the new registration', async () => {
  const asked: string[] = [];
  vi.spyOn(push, 'renewToken').mockImplementation(async () => {
    // This delay lets a subscription that doesn't wait get ahead and turn the order around.
    await new Promise((resolve) => setTimeout(resolve, 20));
    asked.push('registration');
    return undefined as never;
  });
  vi.spyOn(push, 'subscribeToTopic').mockImplementation(async () => asked.push('topic') as never);
  // Not awaited, because `subscribeToTopics` itself must wait for this renewal.
  void unsubscribeAllTopics();
  await subscribeToTopics('next');
  expect(asked).toEqual(['registration', 'topic']);
  expect(await asyncStorage.getItem('TOPICS')).toBe('["next"]');
});
