/*
 * Checks who may read, query and write which documents, with the real access rules on a small set
 * of linked records. The helpers turn each question into a plain result: a yes or no for reads and
 * writes, and a list or undefined for queries. The tests share one database and one access object,
 * and a query that finds a record can open it to the account for later reads. Their order
 * therefore matters: the first test expects records to be closed that later ones open to "officer"
 * and "ben".
 */
import { Database } from 'node-sqlite3-wasm';
import { expect, test } from 'vitest';
import { createAccess } from './access';
import type { Filter } from './filters';
import { toFields, toPlain } from './plain';
import { readQuery, runQuery, type StructuredQuery } from './query';
import { openDocuments } from './store';
import type { PlainRecord } from './types';

/**
 * Without a file name the database lives in memory, so each run starts empty.
 */
const database = new Database();
/**
 * The time stands still in May 2026, the month that the settings below name with "05".
 */
const clock = { now: () => new Date('2026-05-03T09:00:00Z'), set: () => undefined };
const documents = openDocuments(database, clock);
const access = createAccess({ documents, database, clock });

/**
 * These three sets are filters, so nested values are named by paths with dots. The tests combine
 * them to show how much each combination of known facts opens.
 */
const passport = { passportNumber: 'P7', 'nationality.key': 'FRA' };
const phone = { 'phoneCountryCode.callingCode': '33', phoneNumber: '612' };
const person = { givenName: 'ADA', dob_key: 19900214, 'gender.key': 0, 'nationality.key': 'FRA' };
/**
 * Holds the same values as the three filter sets, but nested as in a stored record, so that each
 * of the sets matches it.
 */
const traveller = {
  passportNumber: 'P7',
  nationality: { key: 'FRA' },
  phoneCountryCode: { callingCode: '33' },
  phoneNumber: '612',
  givenName: 'ADA',
  dob_key: 19900214,
  gender: { key: 0 },
  unique_ref_id: 'ref',
};
const [DRAFT, GRANTED] = [{ key: 2 }, { key: 20 }];
/**
 * The records hang together by their keys. The declaration "a" belongs to the header "h"; the visa
 * header "vh" names "h" as its arrival, the visa "v" belongs to "vh", and the invoice "i" names
 * "vh". The chat room has the key of the visa "v". The draft has an empty passport number, so that
 * a query for an empty one has something to match.
 */
const records: Record<string, PlainRecord> = {
  'settings/general': { payment_application_month_key: '05', payment_application_number: 7, fee: 1 },
  'video/v': { name: 'Film', totalViews: 3 },
  'users/officer': { fullName: 'Sok' },
  'e_form_users/ada': { key: 'ada' },
  'e_form_users/ada/profiles/p': traveller,
  'cam_arrival_movement/h': { key: 'h', headerKey: 'h', created_by: 'ada' },
  'cam_arrival_movement/a': { key: 'a', headerKey: 'h', created_by: 'ada', ...traveller },
  'cam_arrival_movement/draft': { key: 'draft', created_by: 'ada', passportNumber: '', nationality: { key: '' } },
  'cam_visa_online_movement/vh': { key: 'vh', headerKey: 'vh', arrival_header_key: 'h', created_by: 'ada' },
  'cam_visa_online_movement/v': {
    key: 'v',
    headerKey: 'vh',
    arrival_header_key: 'h',
    created_by: 'ada',
    status: DRAFT,
    visaOption: { key: 'VISA_T' },
    payment_option: { key: 'CASH' },
    ...traveller,
  },
  'cam_visa_online_movement/held': { key: 'held', headerKey: 'held', created_by: 'ada', status: GRANTED, visaOption: { key: 'E_VISA' } },
  'invoice/i': { key: 'i', visaHeaderKey: 'vh', created_by: 'ada', total_amount: 36, isPaid: { key: 2 } },
  'contact_room_chat/v': { key: 'v' },
  'contact_room_chat/v/contact_room_chat_messages/m': { senderKey: 'officers' },
  'notifications/n': { notifyTo: ['ada'] },
  'unknown/u': {},
};
documents.mergeAll(Object.entries(records).map(([path, record]) => ({ path, record })));

/**
 * Access refuses by throwing, so an error of whatever kind counts as a no.
 */
