/*
 * Runs the saver of the arrival form against a local test server and checks both what a save
 * returns and what the server then holds. A test signs in as a guest, opens a form through a new
 * saver, saves its values and often opens it again, as an app would after a restart of the form.
 * The second argument of save tells whether the traveller confirms. The tests share one server and
 * one session store, so record keys carry the edition's name, and counts go by the guest who
 * created the records.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import type { PlainRecord } from '@/local-server/documents/types';
import { signInAsGuest } from '@/services/testing/signInAsGuest';
import { testServer } from '@/local-server/testing/testServer';
import { E_FORM_TYPE, GENDER_DATA_OBJ, TYPE_OF_ACCOMMODATION, VEHICLE_TYPE, YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { needsCheckout } from '@/shared/domain/bills/invoices';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { PAYMENT_STATUS, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { isRefused } from '@/shared/domain/visas/visaProgress';
import type { AppConfig } from '@/services/session/types';
import type { ApplyArrivalParams } from '@/shared/routeParameters/declarations';
import { dateToSeverTimeStamp, toDateKey } from '@/shared/utilities/dates';
import { writeRecords } from '@/storage/testing/writeRecords';
import { TOURIST_VISA } from '@/shared/domain/testing/touristVisa';

const server = testServer('demo');

/**
 * The modules are imported when this runs, not at the top, because static imports would be
 * evaluated before beforeAll has set the server's address. The result is one flat object, in which
 * a later module would win if two exported the same name.
 */
const load = async () => ({
  ...(await import('./arrivalSaver')),
  ...(await import('@/services/session/store')),
  ...(await import('@/services/today')),
  ...(await import('../../saved_forms/begun')),
  ...(await import('../../visa_form/state/visaSaver')),
});
let app: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  // The origin has no slash at its end, unlike the address it is taken from. It has to be set
  // before load runs.
  process.env.EXPO_PUBLIC_SERVER_URL = new URL(server.address('/')).origin;
  app = await load();
});

/**
 * Asks the server itself and not the saver, so an expectation on these rows proves that a save has
 * arrived. A declaration for one traveller has two rows: the header and the traveller.
 */
const rowsOf = (headerKey: string) => server.findRecords('cam_arrival_movement', 'headerKey', headerKey);
const countOf = async (collection: string, created_by: string) => (await server.findRecords(collection, 'created_by', created_by)).length;

/**
 * A new saver for each call stands for a form that is opened anew. What a second one knows of the
 * first must come from stored records or from the begun forms that the app remembers. A failing
 * load rejects here.
 */
const open = async (params: ApplyArrivalParams) => {
  const saver = app.createArrivalSaver(params);
  return { ...saver, values: await saver.load() };
};

const FRANCE = { key: 'FRA', alpha_3_code: 'FRA', alpha_2_code: 'FR', en_short_name: 'France' };
const { YES, NO } = YES_NO_DECLARATION_DATA_OBJ;
/**
 * One day from now, as 86,400,000 milliseconds are 24 hours. Counting from the present keeps the
 * arrival in the future whenever the tests run.
 */
const arrival = new Date(Date.now() + 86_400_000);

/**
 * The answers that the header and the traveller's row have in common. All forms of the arrival
 * date come from one value, so they can't disagree; the departure is six days after it, a week
 * from now.
 */
const TRIP: Partial<ArrivalMovement> = {
  type: E_FORM_TYPE.INDIVIDUAL,
  isDeleted: false,
  isKhmerCitizen: false,
  visaOption: { ...VISA_OPTIONS.VISA_EXTENSION },
  dateOfArrival: arrival,
  dateArrivalKey: toDateKey(arrival),
  dateArrivalTimeStampKey: dateToSeverTimeStamp(arrival),
  dateDoreduruDeparture: new Date(arrival.getTime() + 6 * 86_400_000),
  modeOfTravel: 'LAND',
  vehicleType: VEHICLE_TYPE.BUS,
  vehicleCompanyName: 'Giant Ibis',
  accommodationType: TYPE_OF_ACCOMMODATION.PRIVATE_RESIDENTIAL,
  hotelNumber: '777',
  province: { key: '12', name: 'ភ្នំពេញ', en_name: 'Phnom Penh' },
  isConfirmed: true,
};

