import { getBackend } from '@/services/backend';
import { toPassportType } from '@/shared/domain/recordMappers';
import type { CountryObj, PassportTypeObj } from '@/shared/domain/records/references';
import type { Profile } from '@/shared/domain/records/traveller';
import { CountriesDAO, PassportTypeDAO, ProfileDAO } from '@/storage/DBLocal';

/** What the device knows is there at once; the server is asked for the rest. */

export async function findCountry(code: string): Promise<CountryObj | null> {
  if (!code) return null;
  const [row] = await CountriesDAO.get({ where: [['alpha_3_code', '=', code]], take: 1 });
  return row ? { ...row, id: row.geo_id ?? row.key } : (await getBackend()).fetchMrzNationality(code);
}

/** The passport that most people have. */
export async function findUsualPassportType(): Promise<PassportTypeObj | null> {
  const [row] = await PassportTypeDAO.get({ where: [['is_default', '=', true]], take: 1 });
  const usual = row ?? (await (await getBackend()).fetchPassportType()).find(({ is_default }) => is_default);
  return usual ? toPassportType(usual) : null;
}

export const findLocalProfile = async (key: string): Promise<Profile | undefined> => (await ProfileDAO.get({ where: [['key', '=', key]], take: 1 }))[0];

/** The newest profile of a passport. A deleted one would take the traveller along. */
export async function findProfileOfPassport(passportNumber: string, nationalityKey: string): Promise<Profile | null> {
  const rows = await ProfileDAO.get({ where: [['passportNumber', '=', passportNumber], ['isDeleted', '!=', true]], orderBy: 'updated_at', descending: true });
  const row = rows.find(({ nationality }) => nationality?.key === nationalityKey);
  if (row) return row;
  const stored = await (await getBackend()).checkExistUserProfile(passportNumber, nationalityKey);
  return stored?.isDeleted ? null : stored;
}
