import { getBackend } from '@/services/backend';
import { toPassportType } from '@/shared/domain/forms/optionShapes';
import type { PassportTypeObj } from '@/shared/domain/records/references';
import { PassportTypeDAO } from './DBLocal';

/** The passport that most people have, for whoever names no kind. */
export async function getDefaultPassportType(): Promise<PassportTypeObj | null> {
  const [row] = await PassportTypeDAO.get({ where: [['is_default', '=', true]], take: 1 });
  const usual = row ?? (await (await getBackend()).fetchPassportType()).find(({ is_default }) => is_default);
  return usual ? toPassportType(usual) : null;
}