const isAllowed = (check: () => void): boolean => {
  try {
    check();
    return true;
  } catch {
    return false;
  }
};

/**
 * The empty account stands for a caller who isn't signed in and is passed on as undefined.
 */
const reads = (account: string, path: string) => isAllowed(() => access.read({ account: account || undefined }, path));

/**
 * `toFields` works on whole records, so the value is wrapped in one and taken out again in the
 * form that filters use.
 */
const is = (fieldPath: string, value: unknown, op = 'EQUAL') => ({ fieldFilter: { field: { fieldPath }, op, value: toFields({ value }).value! } });

/** The records that an account gets from a query; undefined when the query is refused. `more` are filters that name no value. */
function ask(account: string, collection: string, equal: PlainRecord, ...more: Filter[]): PlainRecord[] | undefined {
  // The last slash parts the parent from the collection: "e_form_users/ada/profiles" gives
  // "e_form_users/ada" and "profiles". Without a slash the place is -1, so the whole name is the
  // collection and the parent is empty.
  const place = collection.lastIndexOf('/');
  const structured: StructuredQuery = {
    from: [{ collectionId: collection.slice(place + 1) }],
    where: { compositeFilter: { op: 'AND', filters: [...Object.entries(equal).map(([name, value]) => is(name, value)), ...more] } },
  };
  // Stands outside the `try`, so that a query that can't be read fails the test instead of passing
  // for a refusal.
  const query = readQuery(collection.slice(0, Math.max(place, 0)), structured);
  try {
    // `answerTo` throws when the query as a whole is refused. Otherwise its result decides what
    // `runQuery` gives, and records that are held back just make the list shorter. An empty list
    // and undefined are thus different outcomes.
    return runQuery(documents, query, access.answerTo({ account: account || undefined }, query)).map(({ fields }) => toPlain(fields));
  } catch {
    return undefined;
  }
}

/** Judges a write without storing it, so that all cases start from the same documents. */
function writes(account: string, path: string, record: PlainRecord): boolean {
  const before = documents.read(path);
  // Only whole top-level fields are replaced: a new `status` takes the place of the old one, and
  // fields that the case doesn't name stay as stored. For a path without a document, the given
  // fields are all there is.
  const after = { path, createTime: '', updateTime: '', fields: { ...before?.fields, ...toFields(record) } };
  return isAllowed(() => access.checkWrite({ account }, [{ path, before, after }]));
}

test('each account reads its own documents, and everyone what is published', () => {
  // The accounts are joined by commas, so a text that begins with a comma includes the caller who
  // isn't signed in: ",ada,ben,officer" means everybody, "ada" means Ada alone.
  const readers = (path: string) => ['', 'ada', 'ben', 'officer'].filter((account) => reads(account, path)).join();
  // The paths come from `records`, so a record added there needs its readers here too.
  expect(Object.fromEntries(Object.keys(records).map((path) => [path, readers(path)]))).toEqual({
    'settings/general': ',ada,ben,officer',
    'video/v': ',ada,ben,officer',
    'users/officer': 'officer',
    'e_form_users/ada': 'ada',
    'e_form_users/ada/profiles/p': 'ada',
    'cam_arrival_movement/h': 'ada',
    'cam_arrival_movement/a': 'ada',
    'cam_arrival_movement/draft': 'ada',
    'cam_visa_online_movement/vh': 'ada',
    'cam_visa_online_movement/v': 'ada',
    'cam_visa_online_movement/held': 'ada',
    'invoice/i': 'ada',
    'contact_room_chat/v': 'ada',
    'contact_room_chat/v/contact_room_chat_messages/m': 'ada',
    'notifications/n': 'ada',
    'unknown/u': '',
  });
  // An empty creator must not pass for the caller's own account when nobody is signed in.
  expect(ask('', 'cam_arrival_movement', { created_by: '' })).toBeUndefined();
  // The query is refused although no profile has this number, because an empty list would already
  // tell that.
  expect(ask('ben', 'e_form_users/ada/profiles', { passportNumber: 'none' })).toBeUndefined();
});

