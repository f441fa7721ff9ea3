import { getBackend } from '@/services/backend';
import { toPassportType } from '@/shared/domain/recordMappers';
import type { PassportTypeObj } from '@/shared/domain/records/references';

/** The passport of a traveller whose profile names no kind. */
export async function getDefaultPassportType(): Promise<PassportTypeObj | null> {
  const { fetchPassportType } = await getBackend();
  const ordinary = (await fetchPassportType()).find(({ is_default }) => is_default);
  return ordinary ? toPassportType(ordinary) : null;
}