/**
 * What belongs to the person and not to the journey. It completes a stored traveller's row, and
 * other tests pass it as a profile under the guest's own key.
 */
const TRAVELLER: Partial<ArrivalMovement> = {
  profile_key: 'anna',
  surname: 'Berg',
  givenName: 'Anna',
  gender: GENDER_DATA_OBJ.female,
  dob_key: 19900305,
  nationality: FRANCE,
  passportNumber: 'X1',
  phoneNumber: '612',
  phoneCountryCode: { name: 'France', abbreviation: 'FR', callingCode: '33' },
  socialOption: { key: 'LINE', text: 'Line', image: 'LINE' },
  haveGoodToDeclare: YES,
  goodDeclarations: [
    { description: 'Wine', quantity: 3, weight: 4, unit: { key: 'kg', text: 'Kilogram', code: 'kg' }, price: 30, currency: { key: 'usd', name: 'US dollar' } },
  ],
  overLimitMoney: NO,
  confirmDeclaration: true,
};

/** Puts a declaration on the server as the app stores it. */
async function store(key: string, created_by: string, status = STATUS_OBJ_V2.ACTIVE as { key: number; text: string }) {
  // The header's own key is also the headerKey of both rows, which is how rowsOf finds the two
  // together.
  const row = { ...TRIP, created_by, created_at: new Date(2026, 0, 5), status, headerKey: key };
  // The header names the traveller as leader of the group but has none of the personal answers.
  // The traveller's row gets the header's key with "-1" behind it.
  await writeRecords(new URL(server.address('/')).origin, 'cam_arrival_movement', [
    { ...row, key, isHeader: true, groupLeader: { key: 'anna', surname: 'Berg', givenName: 'Anna' } },
    { ...row, ...TRAVELLER, key: `${key}-1`, isHeader: false },
  ]);
}

