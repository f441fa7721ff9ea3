import { Database } from 'node-sqlite3-wasm';
import { expect, test } from 'vitest';
import { createAccess } from './access';
import { toFields } from './plain';
import { readQuery, runQuery, type StructuredQuery } from './query';
import { openDocuments } from './store';
import type { PlainRecord } from './types';

const database = new Database();
const documents = openDocuments(database, { now: () => new Date(), set: () => undefined });
const access = createAccess({ documents, database });

const particulars = { passportNumber: 'P7', 'nationality.key': 'FRA', 'phoneCountryCode.callingCode': '33', phoneNumber: '612' };
const traveller = { passportNumber: 'P7', nationality: { key: 'FRA' }, phoneCountryCode: { callingCode: '33' }, phoneNumber: '612' };
const records: Record<string, PlainRecord> = {
  'settings/general': { payment_application_number: 7, fee: 1 },
  'video/v': { name: 'Film', totalViews: 3 },
  'users/officer': { fullName: 'Sok' },
  'e_form_users/ada': { key: 'ada' },
  'e_form_users/ada/profiles/p': traveller,
  'cam_arrival_movement/h': { key: 'h', headerKey: 'h', created_by: 'ada' },
  'cam_arrival_movement/a': { key: 'a', headerKey: 'h', created_by: 'ada', ...traveller },
  'cam_arrival_movement/draft': { key: 'draft', created_by: 'ada', passportNumber: '', nationality: { key: '' } },
  'cam_visa_online_movement/vh': { key: 'vh', headerKey: 'vh', arrival_header_key: 'h', created_by: 'ada' },
  'cam_visa_online_movement/v': { key: 'v', headerKey: 'vh', arrival_header_key: 'h', created_by: 'ada' },
  'invoice/i': { key: 'i', visaHeaderKey: 'vh', created_by: 'ada' },
  'contact_room_chat/v': { key: 'v' },
  'contact_room_chat/v/contact_room_chat_messages/m': { senderKey: 'officers' },
  'notifications/n': { notifyTo: ['ada'] },
  'unknown/u': {},
};
documents.mergeAll(Object.entries(records).map(([path, record]) => ({ path, record })));

const isAllowed = (check: () => void): boolean => {
  try {
    check();
    return true;
  } catch {
    return false;
  }
};

const reads = (account: string, path: string) => isAllowed(() => access.checkRead({ account }, path));

function queries(account: string, collection: string, equal: PlainRecord): boolean {
  const filters = Object.entries(equal).map(([fieldPath, value]) => ({
    fieldFilter: { field: { fieldPath }, op: 'EQUAL', value: toFields({ value }).value! },
  }));
  const place = collection.lastIndexOf('/');
  const structured: StructuredQuery = {
    from: [{ collectionId: collection.slice(place + 1) }],
    where: { compositeFilter: { op: 'AND', filters } },
  };
  const query = readQuery(collection.slice(0, Math.max(place, 0)), structured);
  return isAllowed(() => access.checkQuery({ account }, query, runQuery(documents, query)));
}

/** Judges the write without keeping it, so that every case meets the same documents. */
function writes(account: string, path: string, record: PlainRecord): boolean {
  const before = documents.read(path);
  const after = { path, createTime: '', updateTime: '', fields: { ...before?.fields, ...toFields(record) } };
  return isAllowed(() => access.checkWrite({ account }, [{ path, before, after }]));
}

test('each account reads its own documents, and everyone what is published', () => {
  const readers = (path: string) => ['', 'ada', 'ben', 'officer'].filter((account) => reads(account, path)).join();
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
    'invoice/i': 'ada',
    'contact_room_chat/v': 'ada',
    'contact_room_chat/v/contact_room_chat_messages/m': 'ada',
    'notifications/n': 'ada',
    'unknown/u': '',
  });
  expect(queries('', 'cam_arrival_movement', { created_by: '' })).toBe(false);
  expect(queries('ben', 'e_form_users/ada/profiles', { passportNumber: 'none' })).toBe(false);
});

