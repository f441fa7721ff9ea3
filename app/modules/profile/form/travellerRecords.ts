import { askServer } from '@/services/backend/askServer';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { CountryObj } from '@/shared/domain/records/references';
import type { Profile } from '@/shared/domain/records/traveller';
import { CountriesDAO, ProfileDAO } from '@/storage/DBLocal';

/** Records that the form needs. Those on the device are used at once, and the server is asked for the others. */

/** Finds a country by the three letters in a passport. */
export const fetchMrzNationality = askServer({
  global: async ({ countriesRef, limit, matching, readRows }, alpha_3_code: string) =>
    (await readRows<CountryObj>(countriesRef(), ...matching({ alpha_3_code }), limit(1)))[0] ?? null,
  mainland: async ({ readList }, code: string) => (await readList<CountryObj>(API_ENDPOINT.COUNTRY_BY_CODE, { code }))[0] ?? null,
});

const checkExistUserProfile = askServer({
  global: async ({ account, limit, matching, orderBy, profileRef, readRows }, passportNumber: string, nationalityKey: string) => {
    const wanted = matching({ passportNumber, 'nationality.key': nationalityKey });
    return (await readRows<Profile>(profileRef(account), ...wanted, orderBy('updated_at', 'desc'), limit(1)))[0] ?? null;
  },
});

export async function findCountry(code: string): Promise<CountryObj | null> {
  if (!code) return null;
  const [row] = await CountriesDAO.get({ where: [['alpha_3_code', '=', code]], take: 1 });
  return row ? { ...row, id: row.geo_id ?? row.key } : fetchMrzNationality(code);
}

export const findLocalProfile = async (key: string): Promise<Profile | undefined> => (await ProfileDAO.get({ where: [['key', '=', key]], take: 1 }))[0];

/** The newest profile with this passport. Deleted profiles don't count: saving one would delete the traveller again. */
export async function findProfileOfPassport(passportNumber: string, nationalityKey: string): Promise<Profile | null> {
  const rows = await ProfileDAO.get({
    where: [
      ['passportNumber', '=', passportNumber],
      ['isDeleted', '!=', true],
    ],
    orderBy: 'updated_at',
    descending: true,
  });
  const row = rows.find(({ nationality }) => nationality?.key === nationalityKey);
  if (row) return row;
  const stored = await checkExistUserProfile(passportNumber, nationalityKey);
  return stored?.isDeleted ? null : stored;
}