// Each row gives a name, a path, the fields written and the accounts that may write them, out of
// nobody, "ada" and "ben". The outcome depends on the stored record as well: the application
// number is 7, so 8 is accepted and 9 is refused.
test.each<[string, string, PlainRecord, string]>([
  ['draws the next application number', 'settings/general', { payment_application_number: 8 }, 'ada,ben'],
  ['skips numbers', 'settings/general', { payment_application_number: 9 }, ''],
  ['ends the numbers', 'settings/general', { payment_application_number: 'x' }, ''],
  ['begins another month', 'settings/general', { payment_application_month_key: '06', payment_application_number: 2 }, ''],
  ['changes other settings', 'settings/general', { fee: 0 }, ''],
  ['changes the configuration', 'settings/eform', { payment_application_number: 8 }, ''],
  ['counts a view', 'video/v', { totalViews: 4 }, ',ada,ben'],
  ['renames a film', 'video/v', { name: 'Other' }, ''],
  ['changes a country', 'countries/FRA', { order: 1 }, ''],
  ['saves a profile', 'e_form_users/ada/profiles/new', { key: 'new' }, 'ada'],
  ['gives a record to someone else', 'cam_arrival_movement/a', { created_by: 'ben' }, ''],
  ['travels in a group', 'cam_arrival_movement/new', { created_by: 'ben', headerKey: 'h' }, ''],
  ['passes for the header of others', 'cam_arrival_movement/new', { created_by: 'ben', key: 'h', headerKey: 'h' }, ''],
  ['bills an application', 'invoice/new', { created_by: 'ben', visaHeaderKey: 'vh' }, ''],
  ['grants a visa', 'cam_visa_online_movement/v', { status: GRANTED }, ''],
  ['says that a visa is paid for', 'cam_visa_online_movement/v', { isPaid: { key: 1 } }, ''],
  ['makes an application of a visa that they hold', 'cam_visa_online_movement/held', { visaOption: { key: 'VISA_T' } }, ''],
  ['holds a visa', 'cam_visa_online_movement/new', { created_by: 'ada', status: GRANTED, visaOption: { key: 'VISA_EXTENSION' } }, 'ada'],
  ['pays without paying', 'invoice/i', { isPaid: { key: 1 } }, ''],
  ['has a payment accepted', 'invoice/i', { transaction_status: { key: 20 } }, ''],
  ['chooses cash', 'invoice/i', { transaction_status: { key: 2 }, payment_option: { key: 'CASH' } }, 'ada'],
  ['makes a record of their own', 'cam_arrival_movement/new', { created_by: 'ada' }, 'ada'],
  ['marks a record as deleted that never was', 'cam_visa_online_movement/new', { isDeleted: true }, 'ada,ben'],
  ['changes an officer’s account', 'users/officer', { fullName: 'Ada' }, ''],
  ['tells the officers', 'notifications/new', { created_by: 'ada', notifyTo: ['officers'] }, 'ada'],
  ['tells another traveller', 'notifications/new', { created_by: 'ada', notifyTo: ['ben'] }, ''],
  ['tells another traveller as well', 'notifications/new', { created_by: 'ada', notifyTo: ['officers', 'ben'] }, ''],
  ['tells nobody', 'notifications/new', { created_by: 'ada' }, ''],
  ['changes a notice', 'notifications/n', { notifyTo: ['officers'] }, ''],
  ['signs in at a counter', 'sessions/s', { token: 't' }, 'ada,ben'],
  ['writes to the officers', 'contact_room_chat/v/contact_room_chat_messages/new', { senderKey: 'ada' }, 'ada'],
  ['writes in their name', 'contact_room_chat/v/contact_room_chat_messages/m', { senderKey: 'ada' }, ''],
])('%s: %s', (_name, path, record, writers) => {
  expect(['', 'ada', 'ben'].filter((account) => writes(account, path, record)).join()).toBe(writers);
});

test('nobody erases what was handed in', () => {
  for (const path of ['cam_arrival_movement/a', 'cam_visa_online_movement/v', 'invoice/i']) {
    const before = documents.read(path)!;
    // Here the fields replace the whole record instead of being merged. The three attempts are a
    // removal, a record stripped down to its creator, and the full record marked as deleted; only
    // the last one is accepted.
    const attempt = (fields?: PlainRecord) =>
      isAllowed(() => access.checkWrite({ account: 'ada' }, [{ path, before, after: fields && { ...before, fields: toFields(fields) } }]));
    expect([attempt(), attempt({ created_by: 'ada' }), attempt({ ...records[path], isDeleted: true })], path).toEqual([false, false, true]);
  }
});

