/*
 * Checks access rules by doing things to a running server and looking at what it accepts.
 * `newTraveller` stores a linked set of records and brings it to a stage such as paid or granted;
 * the tests then try writes through either edition's service, or searches with different tokens.
 * The server and its records are shared by all tests, so they stay apart through the numbered
 * keys, passports and telephone numbers of each traveller. A refused write shows as a status other
 * than 200, a refused search as undefined.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { dayKey } from './days';
import { toFields, toPlain } from './documents/plain';
import type { PlainRecord, WireFields } from './documents/types';
import { testServer } from './testing/testServer';

/** Who may do what with a traveller's records, over both editions' services. */

const server = testServer('demo');
const place = '/v1/projects/demo-orvanta/databases/(default)/documents';

/**
 * The position in the list of names has to match the position in the list of numbers: ARRIVED is {
 * key: 5 } and GRANTED is { key: 20 }. The records store the status as such an object, while the
 * operator's endpoint takes the bare number.
 */
const [ARRIVED, ACTIVE, IN_REVIEW, REFUSED, DRAFT, GRANTED] = [5, 1, 3, 10, 2, 20].map((key) => ({ key }));
const [PAID, UNPAID] = [{ key: 1 }, { key: 2 }];
const CASH = { key: 'CASH' };
const [VISA_T, E_VISA] = [{ key: 'VISA_T' }, { key: 'E_VISA' }];

type Write = readonly [collection: string, key: string, record: PlainRecord];

/** Each edition's way to store records. */
const services = {
  // The record goes out as a Firestore commit. The mask lists just the fields given here, so a
  // write of { status } leaves the rest of a stored record as it was; without the mask the update
  // would replace the whole document.
  global: (token: string | undefined, [collection, key, record]: Write) => {
    // Document names start at "projects/", so the four characters of "/v1/" are cut from the path.
    const name = `${place.slice(4)}/${collection}/${key}`;
    const fieldPaths = Object.keys(record);
    return server.ask('POST', `${place}:commit`, { token, body: { writes: [{ update: { name, fields: toFields(record) }, updateMask: { fieldPaths } }] } });
  },
  // Here the collection decides the endpoint. Three of them take a map from keys to records, while
  // the bill has its key in the path and its record as the body. A collection without an entry
  // makes the destructuring below throw, so a new case for another collection needs an entry
  // first.
  mainland: (token: string | undefined, [collection, key, record]: Write) => {
    const endpoints: Record<string, [string, PlainRecord]> = {
      cam_arrival_movement: ['eform/batch-set-arrival-movement', { [key]: record }],
      cam_visa_online_movement: ['eform/batch-set-visa-online-movement', { [key]: record }],
      notifications: ['auth/batch-set-notification', { [key]: record }],
      invoice: [`eform/set-invoice/${key}`, record],
    };
    const [endpoint, body] = endpoints[collection]!;
    // Somebody without a token sends the text "null", so the request still carries a token field
    // for the server to judge.
    return server.ask('POST', `/api/${endpoint}`, { token: token ?? 'null', body });
  },
};

const arrivals = 'cam_arrival_movement';
const visas = 'cam_visa_online_movement';

/** Steps of others, which stand where the owner's steps name the collection of a write. */
const [PAYMENT, GRANT, ARRIVAL] = ['payment', 'grant', 'arrival'] as const;

/**
 * An empty list counts as true, as `every` has it, so the callers below rely on the records having
 * been stored before.
 */
const hasStatus = (rows: readonly PlainRecord[], status: { key: number } | undefined) =>
  rows.every((row) => (row as { status: { key: number } }).status.key === status?.key);

/**
 * A step whose first element is one of these names is run here instead of being written. The
 * result takes the place of "was the write accepted" in the list of outcomes, so each function has
 * to answer with a boolean.
 */
