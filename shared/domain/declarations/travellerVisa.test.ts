/*
 * Runs visaOfTraveller over a table in which a row is what is stored about a traveller's visa and
 * a column is one choice in the form. The stored parts are laid over an empty traveller, each wish
 * is decided separately, and the result is boiled down to a few words for comparison. Wishes and
 * columns are matched by position only, so their order must agree.
 */
import { expect, it } from 'vitest';
import type { ArrivalMovement } from '../records/arrival';
import type { VisaMovement } from '../records/visa';
import { PAYMENT_STATUS, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '../statuses/statuses';
import { PAYMENT_OPTIONS } from '../visas/paymentOptions';
import { VISA_OPTIONS } from '../visas/visaOptions';
import { type Traveller, visaOfTraveller } from './travellerVisa';

const { DRAFT, REVIEW, GRANTED, REJECTED } = VISA_STATUS_OBJ;
const { VISA_T, VISA_E, VISA_EXEMPTION } = VISA_OPTIONS;

const person = { profile_key: 'anna', surname: 'Berg', givenName: 'Anna', passportNumber: 'X1' };
/**
 * `row` is spread last, so a case can replace a single field, such as the passport number X0 where
 * the answers have X1.
 */
const application = (key: string, status: VisaMovement['status'] = DRAFT, row: Partial<VisaMovement> = {}): VisaMovement => ({
  ...person,
  key,
  headerKey: `${key} header`,
  isHeader: false,
  status,
  visaOption: VISA_T,
  ...row,
});

/**
 * Keeps the key of VISA_T, so by that key alone it would pass for the wish `same`. Only the two
 * added keys tell that an application made before is meant.
 */
const EARLIER = { ...VISA_T, visaHeaderKey: 'earlier header', visaDetailKey: 'earlier' };
/**
 * Object.values reads these in the order written here, so a new wish needs its column at the same
 * place in FOLLOWS.
 */
const WISHES = { open: null, same: VISA_T, other: VISA_E, none: VISA_EXEMPTION, earlier: EARLIER };

/**
 * The status decides how much the row counts: with ACTIVE the traveller keeps the earlier visa,
 * with PENDING the same row leads to a new application.
 */
const declared = (status: ArrivalMovement['status'], visaOption: ArrivalMovement['visaOption']) => ({
  previous: { key: 'row', ...person, status, visaOption },
});
const own = (detail: VisaMovement) => ({ own: { header: null, detail } });
const { ACTIVE, PENDING } = STATUS_OBJ_V2;

/** With which application the traveller continues: their own, an earlier one, or a new one. "Left" stays as it is, and "gone" is given up. */
const FOLLOWS: Record<string, [soFar: Partial<Traveller>, open: string, same: string, other: string, none: string, earlier: string]> = {
  'nothing yet': [{}, 'new', 'new', 'new', 'new', 'earlier left'],
  'a draft': [own(application('own')), 'own', 'own', 'own', 'own', 'earlier left, own gone'],
  'a draft that is paid for': [
    { ...own(application('own')), bill: { key: 'bill', isPaid: PAYMENT_STATUS.Paid } },
    ...(['own left', 'own left', 'own left', 'own left', 'own left'] as const),
  ],
  'an application in review': [own(application('own', REVIEW)), 'own left', 'own left', 'own left', 'own left', 'own left'],
  'an application for the counter': [
    own(application('own', REVIEW, { payment_option: PAYMENT_OPTIONS.CASH })),
    ...(['own left', 'own left', 'own left', 'own left', 'earlier left'] as const),
  ],
  'a visa': [own(application('own', GRANTED)), 'own left', 'own left', 'own left', 'own left', 'own left'],
  'a visa for another passport': [own(application('own', GRANTED, { passportNumber: 'X0' })), 'new', 'new', 'new', 'new', 'earlier left'],
  'a draft from before a renewal of the passport': [
    own(application('own', DRAFT, { passportNumber: 'X0' })),
    'own',
    'own',
    'own',
    'own',
    'earlier left, own gone',
  ],
  'a refusal': [own(application('own', REJECTED)), 'own left', 'own left', 'new', 'new', 'earlier left'],
  'a refusal for another passport': [own(application('own', REJECTED, { passportNumber: 'X0' })), 'own left', 'new', 'new', 'new', 'earlier left'],
  'a note that they need none': [
    own(application('own', GRANTED, { visaOption: VISA_EXEMPTION })),
    ...(['own left', 'new, own gone', 'new, own gone', 'own left', 'earlier left, own gone'] as const),
  ],
  'a declaration without a visa': [declared(ACTIVE, VISA_EXEMPTION), 'left', 'left', 'left', 'left', 'left'],
  'a declaration with an earlier visa': [
    declared(ACTIVE, EARLIER),
    ...(['earlier left', 'earlier left', 'earlier left', 'earlier left', 'earlier left'] as const),
  ],
  'a draft of a declaration with an earlier visa': [declared(PENDING, EARLIER), 'new', 'new', 'new', 'new', 'earlier left'],
  'an earlier application that was refused': [
    declared(ACTIVE, { ...EARLIER, visaDetailKey: 'refused' }),
    ...(['refused left', 'new', 'new', 'new', 'earlier left'] as const),
  ],
  'an earlier application that was refused, and a draft from a save that was cut off': [
    { ...declared(PENDING, { ...EARLIER, visaDetailKey: 'refused' }), ...own(application('own')) },
    ...(['own', 'own', 'own', 'own', 'earlier left, own gone'] as const),
  ],
};

it.each(Object.entries(FOLLOWS))('knows with which visa somebody travels who has %s', async (_, [soFar, ...expected]) => {
  // Returns both applications whatever header is asked for, so the detail key alone picks the row.
  // Where `refused` was declared and VISA_T is wished for, the stored choice is an earlier
  // application, so the wish counts as another visa and gives `new`.
  const getVisaByHeaderKey = async () => [application('earlier', GRANTED), application('refused', REJECTED)];
  const found = Object.values(WISHES).map(async (visaOption) => {
    const traveller: Traveller = { answers: { ...person, visaOption }, previous: null, own: { header: null, detail: null }, ...soFar };
    const { detail, isLeftAlone, isGivenUp } = await visaOfTraveller(traveller, { getVisaByHeaderKey });
    // Without a detail, `new` stands for an application still to be made. If the declaration
    // leaves things alone, the empty text is filtered out and just `left` remains, as for somebody
    // declared without a visa.
    const continued = [detail?.key ?? (isLeftAlone ? '' : 'new'), isLeftAlone && 'left'].filter(Boolean).join(' ');
    return isGivenUp ? `${continued}, own gone` : continued;
  });
  // Promise.all keeps the order of the wishes, whichever finishes first.
  expect(await Promise.all(found)).toEqual(expected);
});
