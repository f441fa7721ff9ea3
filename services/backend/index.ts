import { openCloud } from '../cloud';
import { getEdition } from '../edition/current';
import type { Backend } from './types';

/** The server of the edition that runs now. Its script is fetched when it is first needed. */
export async function getBackend(): Promise<Backend> {
  const [cloud, { backendOf }] = await Promise.all([openCloud(), import('./editions')]);
  return backendOf(getEdition(), cloud);
}
