/*
 * Plays the whole path of an application against a running test server: an account saves its rows
 * and bills over HTTP, pays on the checkout page, and the operator's address decides. Each test
 * gets a guest of its own from traveller(), whose helpers save rows and read them back as that
 * guest. The server is shared by all tests here, so their row keys must differ, and a test that
 * expects certain dates sets the clock before it decides.
 */
import { randomUUID } from 'node:crypto';
import { expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { PAYMENT_STATUS, STATUS_OBJ_V2, VISA_STATUS_OBJ, type Status } from '@/shared/domain/statuses/statuses';
import { testServer } from '../testing/testServer';

const server = testServer();
type Row = Record<string, unknown> & { key: string; status: Status };

const { DRAFT, REVIEW, REJECTED, GRANTED } = VISA_STATUS_OBJ;
const { ACTIVE, IN_REVIEW, PENDING } = STATUS_OBJ_V2;

async function traveller() {
  const guest = await server.guest();
  // Wraps a row in an object under its own key, the shape in which save() joins rows into one
  // body. The given fields come last, so a test can override the defaults, as the deleted
  // traveller below does.
  const row = (key: string, fields: object) => ({ [key]: { key, isDeleted: false, created_by: guest.id, ...fields } });
  const save = (kind: 'arrival' | 'visa-online', ...rows: object[]) =>
    server.ask('POST', `/api/eform/batch-set-${kind}-movement`, { ...guest, body: Object.assign({}, ...rows) as object });
  const read = async (path: string) => ((await server.ask('GET', `/api/eform/${path}`, guest)).json() as { data: never }).data;
  // Reduces a list of rows to pairs of row key and status key. Compared with toEqual, this also
  // fails when a row is missing or one too many.
  const statuses = async (path: string) => Object.fromEntries(((await read(path)) as Row[]).map(({ key, status }) => [key, status.key]));
  return { ...guest, row, save, read, statuses };
}

/**
 * Sends only the key of the status, and no guest's token: the decision comes from the operator,
 * not from the account.
 */
const decide = (application: string, { key: status }: Status) => server.ask('POST', '/local/operator', { body: { application, status } });

/**
 * Looks for the room's document itself. Any answer other than 200 counts as no room.
 */
const hasRoom = async (key: string) =>
  (await server.ask('GET', `/v1/projects/p/databases/(default)/documents/contact_room_chat/${key}`, { token: 'owner' })).status === 200;

it('takes a paid application with its declaration through review to a visa', async () => {
  const { id, token, row, save, read, statuses } = await traveller();
  const visaType = { code: 'T', duration: 1, duration_type: { key: 2, name: 'Month' } };
  const groupLeader = { surname: 'DOE', givenName: '<ADA>' };
  await save(
    'visa-online',
    row('h', { headerKey: 'h', isHeader: true, status: DRAFT, groupLeader, application_no: '26050000001' }),
    row('d', { headerKey: 'h', isHeader: false, status: DRAFT, visaType, passportNumber: 'P1' }),
  );
  // A declaration that is ready for review: confirmed, with a departure date, and tied to the
  // traveller's row by visa_key. "begun" and "undated" below each differ from it in one field, so
  // each shows that this field alone holds a declaration back.
  const declared = {
    headerKey: 'ah',
    isHeader: false,
    visa_key: 'd',
    status: PENDING,
    isConfirmed: true,
    dateDoreduruDeparture: new Date(),
    passportNumber: 'P1',
  };
  await save(
    'arrival',
    row('ah', { headerKey: 'ah', isHeader: true, visa_key: 'h', status: PENDING }),
    row('ad', declared),
    row('begun', { ...declared, isConfirmed: false }),
    row('undated', { ...declared, dateDoreduruDeparture: null }),
  );
  const invoice = { key: 'i1', created_by: id, visaHeaderKey: 'h', total_amount: 36 };
  const saveInvoice = (isPaid: Status) => server.ask('POST', '/api/eform/set-invoice/i1', { token, body: { ...invoice, isPaid } });
  // An account can't store its own bill as paid. Only the unpaid bill is saved, and the checkout
  // has to do the rest.
  expect((await saveInvoice(PAYMENT_STATUS.Paid)).status).toBe(403);
  await saveInvoice(PAYMENT_STATUS.Unpaid);

  // The defaults are a correct payment by the bill's owner. Each attempt below changes one of
  // them: the payer, the outcome or the amount.
  const pay = (outcome: string, payer = token, amount = '36.00') =>
    fetch(server.address('/e-payment'), { method: 'POST', body: new URLSearchParams({ invoiceKey: 'i1', token: payer, outcome, amount }) });
  const check = async () => (await server.ask('POST', '/demo-orvanta/asia-east2/onRequestCheckPaymentStatus', { token, body: { invoice_id: 'i1' } })).json();
  const page = await server.ask('GET', `/e-payment?invoiceKey=i1&token=${token}`);
  expect(page.text).toContain('DOE &lt;ADA&gt;');
  expect(page.text).toContain('Pay 36.00 USD');
  // Another guest's token is valid, but findInvoice gives nothing for it, so the checkout answers
  // 403.
  expect((await pay('pay', (await server.guest()).token)).status).toBe(403);
  expect(await (await pay('fail')).text()).toContain('did not go through');
  // The page was opened before somebody joined the group.
  expect(await (await pay('pay', token, '30.00')).text()).toContain('amount has changed');
  // After a stranger's attempt, a failed payment and an outdated amount, the bill is still unpaid
  // and both rows are still drafts.
  expect(await check()).not.toMatchObject({ code: 1 });
  expect(await statuses('fetch-visa-movement-by-header/h')).toEqual({ h: DRAFT.key, d: DRAFT.key });

  await pay('pay');
  expect(await check()).toMatchObject({ code: 1 });
  expect(await read('invoice/i1')).toMatchObject({ isPaid: PAYMENT_STATUS.Paid, paid_amount: 36, invoice_no: expect.any(String) as string });
  expect(await statuses('fetch-visa-movement-by-header/h')).toEqual({ h: REVIEW.key, d: REVIEW.key });
  expect(await statuses('fetch-arrival-movement/ah')).toEqual({ ah: IN_REVIEW.key, ad: IN_REVIEW.key, begun: PENDING.key, undated: PENDING.key });
  // Rooms belong to travellers; the header row "h" gets none.
  expect([await hasRoom('h'), await hasRoom('d')]).toEqual([false, true]);

  const messages: unknown[] = [];
  const socket = new WebSocket(`${server.address('/push').replace('http', 'ws')}?topic=other&topic=${id}`);
  socket.on('message', (data: Buffer) => messages.push(JSON.parse(data.toString())));
  // The socket has to be open before the decision, or the first message could be sent while nobody
  // listens.
  await vi.waitFor(() => expect(socket.readyState).toBe(WebSocket.OPEN));
  // It is still 31 January in UTC, but the expected issue day is 1 February, because days are
  // counted in a time zone ahead of UTC. One month from there gives 20270301.
  await server.ask('POST', '/local/clock', { body: { now: '2027-01-31T20:00:00Z' } });
  expect((await decide('d', GRANTED)).status).toBe(200);
  expect(await read('get-visa-online-movement/d')).toMatchObject({ status: GRANTED, issue_date_key: 20270201, exp_visa_date_key: 20270301 });
  expect(await statuses('fetch-arrival-movement/ah')).toEqual({ ah: ACTIVE.key, ad: ACTIVE.key, begun: PENDING.key, undated: PENDING.key });
  expect((await server.ask('POST', '/local/chat', { body: { application: 'd', message: 'Which hotel?' } })).status).toBe(200);
  await vi.waitFor(() =>
    expect(messages).toMatchObject(['Your visa is granted', 'The officers have written to you'].map((title) => ({ to: id, data: { title } }))),
  );
  expect(await server.findRecords('notifications', 'body', 'Which hotel?')).toMatchObject([{ notifyTo: [id], detailKey: 'd' }]);
  socket.close();
  // A visa that has been granted can't be rejected afterwards.
  expect((await decide('d', REJECTED)).status).toBe(400);
});

it('takes up a group that was handed in without payment, and decides for each traveller', async () => {
  const { row, save, statuses } = await traveller();
  const member = (key: string) => row(key, { headerKey: 'g', isHeader: false, status: DRAFT });
  await save(
    'visa-online',
    row('g', { headerKey: 'g', isHeader: true, status: REVIEW }),
    member('m1'),
    member('m2'),
    row('m3', { headerKey: 'g', isHeader: false, isDeleted: true, status: DRAFT }),
    // This traveller's visa has to be paid for first.
    row('m4', { headerKey: 'g', isHeader: false, status: DRAFT, total_amount: 36 }),
  );
  // The steps build on each other. Granting m1 leaves the header in review, because m2 is
  // undecided. Rejecting the whole group then reaches only m2: m1 keeps its visa, m4 stays a draft
  // until it is paid for, and the header ends as granted because one traveller was.
  const steps: [string, Status, object][] = [
    ['m1', GRANTED, { g: REVIEW.key, m1: GRANTED.key, m2: REVIEW.key, m4: DRAFT.key }],
    ['g', REJECTED, { g: GRANTED.key, m1: GRANTED.key, m2: REJECTED.key, m4: DRAFT.key }],
  ];
  for (const [key, status, outcome] of steps) {
    expect((await decide(key, status)).status).toBe(200);
    expect(await statuses('fetch-visa-movement-by-header/g')).toEqual(outcome);
  }
  expect([await hasRoom('m1'), await hasRoom('m3')]).toEqual([true, false]);
  // Somebody joins the group and pays in cash.
  await save('visa-online', row('m5', { headerKey: 'g', isHeader: false, status: REVIEW }));
  // This row arrives in review already and never was a draft, yet it gets its room.
  expect(await hasRoom('m5')).toBe(true);
});

// Columns: the intended day of entry, the duration with its unit (1 days, 2 months, 3 years), and
// the expected end. The visa is issued on 20270201. A later entry day moves the start, so 20270209
// and one month give 20270309; a day that has passed doesn't, so the month runs from the issue day
// to 20270301.
it.each([
  ['for a later day', 20270209, [1, 2], 20270309],
  ['for a day that has passed', 20270120, [1, 2], 20270301],
  ['for several years', 20270209, [3, 3], 20300209],
  ['of days', null, [7, 1], 20270208],
  ['without an end', 20270209, [null, 2], null],
] as const)('grants a visa %s', async (_name, intendedDateOfEntryKey, [duration, unit], end) => {
  const { row, save, read } = await traveller();
  // The limit of stay is there to show that it has no part in the end date: 30 days from the issue
  // day would match none of the expected values.
  const stay = { limit_duration_of_stay: 30, limit_duration_of_stay_type: { key: 1 } };
  // This body runs once for each case on the same server, so fixed keys would collide.
  const key = randomUUID();
  await save(
    'visa-online',
    row(key, { headerKey: key, isHeader: true, status: REVIEW }),
    row(`${key}-d`, { headerKey: key, isHeader: false, status: DRAFT, intendedDateOfEntryKey, visaType: { ...stay, duration, duration_type: { key: unit } } }),
  );
  await server.ask('POST', '/local/clock', { body: { now: '2027-01-31T20:00:00Z' } });
  expect((await decide(key, GRANTED)).status).toBe(200);
  expect(await read(`get-visa-online-movement/${key}-d`)).toMatchObject({ issue_date_key: 20270201, exp_visa_date_key: end });
});

it('names on an unpaid bill whoever is on it, also when the bill came before its travellers', async () => {
  const { id, token, row, save, read } = await traveller();
  const invoice = { key: 'bill', created_by: id, visaHeaderKey: 'f', total_amount: 36, isPaid: PAYMENT_STATUS.Unpaid };
  const member = (key: string, invoice_id: string | null) => row(key, { headerKey: 'f', isHeader: false, profile_key: key, givenName: key, invoice_id });
  // The bill is stored while no row of the group exists, so its names can only be filled in when
  // the travellers are saved.
  await server.ask('POST', '/api/eform/set-invoice/bill', { token, body: invoice });
  await save(
    'visa-online',
    row('f', { headerKey: 'f', isHeader: true, groupLeader: { key: 'ANNA', givenName: 'ANNA' }, application_no: '7' }),
    member('ANNA', 'bill'),
  );
  await vi.waitFor(async () => expect(await read('invoice/bill')).toMatchObject({ givenName: 'ANNA', application_no: '7' }));
  // Moves the bill from ANNA to BO. ANNA still leads the group, so the new name shows that the
  // bill follows its travellers and not the group leader.
  await save('visa-online', member('ANNA', null), member('BO', 'bill'));
  await vi.waitFor(async () => expect(await read('invoice/bill')).toMatchObject({ givenName: 'BO' }));
});
