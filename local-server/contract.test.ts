/*
 * Uses the Firestore SDK as two people, ada and ben, to check writes, transactions, live queries,
 * access and recovery after a restart. Both people and the server are shared by all tests, so the
 * tests of live queries mark their documents with a `list_key` of their own. `declaration` builds
 * a document owned by its writer, `follow` records what a listener has last seen, and `soon` waits
 * until that record is as expected.
 */
import {
  arrayRemove,
  arrayUnion,
  collection,
  deleteField,
  disableNetwork,
  doc,
  enableNetwork,
  getCountFromServer,
  getDocFromServer,
  getDocsFromServer,
  increment,
  limit,
  onSnapshot,
  orderBy,
  type Query,
  query,
  type QuerySnapshot,
  runTransaction,
  serverTimestamp,
  setDoc,
  startAfter,
  Timestamp,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { newPerson, type Person } from './testing/person';
import { testServer } from './testing/testServer';

/** The SDK that the app uses works with the server, over the network as in a browser. */

const server = testServer();
let ada: Person;
let ben: Person;

beforeAll(async () => {
  [ada, ben] = await Promise.all([newPerson(server.address('/')), newPerson(server.address('/'))]);
});
afterAll(() => Promise.all([ada.leave(), ben.leave()]));

const arrivals = (person: Person) => collection(person.firestore, 'cam_arrival_movement');
const arrival = (person: Person, key: string) => doc(arrivals(person), key);
/**
 * `more` comes last, so a test can also replace the standard fields.
 */
const declaration = (person: Person, key: string, more: object = {}) => ({
  key,
  headerKey: key,
  created_by: person.user.uid,
  isDeleted: false,
  updated_at: serverTimestamp(),
  ...more,
});

/** Follows a query. `keys` names the documents of the latest result that the server has confirmed. */
function follow(source: Query) {
  // The callbacks change this one object, so a check must read `seen.keys` anew each time and not
  // keep a copy.
  const seen: { keys: string[]; error?: string } = { keys: [] };
  const show = (snapshot: QuerySnapshot) => {
    // The SDK shows a person's own writes before the server has answered. Such results are
    // skipped, or a test could pass without the server.
    if (!snapshot.metadata.fromCache && !snapshot.metadata.hasPendingWrites) seen.keys = snapshot.docs.map(({ id }) => id);
  };
  // Without `includeMetadataChanges` the SDK stays silent when a result merely turns from pending
  // to confirmed, and `keys` would miss it.
  const stop = onSnapshot(source, { includeMetadataChanges: true }, show, ({ code }) => {
    seen.error = code;
  });
  return { seen, stop };
}

/**
 * Repeats the check until it stops throwing or the time runs out.
 */
const soon = (check: () => void) => vi.waitFor(check, { interval: 10 });

test('writes merge by field, with what the server works out itself', async () => {
  const at = doc(ada.firestore, 'e_form_users', ada.user.uid, 'profiles', 'fields');
  // Firestore throws on an undefined value unless it is set to ignore them, so `skipped` tests
  // that setting as well.
  await setDoc(at, declaration(ada, 'fields', { n: 1, list: ['a'], status: { key: 2, text: 'Draft' }, gone: 1, skipped: undefined }));
  // After this `n` is 1 + 2 = 3, `list` is a and b, and `status` keeps its key 2 beside the new
  // text.
  await setDoc(at, { n: increment(2), list: arrayUnion('a', 'b'), status: { text: 'Sent' }, gone: deleteField() }, { merge: true });
  // The dotted path changes `status.key` alone and leaves the text "Sent". The next write raises
  // `n` from 3 to 4.
  await updateDoc(at, { 'status.key': 4, list: arrayRemove('a') });
  // The form in which the mainland edition asks for the server's time and for a count.
  await setDoc(at, { updated_at: { _methodName: 'serverTimestamp' }, n: { _methodName: 'increment', value: 1 } }, { merge: true });

  const stored = (await getDocFromServer(at)).data()!;
  expect(stored).toEqual({
    key: 'fields',
    headerKey: 'fields',
    created_by: ada.user.uid,
    isDeleted: false,
    n: 4,
    list: ['b'],
    status: { key: 4, text: 'Sent' },
    updated_at: expect.any(Timestamp) as Timestamp,
  });
  // Unlike `setDoc`, `updateDoc` needs a document that exists.
  await expect(updateDoc(arrival(ada, 'missing'), { n: 1 })).rejects.toMatchObject({ code: 'not-found' });
});

test('a batch is written whole or not at all, and a transaction sees no stale value', async () => {
  const batch = writeBatch(ada.firestore);
  batch.set(arrival(ada, 'half'), declaration(ada, 'half'));
  // This write must fail, and take the valid one before it along.
  batch.update(arrival(ada, 'missing'), { n: 1 });
  await expect(batch.commit()).rejects.toMatchObject({ code: 'not-found' });
  expect((await getDocFromServer(arrival(ada, 'half'))).exists()).toBe(false);

  const counter = arrival(ada, 'counter');
  await setDoc(counter, declaration(ada, 'counter', { n: 0 }));
  // The three draws run at once and may read the same `n`. A draw whose counter has changed in the
  // meantime must be run again. If an update were lost, two draws would return the same number and
  // the set would have fewer than three members. A set is used because the order of the draws is
  // open.
  const draw = () =>
    runTransaction(ada.firestore, async (transaction) => {
      const next = ((await transaction.get(counter)).data()?.n as number) + 1;
      transaction.update(counter, { n: next });
      return next;
    });
  expect(new Set(await Promise.all([draw(), draw(), draw()]))).toEqual(new Set([1, 2, 3]));
});

test('a live query with an order and a limit follows what enters, moves and leaves', async () => {
  const own = [where('created_by', '==', ada.user.uid), where('list_key', '==', 'live')];
  const newest = follow(query(arrivals(ada), ...own, orderBy('n', 'desc'), limit(2)));
  const add = (key: string, n: number) => setDoc(arrival(ada, key), declaration(ada, key, { list_key: 'live', n }));
  await Promise.all([add('l1', 1), add('l2', 2), add('l3', 3)]);
  await soon(() => expect(newest.seen.keys).toEqual(['l3', 'l2']));
  // With `n` at 0, l3 falls behind l1. The server has to bring in l1, which the limit of 2 had
  // kept out until now.
  await updateDoc(arrival(ada, 'l3'), { n: 0 });
  await soon(() => expect(newest.seen.keys).toEqual(['l2', 'l1']));
  // Now l2 no longer meets the filter, so l3 returns with its 0, behind l1 with 1.
  await updateDoc(arrival(ada, 'l2'), { list_key: 'other' });
  await soon(() => expect(newest.seen.keys).toEqual(['l1', 'l3']));
  newest.stop();

  // The cursor is a value of `n`: in descending order, what follows 1 is l3 with 0.
  const rest = await getDocsFromServer(query(arrivals(ada), ...own, orderBy('n', 'desc'), startAfter(1), limit(5)));
  expect(rest.docs.map(({ id }) => id)).toEqual(['l3']);
  // Counts l1 and l3; l2 has moved to another list.
  expect((await getCountFromServer(query(arrivals(ada), ...own))).data().count).toBe(2);
});

test("another person gets nothing, except a record found by the traveller's particulars", async () => {
  const traveller = { passportNumber: 'P7', nationality: { key: 'FRA' }, phoneCountryCode: { callingCode: '33' }, phoneNumber: '612' };
  await setDoc(arrival(ada, 'hers'), declaration(ada, 'hers', traveller));
  const refusal = { code: 'permission-denied' };
  await expect(getDocFromServer(arrival(ben, 'hers'))).rejects.toMatchObject(refusal);
  await expect(setDoc(arrival(ben, 'hers'), { isDeleted: true }, { merge: true })).rejects.toMatchObject(refusal);
  // Ben's query by key succeeds with an empty result, whereas reading the document directly is
  // refused. This has to come before the query by particulars, which changes the outcome.
  expect((await getDocsFromServer(query(arrivals(ben), where('headerKey', '==', 'hers')))).size).toBe(0);
  await expect(getDocsFromServer(collection(ben.firestore, `e_form_users/${ada.user.uid}/profiles`))).rejects.toMatchObject(refusal);

  // Dotted paths reach into the nested objects of `traveller`.
  const named = [
    where('passportNumber', '==', 'P7'),
    where('nationality.key', '==', 'FRA'),
    where('phoneCountryCode.callingCode', '==', '33'),
    where('phoneNumber', '==', '612'),
  ];
  expect((await getDocsFromServer(query(arrivals(ben), ...named))).size).toBe(1);
  // The query that found nothing before now finds the record, because ben has named the
  // traveller's particulars in between.
  expect((await getDocsFromServer(query(arrivals(ben), where('headerKey', '==', 'hers')))).size).toBe(1);
});

test('listeners and writes go on by themselves after a restart', async () => {
  // Without an `orderBy`, Firestore sorts by document ID, so r1 comes before r2.
  const source = (person: Person) => query(arrivals(person), where('created_by', '==', ada.user.uid), where('list_key', '==', 'restart'));
  const add = (key: string) => setDoc(arrival(ada, key), declaration(ada, key, { list_key: 'restart' }));
  const list = follow(source(ada));
  await add('r1');
  await soon(() => expect(list.seen.keys).toEqual(['r1']));

  await server.restart();
  // No new listener is set up: the one from before the restart must connect again and report r2.
  await add('r2');
  await soon(() => expect(list.seen.keys).toEqual(['r1', 'r2']));
  // A forced renewal shows that ada's session has outlasted the restart as well.
  expect(await ada.user.getIdToken(true)).toBeTruthy();

  // A client that was offline learns of the changes when it returns.
  await disableNetwork(ada.firestore);
  // The deletion goes over REST and not through ada's SDK, so her client can learn of it only from
  // the server.
  await server.ask('DELETE', '/v1/projects/demo-orvanta/databases/(default)/documents/cam_arrival_movement/r1', { token: 'owner' });
  await enableNetwork(ada.firestore);
  // The server must report a removal that took place while nobody was listening; otherwise r1
  // would stay in the list.
  await soon(() => expect(list.seen.keys).toEqual(['r2']));
  list.stop();
});
