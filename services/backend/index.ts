import { getEdition } from '@/shared/edition';
import { openCloud } from '../cloud';
import { currentSession } from '../session/current';
import type { Backend } from './types';

/**
 * The server of the edition that runs now, for whoever is signed in now: call it when they
 * press, and pass on what it gives. Its script is fetched when it is first needed.
 */
export async function getBackend(): Promise<Backend> {
  const [edition, session] = [getEdition(), currentSession()];
  const [cloud, { backendOf }] = await session.during(Promise.all([openCloud(), import('./editions')]));
  return backendOf(edition, cloud, session);
}
