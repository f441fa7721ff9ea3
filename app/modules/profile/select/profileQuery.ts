import type { Edition } from '@/shared/domain/edition';
import { HOME_COUNTRY } from '@/shared/domain/travellerShapes';
import { searchedSpellings } from '@/shared/utilities/latinLetters';
import type { Condition, Query } from '@/storage/query';
import type { ProfileRow } from '@/storage/tables/profiles';

export interface ProfileListFilter {
  /** The signed-in account. */
  uid: string;
  search_text: string;
  /** Only citizens, or only others; all when left out. */
  is_kh?: boolean;
  nationality_code?: string;
  passport_type_key?: string;
  /** Profiles to leave out. */
  member_keys?: readonly string[];
}

/** The profiles of the account, the last changed first. Nobody sees a deleted one. */
export function profileQuery(
  { uid, search_text, is_kh, nationality_code, passport_type_key, member_keys = [] }: ProfileListFilter,
  edition: Edition,
): Query<ProfileRow> {
  const where: Condition<ProfileRow>[] = [['created_by', '=', uid], ['isDeleted', '=', false], ...member_keys.map((key) => ['key', '!=', key] as const)];
  if (is_kh !== undefined) where.push(['nationality_alpha_3_code', is_kh ? '=' : '!=', HOME_COUNTRY]);
  if (nationality_code) where.push(['nationality_alpha_3_code', '=', nationality_code]);
  if (passport_type_key) where.push(['passport_type_key', '=', passport_type_key]);
  const spellings = searchedSpellings(search_text);
  if (spellings.length > 0) where.push({ any: spellings.flatMap((text) => matches(text, edition)) });
  return { where, orderBy: 'updated_at', descending: true };
}

/** Names and passport numbers are stored in capitals, as are the search words. */
function matches(typed: string, edition: Edition): Condition<ProfileRow>[] {
  const capitals = typed.toUpperCase();
  if (edition === 'mainland') return (['surname', 'givenName', 'passportNumber'] as const).map((column) => [column, 'contains', capitals]);
  // Among the search words are names of two words in one, and whole names.
  const text = typed.replace(/\s/, '');
  return [
    ['keywords', 'contains', text.toUpperCase()],
    ['keywords', 'contains', capitals],
    ...(['surname', 'givenName', 'phoneNumber', 'passportNumber'] as const).map((column) => [column, 'contains', text] as const),
  ];
}
