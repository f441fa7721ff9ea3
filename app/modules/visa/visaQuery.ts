import type { Edition } from '@/shared/domain/edition';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { unlisted_options } from '@/shared/domain/visas/visaOptionSets';
import { statusKeysOf, type VisaProgress } from '@/shared/domain/visas/visaProgress';
import type { VisaListing } from '@/shared/routeParameters/visas';
import { searchedWords } from '@/shared/utilities/latinLetters';
import type { Condition, Query } from '@/storage/query';
import type { VisaRow } from '@/storage/tables/camVisaOnlineMovement';

const withProgress = (...wanted: readonly VisaProgress[]) => ['status_key', 'in', statusKeysOf(...wanted)] as const;

const LISTINGS = {
  DRAFT: withProgress('draft'),
  REVIEW: withProgress('inReview'),
  PAYMENT: withProgress('inReview', 'granted'),
  GRANTED: withProgress('granted'),
  REJECTED: withProgress('refused'),
  VISA_ONLINE_SECTION: withProgress('draft', 'inReview'),
  INDIVIDUAL: ['type_key', '=', E_FORM_TYPE.INDIVIDUAL.key],
  GROUP: ['type_key', '=', E_FORM_TYPE.GROUP.key],
} as const satisfies Record<VisaListing, Condition<VisaRow>>;

export interface VisaListFilter {
  listing_type?: VisaListing;
  /** Limits the list to these statuses. */
  status_keys?: readonly number[];
  /** Parts of names, of the phone number or of the passport number. */
  search_text?: string;
  /** The query reads nothing. */
  disable?: boolean;
}

const contains = (part: string) => (['surname', 'givenName', 'phoneNumber', 'passportNumber'] as const).map((column) => [column, 'contains', part] as const);

/** Leaves out rows that aren't applications: a declaration makes a row for each traveller, even if they haven't chosen a visa or need none. */
const onlyApplications = (edition: Edition): Condition<VisaRow>[] => [
  ...unlisted_options[edition].map((key) => ['visaOptionKey', '!=', key] as const),
  {
    any: [
      ['visaOptionKey', '!=', ''],
      ['visaType', '!=', null],
    ],
  },
];

/** The travellers' rows in a list of visa applications, with the last changed first. */
export function mapVisaCondition({ listing_type, status_keys, search_text }: VisaListFilter, edition: Edition): Query<VisaRow> {
  // Each searched word may be found in another column, for instance the surname and the given name.
  const words = searchedWords(search_text?.toUpperCase() ?? '').map((spellings) => ({ any: spellings.flatMap(contains) }));
  return {
    where: [
      ['isHeader', '=', false],
      ['isDeleted', '!=', true],
      ...onlyApplications(edition),
      ...(listing_type ? [LISTINGS[listing_type]] : []),
      ...(status_keys?.length ? [['status_key', 'in', status_keys] as const] : []),
      ...(words.length > 0 ? [['status_key', '>=', STATUS_OBJ.ACTIVE.key] as const, ...words] : []),
    ],
    orderBy: 'updated_at',
    descending: true,
  };
}
