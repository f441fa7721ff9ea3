import { getBackend } from '@/services/backend';
import type { Profile } from '@/shared/domain/records/traveller';
import { ProfileDAO } from './DBLocal';

/** A stored profile. A new device doesn't have all of them at once: `given` is what is known of the traveller meanwhile. */
export async function readProfile<Given = never>(key: string, given?: Given | null): Promise<Profile | Given | null> {
  const [row] = await ProfileDAO.get({ where: [['key', '=', key]], take: 1 });
  return row ?? given ?? (await getBackend()).fetchProfileByKey(key);
}