test('who knows a passport learns that there is a declaration, and nothing that leads further', () => {
  for (const particulars of [passport, { ...person, ...phone }]) {
    const [found] = ask('ben', 'cam_arrival_movement', particulars)!;
    expect(found).toMatchObject({ key: 'a', givenName: 'ADA' });
    // The answer leaves out the identifier that the caller didn't name. Passport and phone
    // together open a declaration, so showing the missing one would let the caller ask again with
    // both.
    for (const name of ['headerKey', 'created_by', 'unique_ref_id', 'phoneNumber' in particulars ? 'passportNumber' : 'phoneNumber']) {
      expect(found).not.toHaveProperty(name);
    }
    expect(ask('', 'cam_arrival_movement', particulars)).toBeUndefined();
  }
  // Being found in this way doesn't open the record for direct reading.
  expect(reads('ben', 'cam_arrival_movement/a')).toBe(false);
  expect(ask('ben', 'e_form_users/ada/profiles', { ...passport, ...phone })).toBeUndefined();
});

test('no answer gives away what a record of somebody else holds', () => {
  // Each question gets an empty list, not a refusal. The second would match the draft with its
  // empty passport number. The last three would match by comparison, since "P7" comes after "P"
  // and "612" after "6", and a match would tell something about a number that the caller didn't
  // name.
  const questions: [string, PlainRecord, ...Filter[]][] = [
    ['cam_visa_online_movement', passport],
    ['cam_arrival_movement', { passportNumber: '', 'nationality.key': '' }],
    ['cam_arrival_movement', {}, is('passportNumber', 'P', 'GREATER_THAN')],
    ['cam_arrival_movement', passport, is('phoneNumber', '6', 'GREATER_THAN')],
    ['cam_arrival_movement', { ...person, ...phone }, is('passportNumber', 'P', 'GREATER_THAN')],
  ];
  expect(questions.map((question) => ask('ben', ...question))).toEqual(questions.map(() => []));
  // The given name is part of the answer anyway, so comparing it gives nothing more away, and
  // "ADA" comes after "A".
  expect(ask('ben', 'cam_arrival_movement', passport, is('givenName', 'A', 'GREATER_THAN'))).toHaveLength(1);
});

test('a passport alone opens its declaration for an officer, who has it before them', () => {
  expect(ask('officer', 'cam_arrival_movement', passport)).toMatchObject([{ key: 'a', headerKey: 'h', phoneNumber: '612' }]);
  // The first test found this header closed to the officer; the query above has opened it, but not
  // the chat.
  expect([reads('officer', 'cam_arrival_movement/h'), reads('officer', 'contact_room_chat/v')]).toEqual([true, false]);
});

test('a visa is shown to whoever names passport and phone, and stays closed', () => {
  // The nationality is left out on purpose: for a visa, the number and the phone are enough.
  const { passportNumber } = passport;
  for (const account of ['', 'ben']) expect(ask(account, 'cam_visa_online_movement', { passportNumber, ...phone })).toMatchObject([{ key: 'v', ...traveller }]);
  expect(ask('', 'cam_visa_online_movement', passport)).toBeUndefined();
  // The query shows the visa each time it is asked, but leaves no lasting right to read it.
  expect(reads('ben', 'cam_visa_online_movement/v')).toBe(false);
});