const others: Record<string, (token: string | undefined, key: string) => Promise<boolean>> = {
  /** Has a paid bill checked, and tells whether the officers then have everybody whose application it names. */
  [PAYMENT]: async (token, bill) => {
    // The answer to this request is not looked at. What counts is the state afterwards: the bill
    // has the same key as the application's header, and the header and its travellers all carry
    // that key as `headerKey`.
    await server.ask('POST', '/demo-orvanta/asia-east2/onRequestCheckPaymentStatus', { token, body: { invoice_id: bill } });
    return hasStatus(await server.findRecords(visas, 'headerKey', bill), IN_REVIEW);
  },
  /** Grants an application, and tells whether all declarations that name it are valid then. */
  [GRANT]: async (_token, application) => {
    // A grant that fails is a broken setup and ends the test here, while false is kept for a
    // declaration that did not become valid.
    expect((await server.ask('POST', '/local/operator', { body: { application, status: GRANTED!.key } })).status).toBe(200);
    return hasStatus(await server.findRecords(arrivals, 'visa_key', application), ACTIVE);
  },
  /** Lets a traveller in at the border. */
  [ARRIVAL]: async (_token, declaration) => (await services.global('owner', [arrivals, declaration, { status: ARRIVED }])).status === 200,
};

/**
 * Goes into the keys, passport numbers and telephone numbers, so travellers of different tests
 * never find or change each other's records on the shared server.
 */
let count = 0;

/** A traveller with a declaration and an application that costs 36 dollars, each with its header. */
async function newTraveller(application: 'draft' | 'paid' | 'refused' | 'granted' | 'arrived' = 'draft') {
  const { id: owner, token } = await server.guest();
  count += 1;
  const id = `t${count}`;
  const passport = { passportNumber: `P${count}`, nationality: { key: 'FRA' } };
  const phone = { phoneCountryCode: { callingCode: '33' }, phoneNumber: `612${count}` };
  const letter = { key: 'letter', downloadUrl: 'https://files.example/letter' };
  const traveller = {
    ...passport,
    ...phone,
    surname: 'DOE',
    givenName: 'ADA',
    dob_key: 19900214,
    gender: { key: 0 },
    unique_ref_id: `DOE_ADA_14_2_1990_P${count}_FRA`,
    email: 'ada@mail.example',
    photo: letter,
    passport: letter,
    refOtherDocumentsFiles: [letter],
  };
  const own = { created_by: owner, isDeleted: false, type: { key: 2 } };
  const visaOption = VISA_T;
  const visaType = { code: 'T', duration: 1, duration_type: { key: 2 }, limit_duration_of_stay: 30, limit_duration_of_stay_type: { key: 1 } };
  const declared = { ...own, headerKey: `${id}-h`, visaOption, status: DRAFT };
  const applied = { ...own, headerKey: `${id}-vh`, arrival_header_key: `${id}-h`, visaOption, visaType, status: DRAFT };
  // The suffixes name the parts: "-h" and "-a" are the declaration's header and traveller, "-vh"
  // and "-v" those of the application. Headers point to headers and travellers to travellers, in
  // both directions, and the bill shares the key "-vh" with the application's header. The cases
  // below build on these suffixes, so a change here changes what they test.
  const writes: Write[] = [
    [arrivals, `${id}-h`, { ...declared, isHeader: true, visa_key: `${id}-vh` }],
    [arrivals, `${id}-a`, { ...declared, ...traveller, isHeader: false, visa_key: `${id}-v` }],
    [visas, `${id}-vh`, { ...applied, isHeader: true, invoice_id: `${id}-vh` }],
    [visas, `${id}-v`, { ...applied, ...traveller, isHeader: false, arrival_movement_key: `${id}-a`, total_amount: 36 }],
    ['invoice', `${id}-vh`, { ...own, visaHeaderKey: `${id}-vh`, total_amount: 36, qty: 1, isPaid: UNPAID }],
  ];
  // The records are stored one after another through the global service, whichever edition is
  // tested later, and with the traveller's own token. A refusal stops the test at once and names
  // the key.
  for (const [collection, key, record] of writes) expect((await services.global(token, [collection, key, { key, ...record }])).status, key).toBe(200);
  // Every stage but the draft begins with a payment, since the officers' decision below is made on
  // a paid application. The amount has to equal the bill's 36 dollars. The form is posted with
  // plain `fetch`, which sends URLSearchParams as a form and not as JSON.
  if (application !== 'draft') {
    const body = new URLSearchParams({ invoiceKey: `${id}-vh`, token, outcome: 'pay', amount: '36.00' });
    expect((await fetch(server.address('/e-payment'), { method: 'POST', body })).status).toBe(200);
  }
  // "arrived" also needs the grant first, so it shares its decision with "granted"; what sets the
  // two apart is the declaration's status below.
  const decision = { granted: GRANTED, arrived: GRANTED, refused: REFUSED, draft: null, paid: null }[application];
  if (decision) expect((await server.ask('POST', '/local/operator', { body: { application: `${id}-v`, status: decision.key } })).status).toBe(200);
  const declaration = { granted: IN_REVIEW, arrived: ARRIVED, refused: REFUSED, draft: DRAFT, paid: DRAFT }[application];
  // Comes last, because a decision may itself change the declarations that name the application.
  // For "granted" this puts the declaration back to IN_REVIEW, so that the cases can still try to
  // make it valid. The token "owner" is used because a traveller may not write a status such as
  // ARRIVED.
  await services.global('owner', [arrivals, `${id}-a`, { status: declaration }]);
  return { id, owner, token, traveller, passport, phone };
}

