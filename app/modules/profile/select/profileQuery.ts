import type { Edition } from '@/shared/domain/edition';
import { HOME_COUNTRY } from '@/shared/domain/travellers/travellerShapes';
import { searchedWords } from '@/shared/utilities/latinLetters';
import type { Condition, Query } from '@/storage/query';
import type { ProfileRow } from '@/storage/tables/profiles';

export interface ProfileListFilter {
  /** The signed-in account. */
  uid: string;
  search_text: string;
  /** Only citizens, or only visitors; all travellers when left out. */
  is_kh?: boolean;
  nationality_code?: string;
  passport_type_key?: string;
  /** Profiles to leave out. */
  member_keys?: readonly string[];
}

/** The profiles of the account, without deleted ones. The last changed profile comes first. */
export function profileQuery(
  { uid, search_text, is_kh, nationality_code, passport_type_key, member_keys = [] }: ProfileListFilter,
  edition: Edition,
): Query<ProfileRow> {
  const where: Condition<ProfileRow>[] = [['created_by', '=', uid], ['isDeleted', '=', false], ...member_keys.map((key) => ['key', '!=', key] as const)];
  if (is_kh !== undefined) where.push(['nationality_alpha_3_code', is_kh ? '=' : '!=', HOME_COUNTRY]);
  if (nationality_code) where.push(['nationality_alpha_3_code', '=', nationality_code]);
  if (passport_type_key) where.push(['passport_type_key', '=', passport_type_key]);
  // Each searched word may be found in another column, for instance the surname and the given name.
  where.push(...searchedWords(search_text).map((spellings) => ({ any: spellings.flatMap((word) => contains(word, edition)) })));
  return { where, orderBy: 'updated_at', descending: true };
}

/** Names and passport numbers are stored in capitals, as are the search words. */
function contains(part: string, edition: Edition): Condition<ProfileRow>[] {
  const capitals = part.toUpperCase();
  if (edition === 'mainland') return (['surname', 'givenName', 'passportNumber'] as const).map((column) => [column, 'contains', capitals]);
  return [
    ['keywords', 'contains', capitals],
    ...(['surname', 'givenName', 'phoneNumber', 'passportNumber'] as const).map((column) => [column, 'contains', part] as const),
  ];
}