// The two editions store through different requests, so each behaviour is tested in both.
describe.each(['global', 'mainland'] as const)('%s edition', (edition) => {
  it.each([
    ['handed in', STATUS_OBJ_V2.ACTIVE],
    ['a draft', STATUS_OBJ_V2.PENDING],
  ])('a declaration that is %s is saved again as it was', async (_, status) => {
    // Edition and status together make four separate keys, so no run meets the rows of another.
    const key = `${edition}-${status.key}`;
    await store(key, await signInAsGuest(edition), status);
    const before = await rowsOf(key);
    const form = await open({ formKey: key });
    expect((await form.save(form.values, false))?.arrivalHeader.key).toBe(key);
    const after = await rowsOf(key);
    expect(after).toHaveLength(2);
    for (const row of before) {
      // The time of the update may change with a save and is left out. The remaining stored fields
      // must come back with equal values, while fields that the save adds are allowed.
      const { updated_at: _time, ...stored } = row;
      expect(after.find((other: PlainRecord) => other.key === row.key)).toMatchObject(stored);
    }
  });

  it('a draft has the visa that its application has by now, and none when that is gone', async () => {
    await store(`${edition}-visit`, await signInAsGuest(edition));
    // A copy starts a declaration of its own, which the save below turns into a draft with a visa
    // application. The stored original has served its purpose by then.
    const form = await open({ formKey: `${edition}-visit`, is_copy: true, selectedProfileKey: 'anna' });
    const { arrivalHeader, visaDetail } = (await form.save({ ...form.values, visaOption: VISA_OPTIONS.VISA_T, visaType: { key: 'T', code: 'T' } }, false))!;
    // Changes the traveller's visa row behind the form's back, as if it had been edited elsewhere.
    // The key comes last in the object, so a change can't turn the write into a new record.
    const write = (change: object) =>
      writeRecords(new URL(server.address('/')).origin, 'cam_visa_online_movement', [
        { ...visaDetail, updated_at: new Date(), created_at: new Date(), ...change, key: visaDetail!.key },
      ]);
    // Opens the draft anew for each check, since values that were loaded earlier would not show
    // what was written afterwards.
    const valuesNow = async () => (await open({ formKey: arrivalHeader.key })).values;
    const cash = { payment_option: { key: PAYMENT_OPTIONS.CASH.key } };
    await write({ visaOption: VISA_OPTIONS.VISA_E, visaType: { key: 'E', code: 'E' }, ...cash });
    expect(await valuesNow()).toMatchObject({ visaType: { code: 'E' }, ...cash });
    await write({ isDeleted: true });
    // Accepts null as well as undefined: what counts is that the deleted application leaves no
    // visa type in the form.
    expect((await valuesNow()).visaType).toBeFalsy();
  });

  it('a form that ended in the middle goes on with its declaration', async () => {
    await store(`${edition}-pattern`, await signInAsGuest(edition));
    // The same parameters are used three times below. They ask for a copy each time, yet the
    // second opening has to find the draft that the first one began.
    const params = { formKey: `${edition}-pattern`, is_copy: true, selectedProfileKey: 'anna' };
    const first = await open(params);
    const draft = await first.save({ ...first.values, visaOption: VISA_OPTIONS.VISA_EXTENSION, hotelNumber: '888' }, false);
    // The copy got a key of its own, so the original is not overwritten.
    expect(draft!.arrivalHeader.key).not.toBe(params.formKey);

    // From the list, the same form opens, with the answers that were typed and not saved.
    expect((await open({ formKey: draft!.arrivalHeader.key })).draftKey).toBe(first.draftKey);
    const second = await open(params);
    // The hotel number tells the two sources apart: the original has 777 and the draft 888.
    expect(second.values).toMatchObject({ hotelNumber: '888', visaOption: { key: 'VISA_EXTENSION' } });
    const confirmed = await second.save(second.values, true);
    // Confirming keeps the draft's key, and the two rows counted next show that the save replaced
    // them instead of adding two more.
    expect(confirmed!.arrivalHeader.key).toBe(draft!.arrivalHeader.key);
    expect(await rowsOf(draft!.arrivalHeader.key)).toHaveLength(2);

    // A declaration that was handed in is no longer a draft.
    expect((await open(params)).values.visaOption).toBeUndefined();
  });

  it.each([
    ['late', { delayMs: 1500 }],
    ['never', { status: 503 }],
  ])('makes no second declaration when the first save arrives %s and the traveller begins again', async (_, fault) => {
    const created_by = await signInAsGuest(edition);
    const params = { profile: { ...TRAVELLER, key: created_by }, selectedProfileKey: created_by };
    const answers = { visaOption: VISA_OPTIONS.VISA_T, visaType: { key: 'T', code: 'T' } };
    // The editions write through different requests, hence the two patterns. The fault strikes
    // once, so the second save gets through while the first is late or refused.
    await server.ask('POST', '/local/faults', { body: [{ match: edition === 'global' ? 'documents:commit' : 'batch-set', times: 1, ...fault }] });
    const first = await open(params);
    // Not awaited, because the traveller begins again before the answer is there. Awaiting it
    // would let the delayed save finish first and miss the case.
    void first.save({ ...first.values, ...answers }, false);
    // The begun rows are on record before the server has confirmed anything. Their header key is
    // what the second form must use again.
    await vi.waitFor(() => expect(app.begunRows(first.draftKey!)).toBeDefined());
    const headerKey = app.begunRows(first.draftKey!)!.arrivalHeader!.key;

    const second = await open(params);
    await second.save({ ...second.values, ...answers, hotelName: 'Riverside' }, false);
    expect(await rowsOf(headerKey)).toMatchObject([{ hotelName: 'Riverside' }, { hotelName: 'Riverside' }]);
    // Two rows are one header and one traveller. A second declaration would make four, and the
    // same holds for the visa's rows below.
    expect(await countOf('cam_arrival_movement', created_by)).toBe(2);
    expect(await countOf('cam_visa_online_movement', created_by)).toBe(2);
  });

  it('takes the journey over from a visa application once, when it is chosen', async () => {
    const created_by = await signInAsGuest(edition);
    const visa = {
      headerKey: `${edition}-visa`,
      created_by,
      isDeleted: false,
      status: VISA_STATUS_OBJ.GRANTED,
      visaOption: VISA_OPTIONS.VISA_T,
      hotelName: 'Raffles',
      modeOfTravel: 'SEA',
    };
    await writeRecords(new URL(server.address('/')).origin, 'cam_visa_online_movement', [
      { ...visa, key: `${edition}-visa`, isHeader: true },
      { ...visa, key: `${edition}-visa-1`, isHeader: false },
    ]);
    // The option carries the keys of an application that exists, which makes this a choice of that
    // visa and not a request for a new one.
    const visaOption = { ...VISA_OPTIONS.VISA_T, visaHeaderKey: `${edition}-visa`, visaDetailKey: `${edition}-visa-1`, status: VISA_STATUS_OBJ.GRANTED };
    const form = await open({ profile: { key: 'anna', surname: 'Berg', nationality: FRANCE } });
    const values = { ...form.values, visaOption };
    // The form has neither answer yet, so finding them in the result shows that they came from the
    // application.
    const journey = { hotelName: 'Raffles', modeOfTravel: 'SEA' };
    // The journey is stored at once, so another phone finds it, too.
    expect(await form.save(values, false)).toMatchObject({ values: journey, arrivalDetail: journey });

    // The visa is still chosen but was taken over before. The result therefore brings no hotel for
    // the form to adopt, and the traveller's own answer stays. It reaches the declaration, while
    // the application keeps the hotel it had.
    const changed = (await form.save({ ...values, hotelName: 'Riverside' }, false))!;
    expect(changed.values).not.toHaveProperty('hotelName');
    expect(changed).toMatchObject({ arrivalDetail: { hotelName: 'Riverside' }, visaDetail: { hotelName: 'Raffles' } });
  });

  it('a correction leaves the visa alone that was changed, paid for and granted in a form of its own', async () => {
    const created_by = await signInAsGuest(edition);
    const answers = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, payment_option: PAYMENT_OPTIONS.CARD };
    const first = await open({ profile: { ...TRAVELLER, key: created_by }, selectedProfileKey: created_by });
    const { arrivalHeader, visaHeader } = (await first.save({ ...first.values, ...answers }, true))!;

    // From here the visa is edited in its own form, starting from the header key that the
    // declaration's save returned.
    const application = app.createVisaSaver({ visaHeaderKey: visaHeader!.key }, false);
    const values = await application.load(() => {});
    const business = { visaOption: VISA_OPTIONS.VISA_E, visaType: { ...TOURIST_VISA, key: 'E', code: 'E' } };
    const changed = (await application.save({ ...values, ...business, hotelName: 'Raffles' }, true))!;
    // Confirming the visa's form also updates the declaration: its header and its traveller both
    // show the new type.
    expect(await rowsOf(arrivalHeader.key)).toMatchObject([{ visaType: { code: 'E' } }, { visaType: { code: 'E' } }]);
    // Payment is imitated by writing the bill back as paid. The times are filled in anew for the
    // stored record.
    const bill = { ...changed.invoiceMovement!, created_at: new Date(), updated_at: new Date(), isPaid: PAYMENT_STATUS.Paid };
    await writeRecords(new URL(server.address('/')).origin, 'invoice', [bill]);
    // The application moves to review some time after the bill is written, so the test polls.
    // Granting it has to wait for that step.
    await expect.poll(async () => (await server.findRecords('cam_visa_online_movement', 'key', visaHeader!.key))[0]?.status).toEqual(VISA_STATUS_OBJ.REVIEW);
    await server.ask('POST', '/local/operator', { body: { application: visaHeader!.key, status: VISA_STATUS_OBJ.GRANTED.key } });

    const later = await open({ formKey: arrivalHeader.key, selectedProfileKey: created_by });
    // The granted visa is locked for the declaration's form. The save that follows changes the
    // hotel of the declaration and makes no new bill.
    expect(later.plan.isLocked).toBe(true);
    const corrected = (await later.save({ ...later.values, hotelName: 'Riverside' }, true))!;
    expect(corrected).toMatchObject({
      invoiceMovement: null,
      arrivalDetail: { hotelName: 'Riverside', visaType: { code: 'E' }, visa_header_key: visaHeader!.key },
    });
    const visas = await server.findRecords('cam_visa_online_movement', 'created_by', created_by);
    // The numbers only serve to build two equal expectations. An array must match in length too,
    // so a third visa row would fail here, as would a hotel carried over from the correction.
    expect(visas).toMatchObject([0, 1].map(() => ({ hotelName: 'Raffles', status: VISA_STATUS_OBJ.GRANTED, visaType: { code: 'E' } })));
  });

  it('a complete declaration is handed in with its visa, also when that is done in cash and in a form of its own', async () => {
    const created_by = await signInAsGuest(edition);
    // The profile brings no journey, so the dates and the confirmation are added to make the
    // declaration complete.
    const { dateOfArrival, dateDoreduruDeparture } = TRIP;
    const visa = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, payment_option: PAYMENT_OPTIONS.CARD };
    const answers = { ...visa, dateOfArrival, dateDoreduruDeparture, isConfirmed: true } as FormValues;
    const first = await open({ profile: { ...TRAVELLER, key: created_by }, selectedProfileKey: created_by });
    const { arrivalHeader, visaHeader } = (await first.save({ ...first.values, ...answers }, true))!;
    // Confirmed, yet still pending: the visa is to be paid by card, and that has not happened.
    expect(arrivalHeader.status).toEqual(STATUS_OBJ_V2.PENDING);

    const application = app.createVisaSaver({ visaHeaderKey: visaHeader!.key }, false);
    const values = await application.load(() => {});
    await application.save({ ...values, payment_option: PAYMENT_OPTIONS.CASH }, true);
    // Changing to cash in the visa's own form is enough to hand in the declaration. Both of its
    // rows are polled, because they may follow after the save has returned.
    await expect.poll(async () => (await rowsOf(arrivalHeader.key)).map(({ status }) => status)).toEqual([STATUS_OBJ_V2.IN_REVIEW, STATUS_OBJ_V2.IN_REVIEW]);
  });

  it('whoever was refused chooses another visa in the same declaration, and pays for that one', async () => {
    const created_by = await signInAsGuest(edition);
    const answers = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, payment_option: PAYMENT_OPTIONS.CARD };
    const first = await open({ profile: { ...TRAVELLER, key: created_by }, selectedProfileKey: created_by });
    const { arrivalHeader, invoiceMovement } = (await first.save({ ...first.values, ...answers }, true))!;
    // Sets the records of all three collections to refused and paid, so that neither an open bill
    // nor an old status can explain what the next form does.
    for (const collection of ['cam_arrival_movement', 'cam_visa_online_movement', 'invoice']) {
      const rows = await server.findRecords(collection, 'created_by', created_by);
      const refused = rows.map((row) => ({
        ...row,
        key: String(row.key),
        status: VISA_STATUS_OBJ.REJECTED,
        isPaid: PAYMENT_STATUS.Paid,
        updated_at: new Date(),
      }));
      await writeRecords(new URL(server.address('/')).origin, collection, refused);
    }

    const again = await open({ formKey: arrivalHeader.key, selectedProfileKey: created_by });
    expect(again.plan).toEqual({ isLocked: false });
    // Undefined and null both count as no choice; the refused visa must not be offered as the
    // answer.
    expect(again.values.visaOption ?? null).toBeNull();
    const confirmed = (await again.save({ ...again.values, ...answers }, true))!;
    expect(needsCheckout(confirmed.invoiceMovement)).toBe(true);
    // The old bill was paid for the refused visa. The new choice needs a bill with another key,
    // and that one is still to be paid.
    expect(confirmed.invoiceMovement!.key).not.toBe(invoiceMovement!.key);
    expect(confirmed).toMatchObject({
      arrivalHeader: { key: arrivalHeader.key, status: STATUS_OBJ_V2.PENDING },
      visaDetail: { status: VISA_STATUS_OBJ.DRAFT },
    });
    const visas = await server.findRecords('cam_visa_online_movement', 'created_by', created_by);
    // Four rows are two applications with a header and a traveller each. The two refused rows
    // remain beside the new ones.
    expect([visas.length, visas.filter(isRefused).length]).toEqual([4, 2]);
  });

  it('hands in a visa that costs nothing by now', async () => {
    const created_by = await signInAsGuest(edition);
    const answers = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, payment_option: PAYMENT_OPTIONS.CARD };
    const first = await open({ profile: { ...TRAVELLER, key: created_by }, selectedProfileKey: created_by });
    const { arrivalHeader } = (await first.save({ ...first.values, ...answers }, true))!;
    expect(arrivalHeader.status).toEqual(STATUS_OBJ_V2.PENDING);

    const later = await open({ formKey: arrivalHeader.key, selectedProfileKey: created_by });
    // Without a fee there is nothing to wait for: the same card payment that left the declaration
    // pending above now sends it and its visa to review.
    const confirmed = (await later.save({ ...later.values, visaType: { ...TOURIST_VISA, fee_usd: null } }, true))!;
    expect(confirmed).toMatchObject({ arrivalHeader: { status: STATUS_OBJ_V2.IN_REVIEW }, visaDetail: { status: VISA_STATUS_OBJ.REVIEW } });
    expect(needsCheckout(confirmed.invoiceMovement)).toBe(false);
  });

  it('finds the declarations of the same traveller that the officers look at', async () => {
    await store(`${edition}-other`, await signInAsGuest(edition), STATUS_OBJ_V2.IN_REVIEW);
    // The search starts from a new form with the same personal data. It checks for the stored key
    // among the results and not for an exact list, as other declarations may match too.
    const form = await open({ profile: { ...TRAVELLER, key: 'anna' } });
    expect((await form.findOthers(form.values))!.map(({ headerKey }) => headerKey)).toContain(`${edition}-other`);
  });

  it('opens nothing that is gone', async () => {
    await signInAsGuest(edition);
    await expect(open({ formKey: 'gone' })).rejects.toThrow('not there');
  });
});