/**
 * Borrows the conversion of whole records for a single value: it wraps the value as a record with
 * one field and takes that field out again in wire form.
 */
const is = (fieldPath: string, value: unknown, op = 'EQUAL') => ({ fieldFilter: { field: { fieldPath }, op, value: toFields({ value }).value! } });

/** The records that somebody finds; undefined when the search is refused. */
async function search(token: string | undefined, collectionId: string, ...filters: ReturnType<typeof is>[]): Promise<PlainRecord[] | undefined> {
  const where = { compositeFilter: { op: 'AND', filters } };
  const answer = await server.ask('POST', `${place}:runQuery`, { token, body: { structuredQuery: { from: [{ collectionId }], where } } });
  // Undefined and an empty list mean different things to the tests: refused, and allowed but
  // without a match. Merging them would hide whether a limit has been reached.
  if (answer.status !== 200) return undefined;
  // A row may come without a document, as when nothing matches, and is dropped, so such a search
  // gives [].
  return (answer.json() as { document?: { fields: WireFields } }[]).flatMap(({ document }) => (document ? [toPlain(document.fields)] : []));
}

type Traveller = Awaited<ReturnType<typeof newTraveller>>;

/**
 * Both helpers return lists, so that a search can spread one or both. Some tests depend on the
 * difference: the passport alone finds a declaration, and passport and telephone number together
 * open it for changes.
 */
const byPassport = ({ passport }: Traveller) => [is('passportNumber', passport.passportNumber), is('nationality.key', 'FRA')];
const byPhone = ({ phone }: Traveller) => [is('phoneCountryCode.callingCode', '33'), is('phoneNumber', phone.phoneNumber)];

/** One more traveller whom the owner adds to their declaration. */
const companion = (id: string, created_by: string) => ({ created_by, headerKey: `${id}-h`, isHeader: false, isDeleted: false, status: DRAFT });

/** Another declaration of the owner's traveller with the same visa. */
const again = (id: string, created_by: string) => ({
  ...companion(id, created_by),
  headerKey: `${id}-nh`,
  givenName: 'ADA',
  dob_key: 19900214,
  visa_key: `${id}-v`,
  status: ACTIVE,
});

/**
 * Counts from the moment of the call, so the cases don't age. The grant is made during the same
 * test, and the cases expect the visa to cover day 20 but not day 40.
 */
const dayIn = (days: number) => dayKey(new Date(Date.now() + days * 86_400_000));

let officer: string;
// The officer signs in once, before any test runs. The token is therefore read inside the tests; a
// table built while the file loads would still see it undefined.
beforeAll(async () => {
  const body = { email: '100117@police.orvanta.example', password: 'border-117', returnSecureToken: true };
  officer = ((await server.ask('POST', '/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword', { body })).json() as { idToken: string }).idToken;
});

