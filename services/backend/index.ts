import { getEdition } from '../edition/current';
import type { Backend } from './types';

/** The server of the edition that runs now. Its script is fetched when it is first needed. */
export async function getBackend(): Promise<Backend> {
  if (getEdition() === 'global') return (await import('./cloud/backend')).cloudBackend;
  return (await import('./mainland/backend')).mainlandBackend;
}