it('hands in with what the officers have already when the confirmation was cut off between the mainland’s records', async () => {
  const created_by = await signInAsGuest('mainland');
  const params = { profile: { ...TRAVELLER, key: created_by }, selectedProfileKey: created_by };
  const answers = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA };
  const first = await open(params);
  await first.save({ ...first.values, ...answers }, false);
  // No number of times is given, so this fault lasts until it is deleted. It hits the
  // declaration's records, and both confirmations before that return null.
  await server.ask('POST', '/local/faults', { body: [{ match: 'batch-set-arrival-movement', status: 400 }] });
  expect(await first.save({ ...first.values, ...answers, payment_option: PAYMENT_OPTIONS.CASH }, true)).toBeNull();
  expect(await first.save({ ...first.values, ...answers, payment_option: PAYMENT_OPTIONS.ALIPAY }, true)).toBeNull();
  await server.ask('DELETE', '/local/faults');

  const again = await open(params);
  // The last choice is an online payment, yet no checkout is expected. The visa stored by the
  // interrupted cash confirmation counts, and the single invoice at the end shows that the later
  // attempts added none.
  const handedIn = await again.save({ ...again.values, ...answers, payment_option: PAYMENT_OPTIONS.ALIPAY }, true);
  expect(needsCheckout(handedIn!.invoiceMovement)).toBe(false);
  expect(handedIn).toMatchObject({ arrivalDetail: { status: STATUS_OBJ_V2.IN_REVIEW }, visaDetail: { status: VISA_STATUS_OBJ.REVIEW } });
  expect(await countOf('invoice', created_by)).toBe(1);
});