// Each case runs once per edition with a traveller of its own. Only the tried writes go through
// the edition's service; the setup and the steps in `others` use the same endpoints both times, so
// a difference between the runs comes from the writes.
describe.each(['global', 'mainland'] as const)('%s edition', (edition) => {
  const writes = async (token: string | undefined, write: Write) => (await services[edition](token, write)).status === 200;

  // Of several steps, only the last one may be refused.
  test.each<[name: string, Parameters<typeof newTraveller>[0], (id: string, self: string) => Write | Write[], boolean]>([
    ['names another traveller on a draft', 'draft', (id) => [visas, `${id}-v`, { surname: 'ROE', passportNumber: 'X' }], true],
    ['takes an unpaid application to the officers', 'draft', (id) => [visas, `${id}-v`, { status: IN_REVIEW }], false],
    ['pays in cash', 'draft', (id) => [visas, `${id}-v`, { status: IN_REVIEW, payment_option: CASH }], true],
    ['hands in a free application', 'draft', (id) => [visas, `${id}-v`, { status: IN_REVIEW, total_amount: 0 }], true],
    ['grants the visa', 'draft', (id) => [visas, `${id}-v`, { status: GRANTED }], false],
    ['grants a visa of no kind', 'draft', (id, self) => [visas, `${id}-n`, { status: GRANTED, created_by: self }], false],
    ['says that the bill is paid', 'draft', (id) => ['invoice', `${id}-vh`, { isPaid: PAID }], false],
    ['changes the kind of visa that is paid for', 'paid', (id) => [visas, `${id}-v`, { visaType: { code: 'E' } }], false],
    ['names another traveller on a paid application', 'paid', (id) => [visas, `${id}-v`, { surname: 'ROE' }], false],
    ['deletes a paid application', 'paid', (id) => [visas, `${id}-v`, { isDeleted: true, status: { key: -1 } }], false],
    ['adds documents to a paid application', 'paid', (id) => [visas, `${id}-v`, { refOtherDocumentsFiles: [] }], true],
    ['turns the settled bill to another application', 'paid', (id) => ['invoice', `${id}-vh`, { visaHeaderKey: `${id}-new` }], false],
    [
      'lets the settled bill pay for one more',
      'paid',
      (id, self) => [visas, `${id}-n`, { created_by: self, headerKey: `${id}-vh`, status: IN_REVIEW, total_amount: 36 }],
      false,
    ],
    ['has the payment of an application checked', 'paid', (id) => [PAYMENT, `${id}-vh`, {}], true],
    [
      'adds one more to the settled bill and has the payment checked',
      'paid',
      (id, self) => [
        [
          visas,
          `${id}-n`,
          { created_by: self, headerKey: `${id}-vh`, isHeader: false, isDeleted: false, status: DRAFT, invoice_id: `${id}-vh`, total_amount: 36 },
        ],
        [PAYMENT, `${id}-vh`, {}],
      ],
      false,
    ],
    ['gives a granted visa to another passport', 'granted', (id) => [visas, `${id}-v`, { givenName: 'EVE', passportNumber: 'X' }], false],
    ["names a traveller on a granted visa's header", 'granted', (id) => [visas, `${id}-vh`, { givenName: 'EVE', passportNumber: 'X' }], false],
    ['uses a granted visa for another declaration', 'granted', (id) => [visas, `${id}-v`, { arrival_header_key: null, arrival_movement_key: null }], true],
    ['declares to have arrived', 'granted', (id) => [arrivals, `${id}-a`, { status: ARRIVED }], false],
    ['has the declaration taken over', 'granted', (id) => [arrivals, `${id}-a`, { post_key: 'x' }], false],
    ['makes a declaration valid without a visa', 'draft', (id) => [arrivals, `${id}-a`, { status: ACTIVE }], false],
    ['makes a refused declaration valid', 'refused', (id) => [arrivals, `${id}-a`, { status: ACTIVE }], false],
    [
      'makes a refused declaration valid with a visa that they hold, and then chooses the refused one again',
      'refused',
      (id) => [
        [arrivals, `${id}-a`, { visaOption: E_VISA, status: ACTIVE }],
        [arrivals, `${id}-a`, { visaOption: VISA_T }],
      ],
      false,
    ],
    ['makes a declaration valid with a granted visa', 'granted', (id) => [arrivals, `${id}-a`, { status: ACTIVE }], true],
    [
      'corrects a valid declaration',
      'granted',
      (id) => [
        [arrivals, `${id}-a`, { status: ACTIVE }],
        [arrivals, `${id}-a`, { flightNumber: 'K6', passportNumber: 'X' }],
      ],
      true,
    ],
    ['changes the customs answers after the arrival', 'arrived', (id) => [arrivals, `${id}-a`, { haveGoodToDeclare: { key: 0 } }], false],
    ['deletes the declaration after the arrival', 'arrived', (id) => [arrivals, `${id}-a`, { isDeleted: true, status: { key: -1 } }], false],
    ['hides the declaration after the arrival', 'arrived', (id) => [arrivals, `${id}-h`, { isDeleted: true, status: { key: -1 } }], false],
    ['saves the declaration unchanged after the arrival', 'arrived', (id) => [arrivals, `${id}-a`, { givenName: 'ADA', updated_at: new Date() }], true],
    [
      'corrects the journey of a group in which only one has arrived, and deletes it for the others',
      'granted',
      (id, self) => [
        [arrivals, `${id}-n`, companion(id, self)],
        [ARRIVAL, `${id}-a`, {}],
        [arrivals, `${id}-h`, { hotelName: 'Riverside' }],
        [arrivals, `${id}-h`, { isDeleted: true, status: { key: -1 } }],
      ],
      true,
    ],
    ['joins a declaration with which everybody has arrived', 'arrived', (id, self) => [arrivals, `${id}-n`, companion(id, self)], false],
    [
      'deletes the declaration of a group in which all have arrived but one who has left it',
      'granted',
      (id, self) => [
        [arrivals, `${id}-n`, companion(id, self)],
        [arrivals, `${id}-n`, { isDeleted: true, status: { key: -1 } }],
        [ARRIVAL, `${id}-a`, {}],
        [arrivals, `${id}-h`, { isDeleted: true, status: { key: -1 } }],
      ],
      false,
    ],

    [
      'has a declaration wait for its visa',
      'paid',
      (id) => [
        [arrivals, `${id}-a`, { status: IN_REVIEW }],
        [GRANT, `${id}-v`, {}],
      ],
      true,
    ],
    [
      'has a refused declaration wait for the visa of somebody else',
      'refused',
      (id, self) => [
        [visas, `${id}-n`, { ...companion(id, self), headerKey: `${id}-nh`, givenName: 'EVE', passportNumber: 'X', dob_key: 19900214, status: IN_REVIEW }],
        [arrivals, `${id}-a`, { status: IN_REVIEW, visa_key: `${id}-n` }],
        [GRANT, `${id}-n`, {}],
      ],
      false,
    ],
    ['hands in a declaration for a day on which the visa lasts', 'granted', (id) => [arrivals, `${id}-a`, { dateArrivalKey: dayIn(20), status: ACTIVE }], true],
    [
      'hands in a declaration for a day after the end of the visa',
      'granted',
      (id) => [arrivals, `${id}-a`, { dateArrivalKey: dayIn(40), status: ACTIVE }],
      false,
    ],
    ['uses the visa for another declaration instead', 'granted', (id, self) => [arrivals, `${id}-n`, again(id, self)], true],
    [
      'uses a visa for one entry again after the arrival',
      'granted',
      (id, self) => [
        [ARRIVAL, `${id}-a`, {}],
        [arrivals, `${id}-n`, again(id, self)],
      ],
      false,
    ],
    ['enters without a visa after all', 'refused', (id) => [arrivals, `${id}-a`, { visaOption: { key: 'VISA_EXEMPTION' }, status: ACTIVE }], true],
    [
      'says that a refused visa isn’t needed',
      'refused',
      (id) => [arrivals, `${id}-a`, { visaOption: { ...VISA_T, is_exception_country: true }, status: ACTIVE }],
      false,
    ],
    [
      'makes the header valid with its traveller',
      'granted',
      (id) => [
        [arrivals, `${id}-a`, { status: ACTIVE }],
        [arrivals, `${id}-h`, { status: ACTIVE }],
      ],
      true,
    ],
    [
      'makes the header valid with a deleted traveller',
      'refused',
      (id, self) => [
        [arrivals, `${id}-n`, { ...companion(id, self), isDeleted: true, status: ACTIVE }],
        [arrivals, `${id}-h`, { status: ACTIVE }],
      ],
      false,
    ],
    ['turns a refused traveller into a header', 'refused', (id) => [arrivals, `${id}-a`, { isHeader: true }], false],
    ['names a traveller on the header', 'refused', (id) => [arrivals, `${id}-h`, { givenName: 'ADA', passportNumber: 'X' }], false],
    [
      'declares somebody without a name with the header of a granted application',
      'granted',
      (id, self) => [arrivals, `${id}-n`, { ...companion(id, self), visa_key: `${id}-vh`, givenName: null, dob_key: null, visaOption: VISA_T, status: ACTIVE }],
      false,
    ],
    [
      'lowers a bill with a negative amount',
      'draft',
      (id, self) => [visas, `${id}-n`, { ...companion(id, self), headerKey: `${id}-vh`, total_amount: -36 }],
      false,
    ],
  ])('the owner %s', async (_name, stage, writeOf, isAllowed) => {
    const { id, owner, token } = await newTraveller(stage);
    const tried = writeOf(id, owner);
    // A single write starts with a string and a list of writes starts with an array, so the first
    // element tells them apart. A single write is wrapped, and the loop sees one form.
    const steps = (Array.isArray(tried[0]) ? tried : [tried]) as Write[];
    const outcomes: boolean[] = [];
    // The steps run strictly in order, because later ones build on earlier ones, such as an
    // arrival before the visa is used again.
    for (const [collection, key, record] of steps) {
      // The fallback applies when no function has that name. The `??` looks at the promise and not
      // at its result, so a step of others that ends in false is recorded as false and is not
      // written as a record afterwards.
      outcomes.push(await (others[collection]?.(token, key) ?? writes(token, [collection, key, { key, ...record }])));
    }
    // Checks the earlier steps too, so a case can't pass because its preparation was refused. With
    // three steps and a refusal at the end, the expected list is [true, true, false].
    expect(outcomes).toEqual([...steps.slice(1).map(() => true), isAllowed]);
  });

  test('a stranger changes a record only with the passport and the telephone number of its traveller, and makes none in another name', async () => {
    const ada = await newTraveller('granted');
    const [ben, accomplice] = [await server.guest(), await server.guest()];
    const change: Write = [arrivals, `${ada.id}-a`, { flightNumber: 'K6' }];
    // Tries the same change as nobody, as Ben and as the officer, in that order. The calls in the
    // array are awaited one by one, and the three answers are compared as a row after each search,
    // which shows whose rights the search has widened.
    const allowed = async () => [await writes(undefined, change), await writes(ben.token, change), await writes(officer, change)];
    expect(await allowed()).toEqual([false, false, false]);
    // An officer holds the traveller's passport, so the search by passport is enough.
    for (const token of [ben.token, officer]) await search(token, arrivals, ...byPassport(ada));
    expect(await allowed()).toEqual([false, false, true]);
    // The search with both passport and telephone number opens the declaration to Ben, who made
    // it. Somebody without a token gains nothing from it, and the application stays closed to Ben,
    // as the write to `visas` shows.
    await search(ben.token, arrivals, ...byPassport(ada), ...byPhone(ada));
    expect(await allowed()).toEqual([false, true, true]);
    expect(await writes(ben.token, [visas, `${ada.id}-v`, { surname: 'ROE' }])).toBe(false);

    // The three makers share one key, so the order matters: the refused ones must leave nothing
    // behind, and Ben's record is then still a new one. Were he first, the others would be
    // changing an existing record instead.
    const key = `${ada.id}-new`;
    for (const [maker, isAllowed] of [
      [ada.owner, false],
      [accomplice.id, false],
      [ben.id, true],
    ] as const) {
      const record = { key, created_by: maker, isDeleted: false };
      expect(await writes(ben.token, [arrivals, key, { ...record, headerKey: `${ada.id}-h` }])).toBe(isAllowed);
      expect(await writes(ben.token, [visas, key, { ...record, headerKey: key, arrival_header_key: `${ada.id}-h` }])).toBe(isAllowed);
      expect(await writes(ben.token, ['notifications', key, { ...record, notifyTo: ['officers'] }])).toBe(isAllowed);
      // Here `created_by` is Ben's own each time and the maker stands in `notifyBy`, so that the
      // second place for a name is tested by itself. It has another key, because the line above
      // has just stored a notification under the first one.
      expect(await writes(ben.token, ['notifications', `${key}-2`, { created_by: ben.id, notifyTo: ['officers'], notifyBy: { key: maker } }])).toBe(isAllowed);
    }
  });
});

