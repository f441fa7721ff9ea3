import { getEdition } from '@/shared/edition';
import { openCloud } from '../cloud';
import { currentSession } from '../session/current';
import type { Backend } from './types';

/**
 * Gives the server of the current edition, for whoever is signed in now. Call this function when the
 * person presses a button, and pass the result on to later steps. The server's script is fetched when
 * it is first needed.
 */
export async function getBackend(): Promise<Backend> {
  const [edition, session] = [getEdition(), currentSession()];
  const [cloud, { backendOf }] = await session.during(Promise.all([openCloud(), import('./editions')]));
  return backendOf(edition, cloud, session);
}
