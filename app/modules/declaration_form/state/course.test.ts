/*
 * Checks which pages a declaration's form shows and where its travellers are sent afterwards. The
 * pages come from filtering `ARRIVAL_STEPS` through `isOnCourse`, which weighs the edition, the
 * form's values and whether the visa is locked. The directions come from `goesToImmigration` for
 * one traveller, and from `directionsOf`, which sorts the travellers of a declaration with it. The
 * edition and the session store are shared state, so the tests set them before asking.
 */
import { expect, test } from 'vitest';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { setEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import type { Edition } from '@/shared/domain/edition';
import { type Status, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { ARRIVAL_STEPS, type ArrivalPlan, isOnCourse } from './course';
import { directionsOf, goesToImmigration } from './direction';

const { VISA_T, VISA_EXTENSION, VISA_EXEMPTION_A, VOA } = VISA_OPTIONS;
const NEW: ArrivalPlan = { isLocked: false };
const BOUGHT: ArrivalPlan = { isLocked: true };
const citizen = { isKhmerCitizen: true };
/**
 * The mainland pages between the visa and the review. Citizens and travellers with a locked visa
 * get just these, without a review, whereas the global edition keeps the review for them.
 */
const WHOLE = 'period travel accommodation places health customs';

// With no visa chosen, the two editions differ: `isPaidHere` gives true for mainland, so `payment`
// is listed, and false for global. A `visaHeaderKey` marks a visa from an earlier application,
// which isn't paid for again here.
test.each<[string, Edition, FormValues, ArrivalPlan, string]>([
  ['nothing is chosen yet', 'global', {}, NEW, 'visa trip health customs review'],
  ['a new visa is paid', 'global', { visaOption: VISA_T }, NEW, 'visa trip health customs review payment'],
  ['the visa was applied for before', 'global', { visaOption: { ...VISA_T, visaHeaderKey: 'v' } }, NEW, 'visa trip health customs review'],
  ['the traveller has a visa', 'global', { visaOption: VISA_EXTENSION }, NEW, 'visa trip health customs review'],
  ['the officers have the visa, or it is paid for', 'global', { visaOption: VISA_T }, BOUGHT, 'trip health customs review'],
  ['a citizen', 'global', citizen, NEW, 'trip health customs review'],
  ['nothing is chosen yet', 'mainland', {}, NEW, `visa ${WHOLE} review payment`],
  ['the traveller has a visa', 'mainland', { visaOption: VISA_EXTENSION }, NEW, `visa ${WHOLE} review`],
  ['the officers have the visa, or it is paid for', 'mainland', { visaOption: VISA_T }, BOUGHT, WHOLE],
  ['a citizen', 'mainland', citizen, NEW, WHOLE],
])('the pages when %s, %s', (_situation, edition, values, plan, expected) => {
  setEdition(edition);
  // Filtering keeps the order of `ARRIVAL_STEPS`, so the joined string checks the sequence as well
  // as the selection.
  expect(ARRIVAL_STEPS[edition].filter((step) => isOnCourse(step, values, plan, edition)).join(' ')).toBe(expected);
});

test('at a mainland counter citizens are not asked when they arrive', () => {
  setEdition('mainland');
  useAuthStore.setState({ config: { is_counter: true } });
  // A citizen chooses no visa, so the question reaches the last line of `isOnCourse`, where the
  // counter removes `period`. With empty values a visa is still to be chosen, and the step is kept
  // before the counter is looked at.
  expect(isOnCourse('period', citizen, NEW, 'mainland')).toBe(false);
  expect(isOnCourse('period', {}, NEW, 'mainland')).toBe(true);
  // The store outlives the test, so the counter has to be taken out again for the tests that
  // follow.
  useAuthStore.setState({ config: null });
});

const { GRANTED, REVIEW } = VISA_STATUS_OBJ;

// The columns are the form's values, the status of the visa, and the answers for global and
// mainland. A granted status isn't enough by itself: the exemption and the exception country are
// granted too, yet mainland sends both to the counter.
test.each<[FormValues, Status | null, boolean, boolean]>([
  [{ isKhmerCitizen: true, visaOption: VOA }, null, true, true],
  [{ visaOption: VISA_EXTENSION }, GRANTED, true, true],
  [{ visaOption: VISA_EXEMPTION_A }, GRANTED, true, false],
  [{ visaOption: { ...VISA_T, is_exception_country: true } }, GRANTED, true, false],
  [{ visaOption: VISA_T }, null, false, false],
  [{ visaOption: VISA_T }, GRANTED, true, true],
  [{ visaOption: VISA_T }, REVIEW, false, false],
  [{}, null, false, false],
])('from the counter %j, whose visa is %j, goes straight to immigration: %s, mainland %s', (values, status, global, mainland) => {
  const visa = status && { key: 'visa', visaOption: values.visaOption, status };
  expect(goesToImmigration(values, visa, 'global')).toBe(global);
  expect(goesToImmigration(values, visa, 'mainland')).toBe(mainland);
});

test('each traveller of a group hears their own way, and somebody who travels alone hears theirs', () => {
  const [anna, bo] = [
    { key: 'anna', visaOption: VISA_EXTENSION },
    { key: 'bo', visaOption: VISA_T },
  ];
  const records = { arrivalHeader: { key: 'header' }, visaHeader: null, invoiceMovement: null, visaLinks: [], removed: [], values: {}, next: {}, retry: {} };
  const memberDetails = [anna, bo].map((arrival_member) => ({ arrival_member, visa_member: null }));
  expect(directionsOf({ ...records, memberDetails }, 'global')).toEqual({ immigration: [anna], counter: [bo] });
  // Without `memberDetails`, the single `arrivalDetail` is treated as a group of one.
  expect(directionsOf({ ...records, arrivalDetail: bo, visaDetail: null }, 'global')).toEqual({ immigration: [], counter: [bo] });
});