test('a visa that is found by all that the passport says can be used for a declaration, and no more', () => {
  documents.merge('cam_arrival_movement/c', { key: 'c', headerKey: 'c', created_by: 'cleo' });
  // Shares the header "vh" but has no reference of its own, so it must stay out of what Cleo finds
  // through the visa of somebody else.
  documents.merge('cam_visa_online_movement/relative', { key: 'relative', headerKey: 'vh', created_by: 'ada' });
  const application = { headerKey: 'vh' };
  expect(ask('cleo', 'cam_visa_online_movement', { unique_ref_id: 'ref' })).toHaveLength(1);
  // The search by reference has opened the visa and its header to Cleo, but not "relative" under
  // the same header.
  expect(ask('cleo', 'cam_visa_online_movement', application)!.map(({ key }) => key)).toEqual(['v', 'vh']);
  const { fields } = access.read({ account: 'cleo' }, 'cam_visa_online_movement/v')!;
  // Whoever pays at the counter needs the declaration's code on the way there.
  expect(fields).toHaveProperty('payment_option');
  // With the telephone number, Cleo could open the declaration.
  expect(fields).not.toHaveProperty('phoneNumber');
  // "612" comes after "6", so a match here would tell something about the number that is left out
  // above.
  expect(ask('cleo', 'cam_visa_online_movement', application, is('phoneNumber', '6', 'GREATER_THAN'))).toEqual([]);
  // Cleo may tie the visa to her own declaration, but the same write with one more field is
  // refused.
  expect(writes('cleo', 'cam_visa_online_movement/v', { arrival_header_key: 'c' })).toBe(true);
  expect(writes('cleo', 'cam_visa_online_movement/v', { arrival_header_key: 'c', email: 'cleo@example.com' })).toBe(false);
  // Writes to the store directly, past the access rules, to show that the visa stays closed to
  // other changes even once it is tied to Cleo's declaration.
  documents.merge('cam_visa_online_movement/v', { arrival_header_key: 'c' });
  expect(writes('cleo', 'cam_visa_online_movement/v', { email: 'cleo@example.com' })).toBe(false);
  expect([reads('cleo', 'invoice/i'), reads('cleo', 'contact_room_chat/v')]).toEqual([false, false]);
  // Puts the link back, because the next test expects two visa records under "h", "v" and "vh".
  documents.merge('cam_visa_online_movement/v', { arrival_header_key: 'h' });
});

test('who knows passport and phone goes on with a declaration and what belongs to it, but for the chat', () => {
  const particulars = { ...passport, ...phone };
  // A wrong phone number finds nothing and, as the next line shows, opens nothing either.
  expect(ask('ben', 'cam_arrival_movement', { ...particulars, phoneNumber: 'other' })).toEqual([]);
  expect(reads('ben', 'cam_arrival_movement/a')).toBe(false);
  expect(ask('ben', 'cam_arrival_movement', particulars)).toMatchObject([{ key: 'a', headerKey: 'h' }]);
  // The query above opened the declaration for changes too, though its creator must stay the same.
  expect(writes('ben', 'cam_arrival_movement/a', { flightNumber: 'K6' })).toBe(true);
  expect(writes('ben', 'cam_arrival_movement/a', { created_by: 'ben' })).toBe(false);
  expect(ask('ben', 'cam_visa_online_movement', { arrival_header_key: 'h' })).toHaveLength(2);
  expect(ask('ben', 'invoice', { visaHeaderKey: 'vh' })).toHaveLength(1);
  expect(reads('ben', 'contact_room_chat/v/contact_room_chat_messages/m')).toBe(false);
  expect(writes('ben', 'contact_room_chat/v/contact_room_chat_messages/new', { senderKey: 'ben' })).toBe(false);

  // Records that the finder adds belong to the first account as well.
  documents.merge('cam_visa_online_movement/v2', { key: 'v2', headerKey: 'v2', arrival_header_key: 'h', created_by: 'ben' });
  // Ada reaches this invoice by its links although Ben created it: "i2" names "v2", "v2" names the
  // arrival "h", and "h" is hers.
  documents.merge('invoice/i2', { key: 'i2', visaHeaderKey: 'v2', created_by: 'ben' });
  expect([reads('ada', 'invoice/i2'), reads('other', 'invoice/i2')]).toEqual([true, false]);
  // A new access object on the same database still lets Ben in, so what he opened doesn't depend
  // on the memory of the first one.
  expect(createAccess({ documents, database, clock }).read({ account: 'ben' }, 'cam_arrival_movement/a')).toBeDefined();
  expect(reads('other', 'cam_arrival_movement/a')).toBe(false);
});

test('a record that names the key of another kind of record opens nothing', () => {
  // The bait is a visa whose header key is that of an arrival header. Finding it may open visas
  // under "h", but not the declaration "a", which has the same header key in another collection.
  documents.merge('cam_visa_online_movement/bait', { key: 'bait', headerKey: 'h', created_by: 'dan', unique_ref_id: 'bait' });
  expect(ask('eve', 'cam_visa_online_movement', { unique_ref_id: 'bait' })).toHaveLength(1);
  expect(reads('eve', 'cam_arrival_movement/a')).toBe(false);
});