describe('a search', () => {
  // An added range condition would reveal a number digit by digit through whether a record is
  // found. Ada's number starts with "612" and so lies beyond "6": if the condition were accepted,
  // her record would come back and the case would fail.
  const beyond = (path: string) => is(path, '6', 'GREATER_THAN');

  test('tells no more than it may, however its fields are spelled', async () => {
    const ada = await newTraveller('granted');
    const { unique_ref_id } = ada.traveller;
    const { token } = await server.guest();
    const secrets = ['email', 'refOtherDocumentsFiles', 'passport', 'created_by'];
    // Reduces an answer to the names of the listed fields that the record has, in the order of the
    // list. A refusal and an empty result both give undefined. If several records come back, the
    // first one itself is returned, which equals none of the expected lists and fails the case.
    const told = async (...asked: Parameters<typeof search>) => {
      const [found, ...more] = (await search(...asked)) ?? [];
      return found && more.length === 0 ? ['givenName', 'photo', 'phoneNumber', ...secrets].filter((field) => field in found) : found;
    };
    // Each row is the expected field names followed by the arguments of `search`. The pairs with
    // and without backticks ask for the same field in two spellings, and both have to be refused.
    // What may be seen grows with what the searcher knows: a name for the passport, and the
    // private fields when a signed-in guest adds the telephone number.
    const cases: [string[] | undefined, ...Parameters<typeof search>][] = [
      [undefined, undefined, arrivals, ...byPassport(ada)],
      [['givenName'], token, arrivals, ...byPassport(ada)],
      [undefined, token, arrivals, ...byPassport(ada), beyond('phoneNumber')],
      [undefined, token, arrivals, ...byPassport(ada), beyond('`phoneNumber`')],
      [undefined, token, visas, ...byPassport(ada)],
      [['givenName'], token, visas, is('unique_ref_id', unique_ref_id)],
      [undefined, token, visas, is('unique_ref_id', unique_ref_id), beyond('phoneNumber')],
      [undefined, token, visas, is('unique_ref_id', unique_ref_id), beyond('`phoneNumber`')],
      [['givenName', 'photo', 'phoneNumber'], undefined, visas, is('passportNumber', ada.passport.passportNumber), ...byPhone(ada)],
      [['givenName', 'photo', 'phoneNumber', ...secrets], officer, arrivals, ...byPassport(ada)],
      [['givenName', 'photo', 'phoneNumber', ...secrets], token, arrivals, ...byPassport(ada), ...byPhone(ada)],
    ];
    // The token is left out of the message, which shows the collection and the filters of the
    // failing case.
    for (const [fields, ...asked] of cases) expect(await told(...asked), JSON.stringify(asked.slice(1))).toEqual(fields);
  });

  test('is no way to guess', async () => {
    const ada = await newTraveller();
    const { token } = await server.guest();
    // Swaps the day and month inside the reference, so "DOE_ADA_14_2_1990_P7_FRA" becomes
    // "DOE_ADA_5_3_1990_P7_FRA" for birthday 5. The month differs from the real one, so none of
    // the guesses can hit the stored record.
    const askFor = (birthday: number) => search(token, visas, is('unique_ref_id', ada.traveller.unique_ref_id.replace('14_2', `${birthday}_3`)));
    const answers = await Promise.all(Array.from({ length: 22 }, (_, birthday) => askFor(birthday)));
    // Of 22 different guesses about one passport, 20 are answered and 2 refused. The guesses are
    // sent together, so the limit has to hold for searches that overlap as well.
    expect(answers.filter((answer) => answer === undefined)).toHaveLength(2);
    // A search for somebody else's passport is still allowed, and so is a search that was made before.
    expect([await askFor(0), await search(token, visas, is('unique_ref_id', 'ROE_EVE_1_1_1990_OTHER_FRA'))]).toEqual([[], []]);
  });

  const byPerson = (givenName: string, dob_key: number, phoneNumber: string) => [
    is('givenName', givenName),
    is('dob_key', dob_key),
    is('gender.key', 0),
    is('nationality.key', 'FRA'),
    is('phoneCountryCode.callingCode', '33'),
    is('phoneNumber', phoneNumber),
  ];

  // What counts is how the searches differ. Name and birthday both change for the guide, and all
  // 60 pass; if just one of them changes, 20 of 25 pass and 5 are refused. The birthday is a plain
  // number that counts up, so it may run past the end of a month.
  test.each<[who: string, searches: (place: number) => ReturnType<typeof byPerson>, count: number, refused: number, isOfficer?: true]>([
    ['a guide, whose number stands for everybody on a bus', (place) => byPerson(`GUEST ${place}`, 19800101 + place, '700'), 60, 0],
    ['somebody who tries out birthdays', (place) => byPerson('ADA', 19800101 + place, '701'), 25, 5],
    ['somebody who tries out names', (place) => byPerson(`GUEST ${place}`, 19800101, '702'), 25, 5],
    ['an officer', (place) => byPerson('ADA', 19800101 + place, '703'), 25, 0, true],
  ])('is refused to whom it should be: %s', async (_who, searches, count, refused, isOfficer) => {
    const token = isOfficer ? officer : (await server.guest()).token;
    // `place` is a running number here and hides the path of the same name, which `search` still
    // uses.
    const answers = await Promise.all(Array.from({ length: count }, (_, place) => search(token, arrivals, ...searches(place))));
    expect(answers.filter((answer) => answer === undefined)).toHaveLength(refused);
  });

  test('still finds the own records of somebody who has searched too often, and never answers that there are none', async () => {
    const [ada, eve] = [await newTraveller('granted'), await newTraveller('granted')];
    // The passport number changes with each guess, so no single passport is asked for often; it is
    // the sheer number of searches that uses up what Ada may do.
    for (let guess = 0; guess < 500; guess += 1) await search(ada.token, visas, is('unique_ref_id', `ROE_EVE_1_1_1990_${guess}_FRA`));
    const find = ({ traveller }: Traveller) => search(ada.token, visas, is('unique_ref_id', traveller.unique_ref_id));
    expect(await find(ada)).toMatchObject([{ key: `${ada.id}-v` }]);
    // Eve's record exists, so an empty list would be a false answer. The search has to be refused
    // instead, while Ada's own record is still found above.
    expect(await find(eve)).toBeUndefined();
  });
});

test('a film is seen once more, and nothing else is written about it', async () => {
  const [film] = (await search(undefined, 'video', is('status.key', 1)))!;
  const { key, totalViews } = film as { key: string; totalViews: number };
  // Goes through the global service alone, since the mainland table has no endpoint for films. No
  // token is sent, so anybody who watches may count.
  const counts = async (value: unknown) => (await services.global(undefined, ['video', key, { totalViews: value }])).status === 200;
  // The refused values come first, because the accepted one changes the stored count. With 7 views
  // stored, 9 and 7.5 are refused and 8 is accepted; text, objects and null are refused as well.
  for (const value of ['Buy now', { a: 1 }, totalViews + 2, totalViews + 0.5, null]) expect(await counts(value), JSON.stringify(value)).toBe(false);
  expect(await counts(totalViews + 1)).toBe(true);
});
