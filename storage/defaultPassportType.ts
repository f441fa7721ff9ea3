import { getBackend } from '@/services/backend';
import { toPassportType } from '@/shared/domain/forms/optionShapes';
import type { PassportTypeObj } from '@/shared/domain/records/references';
import { PassportTypeDAO } from './DBLocal';

/** The type of passport that most people have. Forms use it for travellers who haven't chosen a type. */
export async function getDefaultPassportType(): Promise<PassportTypeObj | null> {
  const [row] = await PassportTypeDAO.get({ where: [['is_default', '=', true]], take: 1 });
  const usual = row ?? (await (await getBackend()).fetchPassportType()).find(({ is_default }) => is_default);
  return usual ? toPassportType(usual) : null;
}
