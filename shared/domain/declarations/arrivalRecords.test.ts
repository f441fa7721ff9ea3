/*
 * Checks how a form becomes the records of a declaration, its visa application and its bill, for
 * one traveller and for a group. Most tests play a series of saves against a small server in
 * memory: mapStateToArrival builds a set, write stores it and returns the rows, and these rows are
 * spread into the next save. To play a save whose answer was lost, a test leaves out write and
 * spreads the set's retry instead. Between two saves a test changes the stored rows directly,
 * which stands for what officers, payments or the real server would do. The order of the saves
 * matters, since each one reads what the earlier ones left behind.
 */
import { describe, expect, it } from 'vitest';
import { PAYMENT_OPTIONS } from '../visas/paymentOptions';
import type { ArrivalMovement } from '../records/arrival';
import type { Invoice } from '../records/invoice';
import type { TimeValue } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { COST, totalFor, TOURIST_VISA } from '../testing/touristVisa';
import { PAYMENT_STATUS, STATUS_OBJ_V2, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '../statuses/statuses';
import { VISA_OPTIONS } from '../visas/visaOptions';
import { costsIn, payersOf, sumAmounts } from '../bills/amounts';
import type { BuildServices } from '../saves/buildServices';
import type { ArrivalMovementSet, MemberMovementPair } from './arrivalBuild';
import { mapStateToArrival } from './arrivalRecords';
import { patchVisaToArrival } from './visaJourney';
import { isMadeHere } from '../saves/authorship';
import type { FormRows, FormSave } from '../saves/formSave';
import type { GroupMember } from '../forms/formValues';
import { memberToArrivalMovement } from '../groups/groupMembers';

const { ACTIVE, PENDING, IN_REVIEW, ARRIVED } = STATUS_OBJ_V2;
const { DRAFT, REVIEW, GRANTED, REJECTED } = VISA_STATUS_OBJ;
/**
 * Months count from 0 here, so this is 5 March 2026, the day that appears as date_key 20260305 in
 * the visa's rows.
 */
const NOW = new Date(2026, 2, 5, 9, 30);
/**
 * Built rows carry this marker in place of a time. The server below puts NOW in its place when it
 * stores a row, so a stored row differs from a freshly built one.
 */
const MARKER = { _methodName: 'serverTimestamp' };

/** A server that keeps what a save has made, as the two editions' servers do. */
function server() {
  // Each call of server() has its own maps and counters, so no test sees the rows of another. The
  // tests also change these maps directly to set a status, a payment or a deletion.
  const arrivals = new Map<string, ArrivalMovement>();
  const visas = new Map<string, VisaMovement>();
  const invoices = new Map<string, Invoice>();
  // Keys and application numbers are counted apart, so the first number is "no1" however many keys
  // a save has created. Neither repeats within a server, so a key that stays the same over two
  // saves proves that the record was taken up again.
  let ids = 0;
  let numbers = 0;
  const services: BuildServices = {
    createId: () => `id${++ids}`,
    getServerTime: async () => NOW,
    serverTimestamp: () => MARKER,
    getDeviceLog: async () => ({ key: 'device' }),
    uploadMultiFile: async (files) =>
      files.map((file) => {
        // A file with this address stands for an upload that failed: null takes its place in the
        // list, and the save has to refuse it.
        if (file.downloadUrl === 'lost') return null;
        return file.downloadUrl.startsWith('https:') ? file : { ...file, downloadUrl: `https://files/${file.key}` };
      }),
    getApplicationNumber: async () => `no${++numbers}`,
    // Deleted declarations are returned, too, unlike deleted visas in the next method. The builder
    // therefore has to notice by itself that a member's row was deleted, which the test of a
    // member who comes back relies on.
    getArrivalsByHeaderKey: async (headerKey) => [...arrivals.values()].filter((row) => row.headerKey === headerKey),
    getVisaByHeaderKey: async (headerKey) => [...visas.values()].filter((row) => row.headerKey === headerKey && !row.isDeleted),
    getSelectedInvoice: async (key) => invoices.get(key) ?? null,
    // The invoice with this key comes first. Failing that, it is the last one added for the
    // application: a map keeps the order of insertion, and storing a row again under its key
    // doesn't move it.
    currentInvoice: async (headerKey, key) => invoices.get(key) ?? [...invoices.values()].findLast(({ visaHeaderKey }) => visaHeaderKey === headerKey) ?? null,
  };
  const put = <Row extends { key: string; updated_at?: TimeValue | null }>(rows: Map<string, Row>, row: Partial<Row> | null | undefined) => {
    // Rows without a key, and rows that the save only read, are passed over. The others are laid
    // over the stored row, so fields that a partial row doesn't name keep their values. Without
    // this merge a row that only links a visa to a declaration would wipe out the visa's status.
    if (row?.key && isMadeHere(row)) rows.set(row.key, { ...(rows.get(row.key) as Row), ...row, updated_at: NOW });
  };
  /** Stores the records of a save, and returns the rows with which the form continues. */
  const write = (set: ArrivalMovementSet): FormRows => {
    const pairs = set.memberDetails ?? [];
    [set.arrivalHeader, set.arrivalDetail, ...pairs.map(({ arrival_member }) => arrival_member)].forEach((row) => put(arrivals, row));
    // The links come after the application's own rows. Where two rows have the same key, the
    // fields of the later one win.
    [set.visaHeader, set.visaDetail, ...set.visaLinks, ...pairs.map(({ visa_member }) => visa_member)].forEach((row) => put(visas, row));
    put(invoices, set.invoiceMovement);
    put(invoices, set.withdrawnBill);
    return set.next;
  };
  return { services, write, arrivals, visas, invoices };
}

/**
 * The date of birth 19900305 reappears in the visa's unique_ref_id as "5_3_1990", without leading
 * zeros: the whole id is "Berg_Anna_5_3_1990_X1_FRA".
 */
const TRAVELLER = {
  profile_key: 'anna',
  surname: 'Berg',
  givenName: 'Anna',
  dob_key: 19900305,
  passportNumber: 'X1',
  nationality: { key: 'FRA', alpha_3_code: 'FRA' },
};

/**
 * The common starting point: a confirmed save in the global edition, paid by card, from 1 to 7
 * April 2026. Both files still have local addresses, so a builder that forgot to send one would be
 * caught by expectClean.
 */
const SAVE: FormSave = {
  edition: 'global',
  form: {
    ...TRAVELLER,
    photo: { key: 'face', downloadUrl: 'file://face' },
    exist_visa_file: { key: 'old', downloadUrl: 'file://old' },
    visaOption: VISA_OPTIONS.VISA_T,
    visaType: TOURIST_VISA,
    payment_option: PAYMENT_OPTIONS.CARD,
    dateOfArrival: new Date(2026, 3, 1),
    dateDoreduruDeparture: new Date(2026, 3, 7),
    lastCity: { key: 'THA', en_short_name: 'Thailand' },
  },
  uid: 'me',
  config: {},
  isCounter: false,
  isFinal: true,
};
/**
 * The changes are laid over the form one field at a time, so a nested value such as visaOption is
 * replaced as a whole. The rest of the traveller's form stays, unlike with withMembers below.
 */
const withForm = (form: FormSave['form'], save = SAVE): FormSave => ({ ...save, form: { ...save.form, ...form } });

/** Looks at everything that is stored, so that no "undefined" or NaN hides anywhere. */
function expectClean(value: unknown): void {
  // An invalid Date turns into NaN as a number, so one check serves for dates and numbers.
  if (value instanceof Date || typeof value === 'number') expect(Number(value)).not.toBeNaN();
  else if (typeof value === 'string') expect(value).not.toMatch(/undefined|null|NaN|Invalid|^file:/);
  else if (value && typeof value === 'object') Object.values(value).forEach(expectClean);
}

describe('one traveller', () => {
  it('builds the records of a confirmed declaration that is paid online', async () => {
    // retry is taken out because it isn't stored: write doesn't touch it. What remains is checked
    // down to the last nested value.
    const { retry: _, ...set } = await mapStateToArrival(SAVE, server().services);
    expectClean(set);
    const { arrivalHeader, arrivalDetail, visaHeader, visaDetail, invoiceMovement } = set;
    const written = { created_at: MARKER, created_by: 'me', updated_at: MARKER, updated_by: 'me', application_no: 'no1', isDeleted: false };
    // What the header and the traveller's row have in common. The stay counts both the first and
    // the last day: 1 to 7 April gives 7, not 6. The visa_key here is that of the application's
    // header.
    const trip = {
      ...written,
      groupName: 'TRIP-01/04/2026',
      dateArrivalKey: 20260401,
      intendedDateOfEntryKey: 20260401,
      stay_duration: 7,
      lastCity: { key: 'THA', en_short_name: 'Thailand' },
      status: PENDING,
      photo: { downloadUrl: 'https://files/face' },
      visa_key: visaHeader!.key,
    };
    expect(arrivalHeader).toMatchObject({
      ...trip,
      isHeader: true,
      headerKey: arrivalHeader.key,
      groupLeader: { key: 'anna', photo: { downloadUrl: 'https://files/face' } },
    });
    // The traveller's row points to the traveller's own visa row. The visa_key below therefore
    // replaces the one from trip, and the application's header moves to visa_header_key.
    expect(arrivalDetail).toMatchObject({
      ...trip,
      ...TRAVELLER,
      headerKey: arrivalHeader.key,
      visa_key: visaDetail!.key,
      visa_header_key: visaHeader!.key,
      declarationAnswers: [],
      exist_visa_file: { downloadUrl: 'https://files/old' },
    });
    // Both rows of the application point back to the declaration's header and to the traveller's
    // row, and share the number "no1" with the declaration. One save thus takes one number, not
    // one for each row.
    const visa = {
      ...written,
      date_key: 20260305,
      status: DRAFT,
      transaction_status: null,
      arrival_header_key: arrivalHeader.key,
      arrival_movement_key: arrivalDetail!.key,
    };
    expect(visaHeader).toMatchObject({ ...visa, isHeader: true, groupName: 'Berg Anna' });
    expect(visaDetail).toMatchObject({ ...visa, ...TRAVELLER, unique_ref_id: 'Berg_Anna_5_3_1990_X1_FRA', qty: 1, ...COST });
    expect(invoiceMovement).toMatchObject({ visaHeaderKey: visaHeader!.key, isPaid: PAYMENT_STATUS.Unpaid, ...COST });
  });

  it('names the day of arrival on the visa’s rows, too, in the mainland edition', async () => {
    const { visaHeader, visaDetail } = await mapStateToArrival({ ...SAVE, edition: 'mainland' }, server().services);
    for (const row of [visaHeader, visaDetail]) expect(row).toMatchObject({ dateOfArrival: SAVE.form.dateOfArrival, dateArrivalKey: 20260401 });
  });

  // The columns are a name, the save, the status of the declaration, that of the visa (null where
  // no application is made) and the amount due. In the global edition, cash leaves out the
  // transaction fee, so the price alone is due. In the mainland edition the full total is due for
  // cash, too.
  it.each<[string, FormSave, object, object | null, number]>([
    ['in cash', withForm({ payment_option: PAYMENT_OPTIONS.CASH }), IN_REVIEW, REVIEW, COST.price],
    ['at a counter', { ...withForm({ payment_option: PAYMENT_OPTIONS.CASH }), isCounter: true }, IN_REVIEW, REVIEW, COST.price],
    ['without transaction fees', { ...SAVE, config: { disable_transaction_fee: true } }, PENDING, DRAFT, COST.price],
    ['in cash in the mainland edition', { ...withForm({ payment_option: PAYMENT_OPTIONS.CASH }), edition: 'mainland' }, IN_REVIEW, REVIEW, COST.total_amount],
    ['with a visa on arrival', withForm({ visaOption: VISA_OPTIONS.VOA, visaType: null }), IN_REVIEW, REVIEW, 0],
    ['with a visa exemption', withForm({ visaOption: VISA_OPTIONS.VISA_EXEMPTION }), ACTIVE, GRANTED, 0],
    ['of an exempted country', withForm({ visaOption: { ...VISA_OPTIONS.VISA_T, is_exception_country: true } }), ACTIVE, GRANTED, 0],
    ['of a citizen', withForm({ isKhmerCitizen: true, visaOption: null, visaType: null }), ACTIVE, null, 0],
    ['while applications are switched off', { ...SAVE, config: { disable_visa_online: true } }, PENDING, null, 0],
    [
      'with a special passport then',
      { ...withForm({ visaOption: VISA_OPTIONS.VISA_A, visaType: { code: 'A' }, passportType: { visa_types: ['A'] } }), config: { disable_visa_online: true } },
      IN_REVIEW,
      REVIEW,
      0,
    ],
    ['without a form', { ...SAVE, form: {} }, PENDING, DRAFT, 0],
  ])('confirms a declaration %s', async (_, save, arrivalStatus, visaStatus, total) => {
    // A new server for each case, so that the number expected below is "no1" every time.
    const set = await mapStateToArrival(save, server().services);
    expectClean({ ...set, retry: null });
    expect([set.arrivalHeader.status, set.arrivalDetail!.status]).toEqual([arrivalStatus, arrivalStatus]);
    expect(set.visaDetail?.status ?? null).toEqual(visaStatus);
    expect(set.visaDetail?.total_amount ?? 0).toBe(total);
    expect(set.invoiceMovement?.total_amount ?? 0).toBe(total);
    // Only an application gets a number.
    expect(set.arrivalHeader.application_no).toBe(visaStatus && 'no1');
  });

  it('writes the same records from the first draft to the last confirmation', async () => {
    const { services, write, arrivals, visas, invoices } = server();
    // A draft takes neither a number nor a bill. Both come with the first confirmation.
    const draft = await mapStateToArrival({ ...SAVE, isFinal: false }, services);
    expect(draft).toMatchObject({ arrivalHeader: { status: DRAFT, application_no: null }, invoiceMovement: null });
    // This set is not written, as if the answer had been lost. The next save starts from its
    // retry, and the bill must keep its key, or the traveller could be billed twice.
    const lost = await mapStateToArrival({ ...SAVE, ...write(draft) }, services);
    const confirmed = await mapStateToArrival({ ...SAVE, ...lost.retry }, services);
    expect(confirmed.invoiceMovement!.key).toBe(lost.invoiceMovement!.key);
    const rows = write(confirmed);
    // The payment is entered on the bill alone, after the confirmed rows were stored. The
    // travellers' rows in the form still say nothing of it.
    invoices.set(confirmed.invoiceMovement!.key, { ...confirmed.invoiceMovement!, isPaid: PAYMENT_STATUS.Paid, updated_at: NOW });
    const again = await mapStateToArrival({ ...SAVE, ...rows }, services);
    write(again);
    // Two declaration rows and two visa rows, a header and a detail each, and one bill, although
    // four sets were built and three of them written.
    expect([arrivals.size, visas.size, invoices.size]).toEqual([2, 2, 1]);
    expect(again.arrivalHeader).toMatchObject({ key: draft.arrivalHeader.key, application_no: 'no1' });
    // So far only the bill says that the visa is paid for. The officers get the application all the same.
    expect(again).toMatchObject({ invoiceMovement: null, arrivalDetail: { status: IN_REVIEW }, visaDetail: { status: REVIEW } });
    expect([...visas.values()].map(({ status }) => status)).toEqual([REVIEW, REVIEW]);
  });

  it('claims no status after a lost save', async () => {
    const { services } = server();
    // Paid in cash, this save would hand in the application at once. As it is lost, the next draft
    // must take over its keys and its number but not its status: nobody has received anything yet.
    const lost = await mapStateToArrival(withForm({ payment_option: PAYMENT_OPTIONS.CASH }), services);
    const next = await mapStateToArrival({ ...SAVE, ...lost.retry, isFinal: false }, services);
    expect(next.arrivalHeader).toMatchObject({ key: lost.arrivalHeader.key, status: DRAFT, application_no: 'no1' });
    expect(next.visaDetail).toMatchObject({ key: lost.visaDetail!.key, status: DRAFT, transaction_status: null });
  });

  it('changes a draft with its visa option, and withdraws its bill when nobody owes it any more', async () => {
    const { services, write, visas, invoices } = server();
    const first = write(await mapStateToArrival(SAVE, services));
    // A second visa type with a fee of its own, 35, so that the bill shows whether it followed the
    // change. It must be the same bill with a new price, not a second one.
    const visaType = { ...TOURIST_VISA, code: 'E', fee_usd: 35 };
    const second = write(await mapStateToArrival({ ...withForm({ visaOption: VISA_OPTIONS.VISA_E, visaType }), ...first }, services));
    expect([...visas.values()].map(({ visaType }) => visaType?.code)).toEqual(['E', 'E']);
    expect([...invoices.values()]).toMatchObject([{ price: 35, isDelete: false }]);
    const own = { visaOption: VISA_OPTIONS.VISA_EXTENSION, visaType: null };
    // With this option, saved as a draft, nothing is owed any more. The bill stays stored and is
    // marked with isDelete, so the list still has one entry.
    write(await mapStateToArrival({ ...withForm(own), ...second, isFinal: false }, services));
    expect([...invoices.values()]).toMatchObject([{ isDelete: true }]);
  });

  it('leaves an application alone that was chosen, and forgets it when it is given up', async () => {
    const { services, write, visas } = server();
    const paid = { payment_option: { key: PAYMENT_OPTIONS.CASH.key, name: 'Cash' } };
    // An application made elsewhere and already granted. Its header, the row of another traveller
    // and Anna's row differ in ways the test can tell apart: the header has the number "of the
    // group", the travellers' rows have "other".
    const row = { headerKey: 'v', isDeleted: false, status: GRANTED, visaOption: VISA_OPTIONS.VISA_T, updated_at: NOW, application_no: 'other', ...paid };
    visas.set('v', { ...row, key: 'v', isHeader: true, application_no: 'of the group' });
    visas.set('bo', { ...row, key: 'bo', isHeader: false });
    visas.set('anna', { ...row, key: 'anna', isHeader: false });
    const visaOption = { ...VISA_OPTIONS.VISA_T, visaHeaderKey: 'v', visaDetailKey: 'anna', status: GRANTED };

    // A draft only notes the choice. The chosen visa row gets no link yet, so it can still be
    // given up for another.
    const draft = await mapStateToArrival({ ...withForm({ visaOption }), isFinal: false }, services);
    const rows = write(draft);
    expect(visas.get('anna')).not.toHaveProperty('arrival_header_key');
    // The same rows are saved with a form that no longer names the chosen application. The
    // traveller must get an application of her own rather than go on with Anna's granted one. This
    // set isn't written, so the confirmation below starts from the draft again.
    const own = await mapStateToArrival({ ...SAVE, ...rows }, services);
    expect(own.visaDetail!.key).not.toBe('anna');

    const confirmed = await mapStateToArrival({ ...withForm({ visaOption }), ...rows }, services);
    write(confirmed);
    // The declaration takes its number and its way of paying from the traveller's visa row, hence
    // "other" and not "of the group", and cash although the form says card. A granted visa makes
    // it active at once, and no bill is made.
    expect(confirmed).toMatchObject({ invoiceMovement: null, arrivalDetail: { status: ACTIVE, visa_key: 'anna', application_no: 'other', ...paid } });
    expect(visas.get('anna')).toMatchObject({ status: GRANTED, application_no: 'other', arrival_movement_key: confirmed.arrivalDetail!.key });
    // Another traveller in the same application must not be linked to this declaration.
    expect(visas.get('bo')).not.toHaveProperty('arrival_header_key');
  });

  it.each([
    [GRANTED, ACTIVE],
    [REJECTED, REJECTED],
  ])('knows what officers have decided since an application was chosen: %o', async (decision, status) => {
    const { services, visas } = server();
    visas.set('anna', { key: 'anna', headerKey: 'v', isHeader: false, isDeleted: false, status: decision });
    // The form still remembers the status at the time of the choice, while the stored row already
    // holds the decision. The stored one has to win, for a single traveller as well as for a
    // group's header and member.
    const visaOption = { ...VISA_OPTIONS.VISA_T, visaHeaderKey: 'v', visaDetailKey: 'anna', status: REVIEW };
    const alone = await mapStateToArrival(withForm({ visaOption }), services);
    const group = await mapStateToArrival(withForm({ members: [{ ...TRAVELLER, visaOption }] }), services);
    expect([alone.arrivalHeader, alone.arrivalDetail, group.arrivalHeader, group.memberDetails![0]!.arrival_member].map((row) => row?.status)).toEqual(
      Array.from({ length: 4 }, () => status),
    );
  });

  it('keeps what officers decided, and goes beside rows that the server has taken over', async () => {
    const { services, write, arrivals, visas } = server();
    const first = await mapStateToArrival(SAVE, services);
    const rows = write(first);
    for (const [key, row] of visas) visas.set(key, { ...row, status: GRANTED, issue_date: NOW });
    // A post_key marks rows that the server has taken over. A correction may not change such a
    // declaration, so it gets two new rows beside the old ones: four declarations, but still two
    // visas.
    for (const [key, row] of arrivals) arrivals.set(key, { ...row, status: ACTIVE, post_key: 'posted' });
    const next = await mapStateToArrival({ ...withForm({ hotelName: 'Lotus' }), ...rows }, services);
    const after = write(next);
    expect([arrivals.size, visas.size]).toEqual([4, 2]);
    // The granted visa keeps its status and date of issue, and now points to the new declaration.
    expect(visas.get(first.visaDetail!.key)).toMatchObject({ status: GRANTED, issue_date: NOW, arrival_header_key: next.arrivalHeader.key });
    // A further save goes on with the new rows and doesn't add another pair.
    const last = await mapStateToArrival({ ...SAVE, ...after }, services);
    expect([last.arrivalHeader.key, last.visaDetail!.key]).toEqual([next.arrivalHeader.key, first.visaDetail!.key]);
  });

  it('keeps a refusal in the form of a declaration that the server had taken over before its correction', async () => {
    const { services, write, arrivals, visas } = server();
    const rows = write(await mapStateToArrival(SAVE, services));
    for (const [key, row] of visas) visas.set(key, { ...row, status: REVIEW });
    for (const [key, row] of arrivals) arrivals.set(key, { ...row, status: IN_REVIEW, post_key: 'posted' });
    write(await mapStateToArrival({ ...SAVE, ...rows }, services));
    // What the form read when it was opened again: the visa rows while they were in review. The
    // refusals below put new objects into the map, so this copy stays out of date on purpose.
    const reopened = { ...rows, visaHeader: visas.get(rows.visaHeader!.key), visaDetail: visas.get(rows.visaDetail!.key) };
    for (const [key, row] of visas) visas.set(key, { ...row, status: REJECTED });
    for (const [key, row] of arrivals) arrivals.set(key, { ...row, status: STATUS_OBJ_V2.REJECTED });
    const late = await mapStateToArrival({ ...SAVE, ...reopened }, services);
    // Although the form's copy says otherwise, the declaration is refused, and it keeps the
    // refused visa instead of starting a new application.
    expect([late.arrivalHeader.status, late.visaDetail!.key]).toEqual([STATUS_OBJ_V2.REJECTED, rows.visaDetail!.key]);
  });

  it('refuses a save whose file or number is missing', async () => {
    const { services } = server();
    await expect(mapStateToArrival(withForm({ passport: { key: 'scan', downloadUrl: 'lost' } }), services)).rejects.toThrow('could not be sent');
    await expect(mapStateToArrival(SAVE, { ...services, getApplicationNumber: async () => null })).rejects.toThrow('no application number');
  });

  it('takes the journey over from a chosen application', () => {
    const visa = { key: 'v', hotelName: 'Lotus', flightNumber: 'A1' };
    // The hotel comes from the visa. The flight that the declaration already names stays, "B2" and
    // not "A1", and so does the house number. A field that neither of them has becomes null.
    // Without a visa there is nothing to take over, and the result is empty.
    expect(patchVisaToArrival(visa, { key: 'a', hotelName: 'Palm', flightNumber: 'B2', homeNo: '7' })).toMatchObject({
      hotelName: 'Lotus',
      flightNumber: 'B2',
      homeNo: '7',
      village: null,
    });
    expect(patchVisaToArrival(null, { key: 'a' })).toEqual({});
  });
});

describe('a group', () => {
  // Members differ by profile key and surname and share the passport number and the rest. The
  // change is laid over the finished member, so it also replaces values that
  // memberToArrivalMovement has set.
  const member = (name: string, change: Partial<GroupMember> = {}): GroupMember => ({
    ...memberToArrivalMovement({ ...TRAVELLER, profile_key: name, surname: name, visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA }, 'global'),
    ...change,
  });
  // The form is replaced, not extended: the single traveller's name, files and dates in SAVE don't
  // carry over to a group.
  const withMembers = (members: readonly GroupMember[], form: FormSave['form'] = {}): FormSave => ({
    ...SAVE,
    form: { groupName: 'Family', payment_option: PAYMENT_OPTIONS.CARD, members, ...form },
  });
  const GROUP = withMembers([member('anna'), member('bo')]);
  const exempt = { visaOption: VISA_OPTIONS.VISA_EXEMPTION, visaType: null };

  // The statuses are those of the header, Anna and Bo, in this order. Where one of the two pays,
  // the header is already active: a member who still has to pay doesn't hold up the others. The
  // cash total of 60 is twice the price, without fees.
  it.each<[string, FormSave, object[], number]>([
    ['who pay online', GROUP, [PENDING, PENDING, PENDING], totalFor(2)],
    ['who pay in cash', withMembers(GROUP.form.members!, { payment_option: PAYMENT_OPTIONS.CASH }), [IN_REVIEW, IN_REVIEW, IN_REVIEW], 60],
    ['of whom one pays', withMembers([member('anna'), member('bo', exempt)]), [ACTIVE, PENDING, ACTIVE], COST.total_amount],
    ['who need no visa', withMembers([member('anna', exempt), member('bo', exempt)]), [ACTIVE, ACTIVE, ACTIVE], 0],
    ['who are citizens', withMembers(GROUP.form.members!, { isKhmerCitizen: true }), [ACTIVE, ACTIVE, ACTIVE], 0],
  ])('confirms the declaration of travellers %s', async (_, save, statuses, total) => {
    const set = await mapStateToArrival(save, server().services);
    expectClean({ ...set, retry: null });
    expect([set.arrivalHeader, ...set.memberDetails!.map(({ arrival_member }) => arrival_member)].map(({ status }) => status)).toEqual(statuses);
    expect(set.invoiceMovement?.total_amount ?? 0).toBe(total);
    expect(set.arrivalHeader).toMatchObject({ type: { key: 1 }, groupLeader: { key: 'anna' } });
  });

  it('makes no application of its own while these are switched off, and finds the members again', async () => {
    const { services, write, visas } = server();
    const group = { ...withMembers([member('anna', exempt)]), config: { disable_visa_online: true } };
    const { arrivalHeader, groupMembers } = write(await mapStateToArrival({ ...group, isFinal: false }, services));
    const reopened = await mapStateToArrival({ ...group, arrivalHeader, groupMembers }, services);
    write(reopened);
    // The member's visa row exists without a stored header row. Its headerKey is the key that the
    // declaration keeps as visa_header_key, and by it the second save finds the row again instead
    // of making another.
    expect([...visas.values()]).toMatchObject([{ isHeader: false, headerKey: reopened.arrivalHeader.visa_header_key }]);
  });

  it('keeps the rows of its members, their documents and their visas', async () => {
    const { services, write, arrivals, visas } = server();
    visas.set('old', { key: 'old', headerKey: 'v', isHeader: false, isDeleted: false, status: GRANTED, updated_at: NOW, application_no: 'other' });
    const chosen = { visaOption: { ...VISA_OPTIONS.VISA_T, visaHeaderKey: 'v', visaDetailKey: 'old', status: GRANTED } };
    const note = { key: 'note', downloadUrl: 'file://note' };
    const group = withMembers([member('anna', { refOtherDocumentsFiles: [note] }), member('bo', chosen)]);
    const first = await mapStateToArrival({ ...group, isFinal: false }, services);
    const rows = write(first);
    // Bo's visa_key is still null because a draft only notes the chosen application.
    expect(rows.groupMembers).toMatchObject([{ refOtherDocumentsFiles: [{ key: 'note' }] }, { profile_key: 'bo', visa_key: null }]);

    const last = await mapStateToArrival({ ...group, ...rows }, services);
    write(last);
    // Three declarations are the header and two members. Three visas are the new header, Anna's
    // row and Bo's older one, which was linked and not copied.
    expect([arrivals.size, visas.size]).toEqual([3, 3]);
    expect(last.invoiceMovement!.total_amount).toBe(COST.total_amount);
    // The amount worked out from the form and the set's values must equal the one on the bill, and
    // Bo, whose visa is granted, adds nothing to either.
    expect(sumAmounts(payersOf({ ...group.form, ...last.values }).map((payer) => costsIn(group).dueFrom(payer))).total_amount).toBe(COST.total_amount);
    expect(visas.get('old')).toMatchObject({ status: GRANTED, arrival_header_key: last.arrivalHeader.key });
    expect(last.memberDetails![1]!.arrival_member).toMatchObject({ status: ACTIVE, visa_key: 'old', application_no: 'other' });
    expect(last.invoiceMovement!.transaction_status).not.toEqual(TRANSACTION_STATUS.REVIEW);
  });

  it.each(['global', 'mainland'] as const)('bills everybody once, whoever joins, pays late or applies again: %s', async (edition) => {
    const { services, write, arrivals, visas, invoices } = server();
    let rows: FormRows = {};
    let typed = ['anna', 'bo'].map((name) => member(name));
    // Every step goes through here, and rows carries the state from one save to the next. The
    // names in billed are read from the stored visa rows that point to this bill, so they show who
    // is billed and not merely how much.
    const confirm = async (isFinal = true) => {
      const set = await mapStateToArrival({ ...withMembers(typed), ...rows, edition, isFinal }, services);
      rows = write(set);
      const billed = [...visas.values()].filter(({ isHeader, invoice_id }) => !isHeader && invoice_id === set.invoiceMovement?.key);
      return { bill: set.invoiceMovement, billed: billed.map(({ surname }) => surname) };
    };
    const pay = ({ key }: Invoice) => invoices.set(key, { ...invoices.get(key)!, isPaid: PAYMENT_STATUS.Paid });
    // Officers decide here on travellers whose rows are still drafts. Rows that already have
    // another status keep it, and headers are left out.
    const decide = (status: VisaMovement['status']) => {
      for (const [key, row] of visas) if (!row.isHeader) visas.set(key, { ...row, status: row.status?.key === DRAFT.key ? status : row.status });
    };

    const first = await confirm();
    expect(first).toMatchObject({ bill: { total_amount: totalFor(2) }, billed: ['anna', 'bo'] });
    typed = [...typed, member('carl')];
    // A payment at this point pays for everybody whom the form shows.
    expect(await confirm(false)).toMatchObject({ bill: { total_amount: totalFor(3) }, billed: ['anna', 'bo', 'carl'] });
    const changed = await confirm();
    expect(changed).toMatchObject({ bill: { key: first.bill!.key, total_amount: totalFor(3) }, billed: ['anna', 'bo', 'carl'] });

    // The bill says that it is paid, the travellers' rows don't say so yet.
    pay(changed.bill!);
    expect((await confirm()).bill).toBeNull();
    expect([...visas.values()].map(({ status }) => status)).toEqual(Array.from({ length: 4 }, () => REVIEW));
    typed = [...typed, member('dora')];
    // Once the old bill is paid, a draft with a new member opens no bill. Only the confirmation
    // does, and it bills Dora alone.
    expect((await confirm(false)).bill).toBeNull();
    const joined = await confirm();
    decide(REVIEW);
    expect(joined).toMatchObject({ bill: { total_amount: COST.total_amount, transaction_status: null }, billed: ['dora'] });
    expect(invoices.get(first.bill!.key)).toMatchObject({ total_amount: totalFor(3), isPaid: PAYMENT_STATUS.Paid });

    // Dora's visa is refused, and she chooses another visa: the form has forgotten the refused application.
    pay(joined.bill!);
    const refused = [...visas.values()].find(({ surname, isHeader }) => surname === 'dora' && !isHeader)!;
    visas.set(refused.key, { ...refused, status: REJECTED });
    for (const [key, row] of arrivals) arrivals.set(key, { ...row, status: row.surname === 'dora' ? REJECTED : ACTIVE });
    // Without her visa_key and visaStatus, Dora looks like a member who never applied. The builder
    // has to see from the stored rows that her paid application was refused and that the new one
    // needs a bill of its own.
    rows = {
      ...rows,
      groupMembers: rows.groupMembers!.map((entry) => (entry.profile_key === 'dora' ? { ...entry, visa_key: null, visaStatus: null } : entry)),
    };
    const again = await confirm();
    expect(again).toMatchObject({ bill: { total_amount: COST.total_amount }, billed: ['dora'] });
    expect(visas.get(refused.key)).toMatchObject({ status: REJECTED, invoice_id: joined.bill!.key });
    expect((await confirm()).bill?.key).toBe(again.bill!.key);
    expect([...arrivals.values()].map(({ surname, status }) => [surname, status?.key])).toContainEqual(['dora', PENDING.key]);
    // One bill for the first three travellers, one for Dora's refused visa and one for her new
    // one. Repeated saves have added none.
    expect(invoices.size).toBe(3);
  });

  it('leaves the bill of a group alone that pays in cash when somebody joins it', async () => {
    const { services, write, invoices } = server();
    const cash = { payment_option: PAYMENT_OPTIONS.CASH };
    const rows = write(await mapStateToArrival(withMembers([member('anna'), member('bo')], cash), services));
    write(await mapStateToArrival({ ...withMembers([member('anna'), member('bo'), member('carl')], cash), ...rows }, services));
    // Nobody has marked the first bill as paid, yet it stays at two prices, and Carl gets his own.
    // An unpaid card bill would have grown instead.
    expect([...invoices.values()].map(({ total_amount }) => total_amount)).toEqual([2 * COST.price, COST.price]);
  });

  it('remembers how visas were paid for when the group is corrected at a counter, which takes cash', async () => {
    const { services, write, visas } = server();
    const rows = write(await mapStateToArrival(GROUP, services));
    for (const [key, row] of visas) visas.set(key, { ...row, status: GRANTED });
    // The form's entries must learn of the decision as well as the stored rows. They are spread
    // after rows below, so they replace the older entries.
    const groupMembers = rows.groupMembers!.map((entry) => ({ ...entry, visaStatus: GRANTED }));
    const atCounter = (members: readonly GroupMember[]) => ({ ...withMembers(members, { payment_option: PAYMENT_OPTIONS.CASH }), ...rows, groupMembers });
    const paidWith = async (members: readonly GroupMember[]) => {
      const { arrivalHeader, visaHeader, memberDetails } = await mapStateToArrival(atCounter(members), services);
      return [arrivalHeader, visaHeader, ...memberDetails!.map(({ arrival_member }) => arrival_member)].map((row) => row!.payment_option?.name);
    };
    expect(await paidWith(GROUP.form.members!)).toEqual(['Card', 'Card', 'Card', 'Card']);
    // The names are those of the declaration's header, the visa header and then the members. Carl
    // is new and pays in cash, so the headers follow him, while Anna and Bo keep the card.
    expect(await paidWith([...GROUP.form.members!, member('carl')])).toEqual(['Cash', 'Cash', 'Card', 'Card', 'Cash']);
  });

  it('keeps its visas when it is corrected, or joined, after the server has taken the application over', async () => {
    const { services, write, visas } = server();
    let rows = write(await mapStateToArrival(GROUP, services));
    for (const [key, row] of visas) visas.set(key, { ...row, status: GRANTED, post_key: 'posted', updated_at: NOW });
    // A deep copy from before the corrections. The map itself changes with later writes and
    // couldn't serve for the comparison.
    const granted = structuredClone(visas);
    const due = async (members: readonly GroupMember[]) => {
      const set = await mapStateToArrival({ ...withMembers(members, { hotelName: 'Lotus' }), ...rows }, services);
      rows = write(set);
      expect(granted.has(set.arrivalHeader.visa_header_key!)).toBe(true);
      return set.invoiceMovement?.total_amount ?? 0;
    };
    const [anna, bo] = GROUP.form.members!;
    const both = [anna!, bo!];
    // Saved twice, because the second save starts from the rows of the first and must find the
    // granted application just as well.
    expect([await due(both), await due(both)]).toEqual([0, 0]);
    expect(visas).toEqual(granted);
    const joined = [...both, member('carl')];
    expect([await due(joined), await due(joined)]).toEqual([COST.total_amount, COST.total_amount]);
    // Carl's is the one visa row that the server hasn't taken over. There is no second header: he
    // joins the existing application.
    expect([...visas.values()].filter(({ post_key }) => !post_key)).toMatchObject([{ surname: 'carl' }]);
  });

  it('takes a member in again who was taken out', async () => {
    const { services, write, arrivals } = server();
    const rows = write(await mapStateToArrival({ ...GROUP, isFinal: false }, services));
    const bo = rows.groupMembers![1]!;
    const without = await mapStateToArrival({ ...withMembers([member('anna')]), ...rows }, services);
    expect(without.removed).toEqual([bo]);
    // The server's answer may be lost, so the next save removes the member again …
    expect((await mapStateToArrival({ ...withMembers([member('anna')]), ...without.retry }, services)).removed).toEqual([bo]);
    // … unless the member has come back into the form.
    const back = await mapStateToArrival({ ...GROUP, ...without.retry }, services);
    expect([back.removed, back.memberDetails![1]!.arrival_member.key]).toEqual([[], bo.arrival_key]);

    // Now the removal has reached the server. The row is marked by hand, since write doesn't act
    // on removed. Bo must then get a new row with another key, while before the deletion he got
    // his old row back.
    arrivals.set(bo.arrival_key!, { ...arrivals.get(bo.arrival_key!)!, isDeleted: true });
    const row = (await mapStateToArrival({ ...GROUP, ...write(without) }, services)).memberDetails![1]!.arrival_member;
    expect([row.isDeleted, row.key === bo.arrival_key]).toEqual([false, false]);
  });

  it('takes a traveller for somebody else who was handed in and comes back with another passport', async () => {
    const { services, write, visas } = server();
    const first = write(await mapStateToArrival(GROUP, services));
    for (const [key, row] of visas) visas.set(key, { ...row, status: GRANTED });
    const [anna, bo] = first.groupMembers!.map((entry) => ({ ...entry, visaStatus: GRANTED, arrivalStatus: ACTIVE }));
    const renewed = member('bo', { passportNumber: 'X2' });
    const set = await mapStateToArrival({ ...withMembers([member('anna'), renewed]), ...first, groupMembers: [anna!, bo!] }, services);
    const [, { arrival_member, visa_member }] = set.memberDetails as [MemberMovementPair, MemberMovementPair];
    expect([arrival_member.status, visa_member!.status, visa_member!.passportNumber]).toEqual([PENDING, DRAFT, 'X2']);
    // The other passport makes Bo a new traveller with new rows. His old ones are named in
    // removed, and only the new visa is billed.
    expect([arrival_member.key === bo!.arrival_key, visa_member!.key === bo!.visa_key]).toEqual([false, false]);
    expect(set).toMatchObject({ invoiceMovement: { total_amount: COST.total_amount }, removed: [{ arrival_key: bo!.arrival_key, visaStatus: GRANTED }] });
  });

  it('writes nothing about members who have arrived, also when they are taken out or have another passport', async () => {
    const { services, write, arrivals } = server();
    const rows = write(await mapStateToArrival(GROUP, services));
    const [{ arrival_key }, bo] = rows.groupMembers as [GroupMember, GroupMember];
    arrivals.set(arrival_key!, { ...arrivals.get(arrival_key!)!, status: ARRIVED, updated_at: NOW });
    // None of these sets is written, so each case starts from the same store: nobody changed, Anna
    // taken out, Anna with another passport. Each time Bo's row alone is made, and Anna isn't
    // listed as removed.
    for (const members of [GROUP.form.members!, [bo], [member('anna', { passportNumber: 'X2' }), bo]]) {
      const { memberDetails, removed } = await mapStateToArrival({ ...withMembers(members, { hotelName: 'Lotus' }), ...rows }, services);
      const made = memberDetails!.flatMap(({ arrival_member }) => (isMadeHere(arrival_member) ? arrival_member.key : []));
      expect([made, removed]).toEqual([[bo.arrival_key], []]);
    }
    arrivals.set(bo.arrival_key!, { ...arrivals.get(bo.arrival_key!)!, status: ARRIVED });
    await expect(mapStateToArrival({ ...GROUP, ...rows }, services)).rejects.toThrow('member has already arrived');
  });

  it('writes the same records after a lost save', async () => {
    const { services } = server();
    const lost = await mapStateToArrival(GROUP, services);
    const next = await mapStateToArrival({ ...GROUP, ...lost.retry }, services);
    // Keys are counted up, so any record created afresh in the second save would show a different
    // key here.
    const keys = ({ arrivalHeader, visaHeader, invoiceMovement, memberDetails }: ArrivalMovementSet) =>
      [arrivalHeader, visaHeader, invoiceMovement, ...memberDetails!.flatMap((pair) => [pair.arrival_member, pair.visa_member])].map((row) => row!.key);
    expect(keys(next)).toEqual(keys(lost));
  });
});
