/*
 * Checks which flags `toFormContext` derives from the given facts and which changes
 * `isSameTraveller` overlooks.
 */
import { expect, test } from 'vitest';
import { type FormFacts, isSameTraveller, toFormContext } from './FormProvider';

const citizen = { isKhmerCitizen: true };

// Each pair holds the given facts and the fields expected in the result; `toMatchObject` ignores
// the others. The citizen's case passes `disable_visa: false` and still expects true, since
// citizenship outweighs it.
test.each<[FormFacts, object]>([
  [{}, { isForeignerForm: true, disable_visa: false, isGroup: false }],
  [
    { profile: citizen, disable_visa: false },
    { isForeignerForm: false, disable_visa: true },
  ],
  [
    { disable_visa: true, isGroup: false, profile: { members: [] } },
    { isForeignerForm: true, disable_visa: true, isGroup: false },
  ],
  [{ profile: { members: [{ profile_key: 'anna' }] } }, { isGroup: true }],
])('what a form says of itself (%j) means %j', (facts, context) => {
  expect(toFormContext(facts)).toMatchObject(context);
});

test('sections follow the traveller, not the trip', () => {
  expect(isSameTraveller({ passportNumber: '1' }, { passportNumber: '1', dateOfArrival: new Date(), email: 'a@b.c' })).toBe(true);
  expect(isSameTraveller({ passportNumber: '1' }, { passportNumber: '2' })).toBe(false);
});
