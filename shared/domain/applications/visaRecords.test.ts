/*
 * Checks how mapStateToVisaOnline turns the save of a visa form into a header, traveller rows and
 * a bill. Each test builds its own server in memory, runs a save against its services and, where
 * the story goes on, hands the records to write before the next save. Building records stores
 * nothing, so a save that isn't written counts as lost. A later save continues from the earlier
 * result: its next part after a write, its retry part after a loss. The first half covers one
 * traveller, the second a group, whose members are told apart by their profile keys.
 */
import { describe, expect, it } from 'vitest';
import { PAYMENT_OPTIONS } from '../visas/paymentOptions';
import type { Invoice } from '../records/invoice';
import type { Profile } from '../records/traveller';
import type { VisaMovement } from '../records/visa';
import { PAYMENT_STATUS, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '../statuses/statuses';
import type { FormSave } from '../saves/formSave';
import type { FormValues, GroupMember } from '../forms/formValues';
import { needsCheckout } from '../bills/invoices';
import type { VisaBuildServices, VisaRecordSet } from './visaBuild';
import { mapStateToVisaOnline } from './visaRecords';

const { DRAFT, REVIEW, GRANTED, REJECTED } = VISA_STATUS_OBJ;
/**
 * Months count from 0, so this is 5 March 2026 and the expected date_key is 20260305.
 */
const NOW = new Date(2026, 2, 5, 9, 30);
/**
 * Comes back unchanged in created_at and updated_at, so the expectations can compare it by value.
 */
const MARKER = { _methodName: 'serverTimestamp' };
const DEVICE = { key: 'device' };

/** A server that keeps what is written there, as the two editions' servers do. */
function server(profiles: Profile[] = []) {
  // Rows are kept by key, headers and travellers together: a save that reuses a key changes a row,
  // and one with a new key adds a row. The tests count on this when they check the size.
  const rows = new Map<string, VisaMovement>();
  const invoices = new Map<string, Invoice>();
  const uploads: string[] = [];
  // Both counters start anew with each call of server, so the first key is id1 and the first
  // number 2603000001. Expected values depend on the order in which a save asks for them.
  let ids = 0;
  let numbers = 0;
  const services: VisaBuildServices = {
    createId: () => `id${++ids}`,
    getServerTime: async () => NOW,
    serverTimestamp: () => MARKER,
    getDeviceLog: async () => DEVICE,
    // A file with an https address comes back as it is and isn't noted in uploads. Any other file
    // is noted before the outcome is known, so uploads lists attempts, even the one for the
    // address "lost", which gives null.
    uploadMultiFile: async (files) =>
      files.map((file) => {
        if (file.downloadUrl.startsWith('https:')) return file;
        uploads.push(file.key);
        return file.downloadUrl === 'lost' ? null : { ...file, downloadUrl: `https://files/${file.key}` };
      }),
    getApplicationNumber: async () => `260300000${++numbers}`,
    getArrivalsByHeaderKey: async () => [],
    // Gives the header and the travellers in one list, as both carry the headerKey. Deleted rows
    // are left out.
    getVisaByHeaderKey: async (headerKey) => [...rows.values()].filter((row) => row.headerKey === headerKey && !row.isDeleted),
    getSelectedInvoice: async (key) => invoices.get(key) ?? null,
    // The named bill comes first. Without it, the application's last bill in the map counts;
    // writing a bill again under its old key doesn't move it to the end.
    currentInvoice: async (headerKey, invoiceKey) =>
      invoices.get(invoiceKey) ?? [...invoices.values()].findLast((invoice) => invoice.visaHeaderKey === headerKey) ?? null,
    // Unknown keys are skipped without an error, so the answer can be shorter than the question.
    getGroupMemberProfiles: async (keys) => profiles.filter(({ key }) => keys.includes(key)),
  };
  // Rows are merged into what is stored, so a field that a save leaves out keeps its old value. A
  // bill replaces the former one completely.
  const write = ({ visaHeader, visaDetail, memberDetails, invoiceMovement }: VisaRecordSet) => {
    for (const row of [visaHeader, ...(visaDetail ? [visaDetail] : []), ...(memberDetails ?? [])]) {
      rows.set(row.key, { ...rows.get(row.key), ...row });
    }
    if (invoiceMovement) invoices.set(invoiceMovement.key, invoiceMovement);
  };
  return { services, write, rows, invoices, uploads };
}

/**
 * The fee may be a text or a number, and TOURIST uses the text "30" on purpose of the sums: 30 +
 * 5.1 must give 35.1, not a joined text.
 */
const visa = (code: string, fee_usd: number | string, transaction_fee: number | string = 0) => ({ key: `visa-${code}`, code, fee_usd, transaction_fee });
const TOURIST = visa('T', '30', 5.1);
const COST = { price: 30, fee: 5.1, total_amount: 35.1 };

const TRAVELLER = {
  profile_key: 'profile',
  surname: 'Durand',
  givenName: 'Zoé',
  dob_key: 19900305,
  passportNumber: 'X1',
  phoneNumber: '612',
  nationality: { key: 'fr', alpha_3_code: 'FRA' },
};

/**
 * The photo has a file address, so a save that uses this form as it stands has to upload it.
 */
const FORM: FormValues = {
  ...TRAVELLER,
  visaType: TOURIST,
  payment_option: PAYMENT_OPTIONS.CARD,
  intendedDateOfEntry: new Date(2026, 3, 1),
  modeOfTravel: 'AIR',
  photo: { key: 'photo', downloadUrl: 'file://photo' },
};

const SAVE: FormSave = {
  edition: 'global',
  form: FORM,
  uid: 'me',
  config: {},
  isCounter: false,
  isFinal: true,
};

/** Looks at every text and number in a record, so that no "undefined" or NaN hides anywhere. */
function expectClean(value: unknown): void {
  // A Date is turned into its number, which is NaN for an invalid one. Real null and undefined
  // values pass; what fails is a text that spells them, such as a name put together from missing
  // parts.
  if (value instanceof Date || typeof value === 'number') expect(Number(value)).not.toBeNaN();
  else if (typeof value === 'string') expect(value).not.toMatch(/undefined|null|NaN|Invalid|\[missing/);
  else if (value && typeof value === 'object') Object.values(value).forEach(expectClean);
}

describe('one traveller', () => {
  // The header takes id1 and the traveller id2. The bill has no key of its own: it is stored under
  // the header's key, which is why invoice_id is id1 too.
  it('builds the records of a confirmed application that is paid online', async () => {
    const { visaHeader, visaDetail, invoiceMovement } = await mapStateToVisaOnline(SAVE, server().services);

    const written = { created_at: MARKER, created_by: 'me', updated_at: MARKER, updated_by: 'me', date_key: 20260305 };
    const photo = { key: 'photo', downloadUrl: 'https://files/photo' };
    expect(visaHeader).toMatchObject({
      ...written,
      key: 'id1',
      headerKey: 'id1',
      isHeader: true,
      isDeleted: false,
      groupName: 'Durand Zoé',
      groupLeader: { key: 'profile', surname: 'Durand', passportNumber: 'X1' },
      application_no: '2603000001',
      application_date: NOW,
      type: { key: 2, name: 'individual' },
      status: DRAFT,
      invoice_id: 'id1',
      photo,
      device_info: DEVICE,
      email: '',
    });
    // The reference is built from the traveller's answers: dob_key 19900305 appears in it as
    // 5_3_1990, without leading zeros. A missing email is null here but an empty text in the
    // header.
    expect(visaDetail).toMatchObject({
      ...written,
      ...TRAVELLER,
      key: 'id2',
      headerKey: 'id1',
      isHeader: false,
      unique_ref_id: 'Durand_Zoé_5_3_1990_X1_FRA',
      keywords: expect.arrayContaining(['~N/A~', 'DURAND', 'X1', '612']),
      status: DRAFT,
      transaction_status: null,
      photo,
      email: null,
      flightNumber: '',
      intendedDateOfEntryKey: 20260401,
      payment_option: { key: '233', name: 'Card' },
      arrival_movement_key: null,
      qty: 1,
      ...COST,
    });
    // toEqual also fails on additional fields that have a value, whereas toMatchObject above lets
    // them pass. A new field in the bill must be added here.
    expect(invoiceMovement).toEqual({
      ...written,
      key: 'id1',
      status: DRAFT,
      isDelete: false,
      visaHeaderKey: 'id1',
      device_info: DEVICE,
      payment_option: { key: '233', name: 'Card' },
      visaType: expect.objectContaining({ code: 'T', fee_usd: '30' }),
      isPaid: PAYMENT_STATUS.Unpaid,
      transaction_status: null,
      paid_at: null,
      paid_at_key: null,
      qty: 1,
      ...COST,
    });
    expect(needsCheckout(invoiceMovement)).toBe(true);
  });

  const cash = { form: { ...FORM, payment_option: PAYMENT_OPTIONS.CASH } };
  // The visa costs 0 but names a transaction fee of 5. The table expects a fee of 0: without a
  // price, no fee is charged.
  const free = { form: { ...FORM, visaType: visa('K', 0, 5) } };
  const inReview = TRANSACTION_STATUS.REVIEW;
  // In each case, transaction is what the traveller's row says and billed what the bill says. They
  // can differ: cash in the global edition puts the row in review, but leaves the bill's
  // transaction_status null and drops the fee. The mainland edition keeps the fee of 5.1 and puts
  // both in review.
  it.each([
    ['cash', cash, { status: REVIEW, transaction: inReview, fee: 0, billed: null }],
    ['cash, mainland', { ...cash, edition: 'mainland' as const }, { status: REVIEW, transaction: inReview, fee: COST.fee, billed: inReview }],
    ['a free visa', free, { status: REVIEW, transaction: inReview, fee: 0, billed: inReview }],
    ['a counter', { isCounter: true }, { status: DRAFT, transaction: null, fee: 0, billed: null }],
    ['fees waived', { config: { disable_transaction_fee: true } }, { status: DRAFT, transaction: null, fee: 0, billed: null }],
  ])('decides status and fee of a confirmed application: %s', async (_, change, expected) => {
    const { visaHeader, visaDetail, invoiceMovement } = await mapStateToVisaOnline({ ...SAVE, ...change }, server().services);
    expect(visaHeader.status).toEqual(expected.status);
    expect(visaDetail).toMatchObject({ status: expected.status, transaction_status: expected.transaction, fee: expected.fee });
    expect(invoiceMovement).toMatchObject({ fee: expected.fee, total_amount: visaDetail?.total_amount, transaction_status: expected.billed });
  });

  it('keeps keys, number and files from the first draft to the confirmed save', async () => {
    const { services, write, rows, uploads } = server();
    const draft = await mapStateToVisaOnline({ ...SAVE, isFinal: false }, services);
    // A draft makes no bill and has no number yet. The number 2603000001 further down is the first
    // one the server gives, so the draft hasn't used one up.
    expect(draft).toMatchObject({ visaHeader: { application_no: null, status: DRAFT }, invoiceMovement: null });
    write(draft);

    // The order of the spreads matters: the draft's values replace the first answers, and the new
    // surname replaces the one among those values.
    const form = { ...FORM, ...draft.values, surname: 'Dupont' };
    const next = { ...SAVE, form, ...draft.next };
    const confirmed = await mapStateToVisaOnline(next, services);
    write(confirmed);
    const again = await mapStateToVisaOnline({ ...next, ...confirmed.next }, services);

    // Three saves leave one header and one traveller, because the later saves reuse the draft's
    // keys.
    expect(rows.size).toBe(2);
    expect(again.visaHeader).toMatchObject({ key: draft.visaHeader.key, application_no: '2603000001', created_by: 'me' });
    expect(again.visaDetail).toMatchObject({ key: draft.visaDetail!.key, surname: 'Dupont' });
    // A photo sent again would be noted again, so a single entry after three saves shows that it
    // was uploaded once.
    expect(uploads).toEqual(['photo']);
  });

  it('writes the same keys after a lost save, and claims no status that nobody stored', async () => {
    const { services } = server();
    // This result isn't written. It says REVIEW because of the cash payment, but the next save
    // must start from DRAFT, as the server has no such row. With the same keys, a write that did
    // arrive after all would be overwritten, not doubled.
    const lost = await mapStateToVisaOnline({ ...SAVE, ...cash }, services);
    const next = await mapStateToVisaOnline({ ...SAVE, ...lost.retry, isFinal: false }, services);
    expect(next.visaHeader).toMatchObject({ key: lost.visaHeader.key, application_no: lost.visaHeader.application_no, status: DRAFT });
    expect(next.visaDetail).toMatchObject({ key: lost.visaDetail!.key, status: DRAFT, transaction_status: null });
  });

  it('leaves an application alone that the officers deal with', async () => {
    const { services, write, rows, uploads } = server();
    const sent = await mapStateToVisaOnline({ ...SAVE, ...cash }, services);
    write(sent);
    rows.set(sent.visaDetail!.key, { ...sent.visaDetail!, status: GRANTED });
    // Empties the list in place, since the server's services keep adding to this same array. What
    // it holds afterwards comes from the second save.
    uploads.length = 0;
    const again = await mapStateToVisaOnline({ ...SAVE, ...sent.next }, services);
    // The stored rows come back instead of new ones, although this save chooses the card: no new
    // bill and no upload.
    expect(again).toMatchObject({ visaHeader: sent.visaHeader, visaDetail: { status: GRANTED }, invoiceMovement: null });
    expect(uploads).toEqual([]);
  });

  it('goes beside rows that the server has taken over', async () => {
    const { services, write, rows } = server();
    const first = await mapStateToVisaOnline(SAVE, services);
    write(first);
    // Marking the header is enough. The next save then writes a new header and a new traveller,
    // which makes 2 + 2 = 4 rows, and draws another number.
    rows.set(first.visaHeader.key, { ...first.visaHeader, post_key: 'posted' });
    const next = await mapStateToVisaOnline({ ...SAVE, ...first.next }, services);
    write(next);
    expect(rows.size).toBe(4);
    expect(next.visaHeader.application_no).not.toBe(first.visaHeader.application_no);
  });

  it.each([
    ['paid', { isPaid: PAYMENT_STATUS.Paid }, false],
    ['with a payment in review', { transaction_status: TRANSACTION_STATUS.REVIEW }, false],
    ['unpaid', {}, true],
  ])('bills once: an earlier invoice is %s', async (_, change, opensCheckout) => {
    const { services, write, invoices } = server();
    const first = await mapStateToVisaOnline(SAVE, services);
    write(first);
    const earlier = { ...first.invoiceMovement!, ...change };
    invoices.set(earlier.key, earlier);
    const next = await mapStateToVisaOnline({ ...SAVE, ...first.next }, services);
    // The bill is written again under its old key, so one application can't collect two open
    // bills.
    expect(next.invoiceMovement!.key).toBe(earlier.key);
    expect(next.visaHeader.invoice_id).toBe(earlier.key);
    expect(needsCheckout(next.invoiceMovement)).toBe(opensCheckout);
    // A finished payment moves the row on to review. A payment that is itself still in review
    // closes the checkout, but the row stays a draft.
    expect(next.visaDetail!.status).toEqual('isPaid' in change ? REVIEW : DRAFT);
    // A payment may arrive while the bill is being written again.
    if (opensCheckout) expect(next.invoiceMovement).not.toHaveProperty('isPaid');
  });

  it('refuses a save whose file or number is missing, and a draft only for the file', async () => {
    const { services } = server();
    const form = { ...FORM, refOtherDocumentsFiles: [{ key: 'note', downloadUrl: 'lost' }] };
    await expect(mapStateToVisaOnline({ ...SAVE, form, isFinal: false }, services)).rejects.toThrow('could not be sent');

    // A number can be missing in two ways: the server answers null, or the request fails. For a
    // confirmed save, drawApplicationNumber throws on null and lets a failure through; for a
    // draft, it turns a failure into null.
    for (const getApplicationNumber of [async () => null, () => Promise.reject(new Error('no application number'))]) {
      const numberless = { ...services, getApplicationNumber };
      await expect(mapStateToVisaOnline(SAVE, numberless)).rejects.toThrow('no application number');
      const draft = await mapStateToVisaOnline({ ...SAVE, edition: 'mainland', isFinal: false }, numberless);
      expect(draft.visaHeader.application_no).toBeNull();
    }
  });

  it.each(['global', 'mainland'] as const)('holds no broken value when the form is empty: %s', async (edition) => {
    const records = await mapStateToVisaOnline({ ...SAVE, edition, form: {} }, server().services);
    expectClean(records);
    // Each missing part of the reference becomes a dash, and missing prices count as 0 instead of
    // giving NaN.
    expect(records.visaDetail).toMatchObject({ price: 0, fee: 0, total_amount: 0, unique_ref_id: '-_-_-_-_-_-_-' });
    expect(records.invoiceMovement).toBeNull();
  });
});

describe('a group', () => {
  // Profiles are found by key. The profile_key taken over from TRAVELLER is cleared, so that
  // "anna" is the one name for this person.
  const ANNA: Profile = { ...TRAVELLER, key: 'anna', profile_key: undefined, surname: 'Berg', photo: { key: 'old', downloadUrl: 'https://files/old' } };
  // Anna's surname has to come from her profile, while her new photo has to win over the old one
  // there. The second member has no readable profile, so the name in the form must survive.
  const members = [
    { profile_key: 'anna', visaType: TOURIST, photo: { key: 'new', downloadUrl: 'file://new' }, typed: ['photo'] as const },
    { profile_key: 'elsewhere', surname: 'Lind', visaType: visa('E', 35, 5) },
  ];
  const GROUP = { ...SAVE, form: { groupName: 'Family', payment_option: PAYMENT_OPTIONS.CARD, members } };
  const withMembers = (present: readonly GroupMember[], form: FormValues = GROUP.form) => ({ ...GROUP, form: { ...form, members: present } });

  it('gives every member a row and bills exactly these', async () => {
    const records = await mapStateToVisaOnline(GROUP, server([ANNA]).services);
    expectClean(records);
    expect(records.visaDetail).toBeUndefined();
    // The header draws the first number. The members' rows are made one after the other, so they
    // get the next two in the form's order.
    expect(records.memberDetails).toMatchObject([
      { profile_key: 'anna', surname: 'Berg', photo: { downloadUrl: 'https://files/new' }, application_no: '2603000002', total_amount: COST.total_amount },
      { profile_key: 'elsewhere', surname: 'Lind', photo: null, application_no: '2603000003', total_amount: 40 },
    ]);
    expect(records.memberDetails!.every((row) => row.headerKey === records.visaHeader.key && row.status === DRAFT)).toBe(true);
    // The sums run over both members: fees 5.1 + 5 = 10.1, totals 35.1 + 40 = 75.1.
    expect(records.invoiceMovement).toMatchObject({ qty: 2, fee: 10.1, total_amount: 75.1 });
    expect(records.invoiceMovement).not.toHaveProperty('price');
  });

  it('takes somebody in after the server has taken the application over', async () => {
    const { services, write, rows } = server([ANNA]);
    const first = await mapStateToVisaOnline(GROUP, services);
    write(first);
    for (const [key, row] of rows) rows.set(key, { ...row, status: GRANTED, post_key: 'posted', updated_at: new Date() });
    // A copy from before the next saves, to show afterwards that the granted rows haven't changed.
    const granted = structuredClone([...rows.values()]);
    let known = first.next;
    // The second round confirms the same form again, and must find the newcomer's row instead of
    // adding another.
    for (const _confirmation of [1, 2]) {
      const joined = await mapStateToVisaOnline({ ...withMembers([...members, { profile_key: 'new', visaType: TOURIST }]), ...known }, services);
      write(joined);
      known = joined.next;
      expect(joined.invoiceMovement).toMatchObject({ total_amount: COST.total_amount });
      // The list must have exactly these rows. Unlike the single traveller above, the group keeps
      // its header, and the newcomer joins it and is billed alone.
      expect([...rows.values()]).toMatchObject([...granted, { profile_key: 'new', headerKey: first.visaHeader.key, status: DRAFT }]);
    }
  });

  it('stays refused when a form from before the refusal is confirmed, unless somebody applies again', async () => {
    const { services, write, rows } = server([ANNA]);
    const cash = withMembers(members, { ...GROUP.form, payment_option: PAYMENT_OPTIONS.CASH });
    const first = await mapStateToVisaOnline(cash, services);
    write(first);
    for (const [key, row] of rows) rows.set(key, { ...row, status: REJECTED, updated_at: NOW });
    // The form knows nothing of the refusal. With the same members and visas, the stored header
    // must come back whole, not return to review.
    expect((await mapStateToVisaOnline({ ...cash, ...first.next }, services)).visaHeader).toEqual(rows.get(first.visaHeader.key));
    const again = withMembers([...members, { profile_key: 'new', visaType: TOURIST }], cash.form);
    expect((await mapStateToVisaOnline({ ...again, ...first.next }, services)).visaHeader.status).toEqual(REVIEW);
  });

  it('knows its members by their profile: one is changed, one taken out, one under review, one new', async () => {
    const { services, write, rows } = server([ANNA]);
    const first = await mapStateToVisaOnline({ ...withMembers([...members, { profile_key: 'third', visaType: TOURIST }]), isFinal: false }, services);
    write(first);
    const [anna, elsewhere, third] = first.memberDetails!;
    rows.set(third!.key, { ...third!, status: REVIEW });

    // A member's form hands back only the answers, without the keys of stored rows.
    const changed = [
      { profile_key: 'anna', visaType: visa('K', 0) },
      { profile_key: 'third', visaType: TOURIST },
      { profile_key: 'new', visaType: TOURIST },
    ];
    const lost = await mapStateToVisaOnline({ ...withMembers(changed), ...first.next }, services);
    const next = await mapStateToVisaOnline({ ...withMembers(changed), ...lost.retry }, services);
    expect(next.memberDetails).toMatchObject([
      { key: anna!.key, application_no: anna!.application_no, total_amount: 0 },
      { key: third!.key, status: REVIEW },
      { key: lost.memberDetails![2]!.key, total_amount: COST.total_amount },
    ]);
    expect(next.removed).toMatchObject([{ visa_key: elsewhere!.key }]);
    // Only the newcomer is billed: Anna's new visa is free, and the member under review is left
    // out of this bill.
    expect(next.invoiceMovement).toMatchObject({ total_amount: COST.total_amount });
    expect(next.next.groupMembers).toHaveLength(3);
  });

  const free = members.map((member) => ({ ...member, visaType: visa('K', 0) }));
  // A missing visa type isn't the same as a free visa: the last case has nothing but free visas
  // beside it, and still stays a draft with an open checkout.
  it.each([
    ['paid online', GROUP, DRAFT, true],
    ['in cash', withMembers(members, { payment_option: PAYMENT_OPTIONS.CASH }), REVIEW, false],
    ['with nothing to pay', withMembers(free), REVIEW, false],
    ['with a visa type missing', withMembers([...free, { profile_key: 'third' }]), DRAFT, true],
  ])('goes to the officers when nothing is left to pay online: %s', async (_, save, status, opensCheckout) => {
    const records = await mapStateToVisaOnline(save, server([ANNA]).services);
    // The header and every member must share one status, hence one more entry than there are
    // members.
    expect([records.visaHeader, ...records.memberDetails!].map((row) => row.status)).toEqual(
      Array.from({ length: records.memberDetails!.length + 1 }, () => status),
    );
    expect(needsCheckout(records.invoiceMovement)).toBe(opensCheckout);
  });
});
