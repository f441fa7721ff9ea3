/*
 * Runs the three status functions on the same form values, so that each row shows how declaration,
 * visa and payment come out together. The table covers a first confirmed save, where nothing is
 * stored and the form alone decides. The later tests pass stored statuses in and show which of
 * them win over the form and which give way.
 */
import { describe, expect, it } from 'vitest';
import { getArrivalStatus, getTransactionStatus, getVisaStatus, type StatusForm } from './statusRules';
import { type Status, STATUS_OBJ_V2, TRANSACTION_STATUS, VISA_STATUS_OBJ } from '../statuses/statuses';

const { ACTIVE, PENDING, IN_REVIEW, ARRIVED, REJECTED, SUBMITTED } = STATUS_OBJ_V2;
const { DRAFT, REVIEW, GRANTED } = VISA_STATUS_OBJ;
const { REVIEW: CHARGED, APPROVED, CHECKING } = TRANSACTION_STATUS;

const option = (key: string, more?: object) => ({ visaOption: { key, ...more } });
const linked = (status: Status) => option('VISA_T', { visaHeaderKey: 'h', status });
const cash = { payment_option: { key: 'CASH' } };

describe('a first confirmed save', () => {
  const cases: [string, StatusForm | undefined, Status, Status, Status | null][] = [
    ['citizen', { isKhmerCitizen: true }, ACTIVE, GRANTED, APPROVED],
    ['exception country', option('VISA_T', { is_exception_country: true }), ACTIVE, GRANTED, APPROVED],
    ...['E_VISA', 'VISA_EXEMPTION', 'VISA_EXEMPTION_A', 'VISA_EXEMPTION_B', 'VISA_EXTENSION'].map(
      (key) => [key, option(key), ACTIVE, GRANTED, APPROVED] as [string, StatusForm, Status, Status, Status],
    ),
    ['own application under review', linked(REVIEW), REVIEW, DRAFT, CHARGED],
    ['own application that is a draft', linked(DRAFT), ACTIVE, DRAFT, APPROVED],
    ['new visa, cash', { ...option('VISA_T'), ...cash }, IN_REVIEW, REVIEW, CHARGED],
    ['visa type without payment', { ...option('VISA_K'), visaType: { code: 'K' } }, IN_REVIEW, REVIEW, CHARGED],
    ['new visa that costs nothing at present', { ...option('VISA_T'), visaType: { code: 'T', fee_usd: null } }, IN_REVIEW, REVIEW, CHARGED],
    ['visa on arrival', option('VOA'), IN_REVIEW, REVIEW, CHARGED],
    ['new visa, online', { ...option('VISA_T', { visaHeaderKey: '' }), visaType: { code: 'T' } }, PENDING, DRAFT, null],
    ['no form', undefined, PENDING, DRAFT, null],
  ];
  it.each(cases)('%s', (_, form, arrival, visa, transaction) => {
    // A row may give the visa table's REVIEW for a declaration, because toEqual compares contents
    // and both entries are key 3 with the text "In Review"; toBe would fail.
    expect(getArrivalStatus(null, null, form, true)).toEqual(arrival);
    expect(getVisaStatus(null, form, true)).toEqual(visa);
    expect(getTransactionStatus(null, form, true)).toEqual(transaction);
  });
});

it('starts as a draft and keeps what is stored', () => {
  expect([getArrivalStatus(null, null, cash), getVisaStatus(null, cash), getTransactionStatus(null, cash)]).toEqual([DRAFT, DRAFT, null]);
  expect(getArrivalStatus({ status: SUBMITTED }, null, cash)).toBe(SUBMITTED);
  // CHECKING is not among the payment statuses that return early. It stays because a new visa paid
  // online falls through to the stored value.
  expect(getTransactionStatus({ transaction_status: CHECKING }, option('VISA_T'), true)).toBe(CHECKING);
});

it("never changes the officers' decision, and moves a stored draft on", () => {
  // With nothing stored this form gives ACTIVE, GRANTED and APPROVED, so a rejection that stays
  // shows that the stored status is looked at first.
  const citizen = { isKhmerCitizen: true };
  for (const status of [ARRIVED, REJECTED]) expect(getArrivalStatus({ status }, null, citizen, true)).toBe(status);
  expect(getVisaStatus({ status: VISA_STATUS_OBJ.REJECTED }, citizen, true)).toBe(VISA_STATUS_OBJ.REJECTED);
  expect(getTransactionStatus({ transaction_status: TRANSACTION_STATUS.REJECTED }, citizen, true)).toBe(TRANSACTION_STATUS.REJECTED);
  expect(getArrivalStatus({ status: PENDING }, null, cash, true)).toEqual(IN_REVIEW);
});

it('counts a granted visa for the declaration only', () => {
  const granted = { status: GRANTED };
  const online = { ...option('VISA_T'), visaType: { code: 'T' } };
  // The granted visa lets the declaration skip the payment branch, so it is ACTIVE and not
  // PENDING. The payment rule doesn't look at the visa's status and returns the stored
  // transaction, here null.
  expect([getArrivalStatus(null, granted, online, true), getTransactionStatus(granted, online, true)]).toEqual([ACTIVE, null]);
});