it('at an airport only what is begun there arrives today and is paid in cash; at a counter everything', async () => {
  const created_by = await signInAsGuest('global');
  await store('airport', created_by, STATUS_OBJ_V2.PENDING);
  // Reads the two answers that the place can preset. The payment is undefined when nothing has
  // been chosen.
  const presets = async (params: ApplyArrivalParams) => {
    const { dateOfArrival, payment_option } = (await open(params)).values;
    return [toDateKey(dateOfArrival), payment_option?.key];
  };
  const today = [app.todayKey(), 'CASH'];
  // This flag alone stands for the airport; the config set further down makes it a counter. The
  // store merges what it is given, so the flag is still set then.
  app.useAuthStore.setState({ isCounter: true });
  // The draft was begun elsewhere and keeps tomorrow's arrival without a payment. Its copy counts
  // as begun at the airport and gets today and cash.
  expect(await presets({ formKey: 'airport' })).toEqual([toDateKey(arrival), undefined]);
  expect(await presets({ formKey: 'airport', is_copy: true })).toEqual(today);
  app.useAuthStore.setState({ config: { is_counter: true } });
  expect(await presets({ formKey: 'airport' })).toEqual(today);
});

it.each(['global', 'mainland'] as const)('a counter declares people for the port where it stands, in the %s edition', async (edition) => {
  const key = `${edition}-port`;
  await store(key, await signInAsGuest(edition), STATUS_OBJ_V2.PENDING);
  const [header, traveller] = await rowsOf(key);
  // Both rows get a port that differs from the one in the config, so the result shows which of the
  // two won.
  const portOfEntry = { key: 'REP', name_en: 'Siem Reap' };
  await writeRecords(new URL(server.address('/')).origin, 'cam_arrival_movement', [
    { ...header, portOfEntry },
    { ...traveller, portOfEntry },
  ] as ArrivalMovement[]);
  const portAt = async (config: AppConfig) => {
    app.useAuthStore.setState({ config });
    return (await open({ formKey: key })).values.portOfEntry?.key;
  };
  // Away from a counter the configured port has no effect on the draft. At a counter it replaces
  // the draft's port.
  expect(await portAt({ port_of_entry_key: 'PNH' })).toBe('REP');
  expect(await portAt({ is_counter: true, port_of_entry_key: 'PNH' })).toBe('PNH');
  // The form then asks for the port.
  expect(await portAt({ is_counter: true, port_of_entry_key: 'gone' })).toBe('REP');
  // The store outlives this test, so the counter's config is cleared for the next one.
  app.useAuthStore.setState({ config: null });
});

