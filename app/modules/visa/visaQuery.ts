import type { Edition } from '@/shared/domain/edition';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { unlisted_options } from '@/shared/domain/visas/visaOptionSets';
import { statusKeysOf, type VisaProgress } from '@/shared/domain/visas/visaProgress';
import type { VisaListing } from '@/shared/routeParameters/visas';
import { searchedWords } from '@/shared/utilities/latinLetters';
import type { Condition, Query } from '@/storage/query';
import type { VisaRow } from '@/storage/tables/camVisaOnlineMovement';

const hasCome = (...wanted: readonly VisaProgress[]) => ['status_key', 'in', statusKeysOf(...wanted)] as const;

const LISTINGS = {
  DRAFT: hasCome('draft'),
  REVIEW: hasCome('inReview'),
  PAYMENT: hasCome('inReview', 'granted'),
  GRANTED: hasCome('granted'),
  REJECTED: hasCome('refused'),
  VISA_ONLINE_SECTION: hasCome('draft', 'inReview'),
  INDIVIDUAL: ['type_key', '=', E_FORM_TYPE.INDIVIDUAL.key],
  GROUP: ['type_key', '=', E_FORM_TYPE.GROUP.key],
} as const satisfies Record<VisaListing, Condition<VisaRow>>;

/** The listing of the home screen. */
export const HOME_VISA_TYPE = { VISA_ONLINE_SECTION: 'VISA_ONLINE_SECTION' } as const satisfies Partial<Record<VisaListing, VisaListing>>;

export interface VisaListFilter {
  listing_type?: VisaListing;
  /** Narrows the listing further. */
  status_keys?: readonly number[];
  /** Parts of names, of the phone number or of the passport number. */
  search_text?: string;
  /** Reads nothing. */
  disable?: boolean;
}

const contains = (part: string) => (['surname', 'givenName', 'phoneNumber', 'passportNumber'] as const).map((column) => [column, 'contains', part] as const);

/** A declaration makes a row for each traveller, also for those who haven't chosen a visa yet or apply for none. */
const isApplication = (edition: Edition): Condition<VisaRow>[] => [
  ...unlisted_options[edition].map((key) => ['visaOptionKey', '!=', key] as const),
  {
    any: [
      ['visaOptionKey', '!=', ''],
      ['visaType', '!=', null],
    ],
  },
];

/** The travellers' rows that a list of visa applications shows, the last changed first. */
export function mapVisaCondition({ listing_type, status_keys, search_text }: VisaListFilter, edition: Edition): Query<VisaRow> {
  // Each word may stand in another column: a surname in one, a given name in the next.
  const words = searchedWords(search_text?.toUpperCase() ?? '').map((spellings) => ({ any: spellings.flatMap(contains) }));
  return {
    where: [
      ['isHeader', '=', false],
      ['isDeleted', '!=', true],
      ...isApplication(edition),
      ...(listing_type ? [LISTINGS[listing_type]] : []),
      ...(status_keys?.length ? [['status_key', 'in', status_keys] as const] : []),
      ...(words.length > 0 ? [['status_key', '>=', STATUS_OBJ.ACTIVE.key] as const, ...words] : []),
    ],
    orderBy: 'updated_at',
    descending: true,
  };
}
