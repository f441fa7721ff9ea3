/*
 * Checks both directions of the texts kept beside a choice: which words a record gets from a
 * filled form, and which stored words may return to a form.
 */
import { expect, test } from 'vitest';
import { carrierText, occupationText, purposeText, withTypedTexts } from './choiceTexts';
import { OTHER_ORDER, TYPE_OF_TRANSPORT } from './formChoices';

const choice = (name_en: string) => ({ key: name_en, name_en, order: 1 });
/**
 * The order marks this entry as the one that asks for typed words; its key plays no part.
 */
const other = { key: 'other', name_en: 'Other', order: OTHER_ORDER };
const airline = { id: 1, name: 'Thai Airways', iata: 'TG' };

test('the words of a record follow the choice, whatever was chosen or typed before', () => {
  expect(purposeText({ travelPurposeOption: choice('Business'), travelPurpose: 'Pilgrimage' })).toBe('Business');
  expect(purposeText({ travelPurposeOption: other, travelPurpose: ' Pilgrimage ' })).toBe('Pilgrimage');
  expect(occupationText({ occupationOption: choice('Engineer'), occupation: 'Accountant' })).toBe('Engineer');
  expect(carrierText({ typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL, carrierCode: airline, carrierName: 'Bangkok Airways' })).toBe('Thai Airways');
  // The airline is still set from an earlier choice, but a private flight ignores it.
  expect(carrierText({ typeOfAirTransport: TYPE_OF_TRANSPORT.PRIVATE, carrierCode: airline, carrierName: 'Own wings' })).toBe('Own wings');
});

test('what nobody typed does not come back into a form', () => {
  const stored = { typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL, carrierName: 'Thai Airways', groupName: 'TRIP-23/12/2026' };
  // Commercial transport drops the carrier, and the prefix `TRIP-` gives away a group name that
  // the app made up.
  expect(withTypedTexts(stored)).toMatchObject({ carrierName: null, groupName: null });
  const typed = { typeOfAirTransport: TYPE_OF_TRANSPORT.PRIVATE, carrierName: 'Own wings', groupName: 'The Duponts' };
  expect(withTypedTexts(typed)).toEqual(typed);
});
