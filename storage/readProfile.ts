import { getBackend } from '@/services/backend';
import type { Profile } from '@/shared/domain/records/traveller';
import { ProfileDAO } from './DBLocal';

/** Reads a profile. On a new device it may not have arrived yet: then this gives `given`, or asks the server. */
export async function readProfile<Given = never>(key: string, given?: Given | null): Promise<Profile | Given | null> {
  const [row] = await ProfileDAO.get({ where: [['key', '=', key]], take: 1 });
  return row ?? given ?? (await getBackend()).fetchProfileByKey(key);
}
