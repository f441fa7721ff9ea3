import { toDateKey } from '@/shared/utilities/dates';
import type { ArrivalMovement } from '../records/arrival';
import type { VisaMovement } from '../records/visa';
import type { FormRows } from '../saves/formSave';
import type { FormValues } from './formValues';
import { storedValues } from './reopenedForms';

/** A form can be open on two devices. What one of them has corrected in the journey stays when the other saves older answers. */

type Fields = readonly (keyof FormValues)[];

const DAYS: readonly Fields[] = [['dateOfArrival', 'dateArrivalKey'], ['dateDoreduruDeparture'], ['intendedDateOfEntry', 'intendedDateOfEntryKey']];

/** Answers in one inner list belong together: nobody's hotel is in somebody else's town. */
const ANSWERS: readonly Fields[] = [
  ['portOfEntry'],
  ['travelPurposeOption', 'travelPurpose'],
  [
    ...(['accommodationType', 'accommodationTypeOptions', 'accommodationHotel', 'hotelName', 'hotelNumber'] as const),
    ...(['province', 'district', 'commune', 'village', 'homeNo', 'streetNo'] as const),
  ],
  [
    ...(['modeOfTravel', 'typeOfAirTransport', 'carrierCode', 'carrierName', 'flightNumber'] as const),
    ...(['vehicleType', 'vehicleCompanyName', 'vesselType', 'vesselCompanyName'] as const),
  ],
];

const journeyOf = ({ arrivalDetail, arrivalHeader, visaDetail, visaHeader }: FormRows): FormValues => {
  const row: ArrivalMovement | VisaMovement | null | undefined = arrivalDetail ?? arrivalHeader ?? visaDetail ?? visaHeader;
  return row ? storedValues(row) : {};
};

function textOf(value: unknown): unknown {
  const { key, id } = (value ?? {}) as { key?: unknown; id?: unknown };
  return key ?? id ?? JSON.stringify(value || null);
}

/** The answers that were changed elsewhere since the form has read or saved `former`, and that weren't typed here. */
export function journeyOfOthers(former: FormRows, present: FormRows, typed: Fields): FormValues {
  const [before, now] = [journeyOf(former), journeyOf(present)];
  const isOther = (fields: Fields, read: (value: unknown) => unknown) => fields.some((field) => read(before[field]) !== read(now[field]));
  const changed = [...DAYS.filter(([day]) => isOther([day!], toDateKey)), ...ANSWERS.filter((fields) => isOther(fields, textOf))];
  const theirs = changed.filter((fields) => !fields.some((field) => typed.includes(field))).flat();
  return Object.fromEntries(theirs.map((field) => [field, now[field] ?? null]));
}
