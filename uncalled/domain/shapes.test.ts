/*
 * Checks which record each opening value of a form comes from, what stands in when there are no
 * records, and which fields of a country remain.
 */
import { expect, it } from 'vitest';
import { TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT } from '@/shared/domain/forms/formChoices';
import { initialStateIndividualForm, pickCountryObj, pickCountryWBObj } from './shapes';

it('opens a declaration with the traveller of its row and the trip of its header', () => {
  // Both records have a `groupName` and a `hotelNumber`, so the result shows the source: the name
  // is the row's, the hotel number the header's, whose empty text becomes null.
  const header = { key: 'h', isKhmerCitizen: false, hotelNumber: '', groupName: 'Header', modeOfTravel: 'SEA' as const };
  const row = { key: 'r', groupName: 'Row', hotelNumber: '7', declarationAnswers: [{ key: 'a', yes: 0 }] };
  expect(initialStateIndividualForm(header, row)).toMatchObject({
    key: 'r',
    groupName: 'Row',
    isKhmerCitizen: false,
    hotelNumber: null,
    modeOfTravel: 'SEA',
    declarationAnswers: [{ key: 'a', yes: null }],
  });
  expect(initialStateIndividualForm(null, null)).toMatchObject({
    modeOfTravel: 'AIR',
    typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL,
    accommodationType: TYPE_OF_ACCOMMODATION.HOTEL,
    isConfirmed: false,
    declarationAnswers: [],
  });
});

it("keeps of a country what it has, with the server's id", () => {
  // `id` and `geo_id` differ to show that only the second function prefers `geo_id`.
  const row = { key: 'KH', id: 'row', geo_id: 116, kh_nationality: 'x' };
  expect([pickCountryObj(row), pickCountryWBObj(row)?.id]).toEqual([{ key: 'KH', id: 'row' }, 116]);
});
