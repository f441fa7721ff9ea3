import type { Edition } from '@/shared/domain/edition';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { DayKey } from '@/shared/domain/records/values';
import { STATUS_OBJ, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import type { ArrivalFilter, ArrivalListing } from '@/shared/routeParameters/declarations';
import { searchedWords } from '@/shared/utilities/latinLetters';
import type { Condition, Query } from '@/storage/query';
import type { ArrivalRow } from '@/storage/tables/camArrivalMovement';

/** The number of declarations that are read at once. */
export const PAGE_SIZE = 20;

export interface ArrivalListFilter extends ArrivalFilter {
  listing_type?: ArrivalListing;
  /** Declarations with an earlier day of arrival have expired. */
  expired_date_key?: DayKey | null;
  search_text?: string;
  /** The query reads nothing. */
  disable?: boolean;
}

const KINDS: Partial<Record<ArrivalListing, Condition<ArrivalRow>>> = {
  INDIVIDUAL: ['type_key', '=', E_FORM_TYPE.INDIVIDUAL.key],
  GROUP: ['type_key', '=', E_FORM_TYPE.GROUP.key],
};

/** Chooses how to compare the day of arrival with the day in the filter. In the mainland edition only lists of past arrivals have such a day. */
const dayOperator = (listing: ArrivalListing, edition: Edition) =>
  edition === 'mainland' || listing === 'EXPIRED' ? '<' : listing === 'SUBMITTED' || listing === 'REVIEW' ? '>=' : null;

/** Names are stored in capitals. */
const contains = (part: string): Condition<ArrivalRow>[] => [
  ...(['keywords', 'groupName'] as const).map((column) => [column, 'contains', part.toUpperCase()] as const),
  ...(['groupName', 'surname', 'givenName', 'phoneNumber', 'passportNumber'] as const).map((column) => [column, 'contains', part] as const),
];

/** Each searched word may be found in another column, for instance the surname and the given name. */
function found(text: string): Condition<ArrivalRow>[] {
  const words = searchedWords(text).map((spellings) => ({ any: spellings.flatMap(contains) }));
  return words.length > 0 ? [['status_key', '>=', STATUS_OBJ.ACTIVE.key], ...words] : [];
}

/** The declarations that a list shows, the last changed first. */
export function mapArrivalCondition(filter: ArrivalListFilter, edition: Edition): Query<ArrivalRow> {
  const { listing_type = 'ALL', status_key, status_keys, expired_date_key, search_text = '' } = filter;
  const kind = KINDS[listing_type];
  const operator = dayOperator(listing_type, edition);
  return {
    where: [
      ['isHeader', '=', true],
      ['isDeleted', '!=', true],
      ['status_key', '!=', STATUS_OBJ_V2.DELETED.key],
      ...(kind ? [kind] : []),
      ...(operator && expired_date_key ? [['dateArrivalKey', operator, expired_date_key] as const] : []),
      ...(status_key ? [['status_key', '=', status_key] as const] : []),
      ...(status_keys?.length ? [['status_key', 'in', status_keys] as const] : []),
      ...found(search_text),
    ],
    orderBy: 'updated_at',
    descending: true,
  };
}
