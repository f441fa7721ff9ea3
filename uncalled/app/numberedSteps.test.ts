/*
 * Checks which form fields each numbered step requires, for visitors, citizens, groups and
 * members. The table runs the step functions over consecutive indexes with one shared form; the
 * last test covers whole forms and the results of validation.
 */
import { expect, test } from 'vitest';
import { OTHER_ORDER, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';
import * as steps from './numberedSteps';

const form: FormValues = {
  modeOfTravel: 'AIR',
  typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL,
  accommodationType: TYPE_OF_ACCOMMODATION.PRIVATE_RESIDENTIAL,
};

// `first` is the index of the first list, and the others follow it. Each list holds field names
// joined by spaces, and an empty one means that the step requires nothing.
test.each<[name: string, step: (values: FormValues, index: number) => readonly string[], first: number, lists: string[]]>([
  ['a visitor', steps.modifyIndividualValidateFieldByIndex, 3, ['accommodationType hotelNumber province', 'lastCity nextCity', 'declarationAnswers']],
  [
    'a citizen',
    steps.modifyIndividualValidateCamFieldByIndex,
    0,
    ['dateOfArrival', 'typeOfAirTransport carrierCode flightNumber', 'accommodationType hotelNumber province', 'lastCity'],
  ],
  ['a group', steps.modifyGroupValidateFieldByIndex, -1, ['', '', 'dateOfArrival dateDoreduruDeparture']],
  ['a group of citizens', steps.modifyGroupValidateCamFieldByIndex, 4, ['lastCity', 'isConfirmed', '']],
  [
    'a member',
    steps.modifyValidateGroupMemberDeclarationFormField,
    0,
    ['visaOption', 'declarationAnswers', 'confirmDeclaration overLimitMoney haveGoodToDeclare', ''],
  ],
  [
    'a citizen as member',
    steps.modifyValidateGroupMemberCamDeclarationFormField,
    0,
    ['declarationAnswers', 'confirmDeclaration overLimitMoney haveGoodToDeclare', ''],
  ],
  ['a group at once', steps.validateGroupFormByIndex, 4, ['', 'isConfirmed']],
])('steps that are counted have their lists too: %s', (_name, step, first, lists) => {
  // For 'a group', `first` is -1, so its three lists belong to the indexes -1, 0 and 1, and only
  // index 1 requires fields.
  expect(lists.map((_list, place) => step(form, first + place).join(' '))).toEqual(lists);
});

test('a whole form can be checked at once', () => {
  // Choosing the 'other' purpose makes the written `travelPurpose` required beside the option.
  expect(steps.case1({ modeOfTravel: 'AIR', travelPurposeOption: { order: OTHER_ORDER } })).toEqual([
    'portOfEntry',
    'travelPurposeOption',
    'travelPurpose',
    'typeOfAirTransport',
    'carrierName',
  ]);
  expect(steps.modifyValidateField(form).slice(-5)).toEqual(['isConfirmed', 'typeOfAirTransport', 'carrierCode', 'flightNumber', 'province']);
  // Here -1 gives the fields of the whole form, unlike in `modifyGroupValidateFieldByIndex`, where
  // it gives none.
  expect(steps.validateGroupFormByIndex({}, -1)).toHaveLength(20);
  // The same index 5 passes for an individual, even with an empty form apart from the symptoms,
  // but a group must have `isConfirmed`.
  expect(steps.validateIndividualForm({ hasSymptoms: true, countriesIn14Days: [] }, 5)).toEqual({ errors: {}, isNoError: true });
  expect(steps.validateGroupForm({}, 5)).toEqual({ errors: { isConfirmed: 'Required' }, isNoError: false });
});