it('buys the visa of a draft for the passport that the traveller has by then, unless it is paid', async () => {
  const created_by = await signInAsGuest('global');
  const params = { profile: { ...TRAVELLER, key: created_by }, selectedProfileKey: created_by };
  const answers = { visaOption: VISA_OPTIONS.VISA_T, visaType: TOURIST_VISA, payment_option: PAYMENT_OPTIONS.CARD };
  const begun = await open(params);
  const { arrivalHeader, visaDetail } = (await begun.save({ ...begun.values, ...answers }, true))!;
  const visaKey = visaDetail!.key!;

  // The same declaration, opened with a profile whose surname and passport have changed since the
  // first save.
  const renewed = { ...params, formKey: arrivalHeader.key, profile: { ...params.profile, surname: 'Berg-Li', passportNumber: 'X2' } };
  const later = await open(renewed);
  expect([later.plan.isLocked, later.values.passportNumber]).toEqual([false, 'X2']);
  // The key stays the same: the unpaid application is brought up to date with the new passport,
  // not replaced by another.
  expect((await later.save(later.values, true))?.visaDetail).toMatchObject({ key: visaKey, surname: 'Berg-Li', passportNumber: 'X2' });

  // The passport is set by hand because visaDetail is from the first save and still says X1. The
  // review status makes the application one that is past payment.
  await writeRecords(new URL(server.address('/')).origin, 'cam_visa_online_movement', [
    { ...visaDetail, key: visaKey, passportNumber: 'X2', status: VISA_STATUS_OBJ.REVIEW },
  ]);
  const paid = await open({ ...renewed, profile: { ...params.profile, passportNumber: 'X3' } });
  // The profile now says X3, but the form shows X2: once the visa is locked, its passport wins
  // over the profile's.
  expect([paid.plan.isLocked, paid.values.passportNumber]).toEqual([true, 'X2']);
});