test.each<[string, string, PlainRecord, string]>([
  ['advances the counters', 'settings/general', { payment_application_number: 8 }, 'ada,ben'],
  ['changes other settings', 'settings/general', { fee: 0 }, ''],
  ['changes the configuration', 'settings/eform', { payment_application_number: 8 }, ''],
  ['counts a view', 'video/v', { totalViews: 4 }, ',ada,ben'],
  ['renames a film', 'video/v', { name: 'Other' }, ''],
  ['changes a country', 'countries/FRA', { order: 1 }, ''],
  ['saves a profile', 'e_form_users/ada/profiles/new', { key: 'new' }, 'ada'],
  ['gives a record to someone else', 'cam_arrival_movement/a', { created_by: 'ben' }, 'ada'],
  ['makes a record of their own', 'cam_arrival_movement/new', { created_by: 'ada' }, 'ada'],
  ['marks a record as deleted that never was', 'cam_visa_online_movement/new', { isDeleted: true }, 'ada,ben'],
  ['changes an officer’s account', 'users/officer', { fullName: 'Ada' }, ''],
  ['tells the officers', 'notifications/new', { notifyTo: ['officers'] }, 'ada,ben'],
  ['tells another traveller', 'notifications/new', { notifyTo: ['ben'] }, ''],
  ['tells another traveller as well', 'notifications/new', { notifyTo: ['officers', 'ben'] }, ''],
  ['tells nobody', 'notifications/new', { key: 'new' }, ''],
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
    const attempt = (fields?: PlainRecord) =>
      isAllowed(() => access.checkWrite({ account: 'ada' }, [{ path, before, after: fields && { ...before, fields: toFields(fields) } }]));
    expect([attempt(), attempt({ created_by: 'ada' }), attempt({ ...records[path], isDeleted: true })], path).toEqual([false, false, true]);
  }
});

test('who names a traveller finds the records, and goes on with what belongs to them', () => {
  const { phoneNumber, ...withoutPhone } = particulars;
  expect(queries('ben', 'cam_arrival_movement', { phoneNumber })).toBe(false);
  expect(queries('ben', 'cam_arrival_movement', { passportNumber: '', 'nationality.key': '' })).toBe(false);
  expect(queries('ben', 'e_form_users/ada/profiles', particulars)).toBe(false);
  expect(queries('ben', 'cam_arrival_movement', { ...withoutPhone, phoneNumber: 'other' })).toBe(true);
  expect(reads('ben', 'cam_arrival_movement/a')).toBe(false);

  expect(queries('', 'cam_arrival_movement', particulars)).toBe(false);
  expect(queries('', 'cam_visa_online_movement', particulars)).toBe(true);
  expect(queries('', 'cam_visa_online_movement', { phoneNumber })).toBe(false);

  expect(queries('ben', 'cam_arrival_movement', particulars)).toBe(true);
  expect(writes('ben', 'cam_arrival_movement/a', { flightNumber: 'K6' })).toBe(true);
  expect(queries('ben', 'cam_visa_online_movement', { arrival_header_key: 'h' })).toBe(true);
  expect(queries('ben', 'invoice', { visaHeaderKey: 'vh' })).toBe(true);

  // What the finder adds belongs to the first account as well.
  documents.merge('cam_visa_online_movement/v2', { key: 'v2', headerKey: 'v2', arrival_header_key: 'h', created_by: 'ben' });
  documents.merge('invoice/i2', { key: 'i2', visaHeaderKey: 'v2', created_by: 'ben' });
  expect([reads('ada', 'invoice/i2'), reads('other', 'invoice/i2')]).toEqual([true, false]);
  expect(createAccess({ documents, database }).checkRead({ account: 'ben' }, 'cam_arrival_movement/a')).toBeUndefined();
  expect(reads('other', 'cam_arrival_movement/a')).toBe(false);
});
