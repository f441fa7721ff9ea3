import { toDateKey } from '@/shared/utilities/dates';
import { keysOf } from '@/shared/utilities/fields';
import { visaChoiceId } from '../groups/mergeMembers';
import { type ArrivalMovement, DECLARED } from '../records/arrival';
import { VISA_TRIP } from '../records/trip';
import { CONTACT_ANSWERS } from '../records/traveller';
import type { VisaMovement } from '../records/visa';
import type { FormRows } from './formSave';
import type { FormValues } from '../forms/formValues';
import { storedValues } from './reopenedForms';

/** A form can be open on two devices. What was corrected on one of them stays when the other saves older answers. `mergeMembers` does this for members. */

type Fields = readonly (keyof FormValues)[];

const DAYS: readonly Fields[] = [['dateOfArrival', 'dateArrivalKey'], ['dateDoreduruDeparture'], ['intendedDateOfEntry', 'intendedDateOfEntryKey']];

/** Answers in one inner list belong together: nobody's hotel is in somebody else's town. */
const TOGETHER: readonly Fields[] = [
  ['travelPurposeOption', 'travelPurpose'],
  [
    ...(['accommodationType', 'accommodationTypeOptions', 'accommodationHotel', 'hotelName', 'hotelNumber'] as const),
    ...(['province', 'district', 'commune', 'village', 'homeNo', 'streetNo'] as const),
  ],
  [
    ...(['modeOfTravel', 'typeOfAirTransport', 'carrierCode', 'carrierName', 'flightNumber'] as const),
    ...(['vehicleType', 'vehicleCompanyName', 'vesselType', 'vesselCompanyName'] as const),
  ],
  ...CONTACT_ANSWERS,
];

const VISA: Fields = ['visaOption', 'visaType'];

const ALL: Fields = ['groupName', ...keysOf(VISA_TRIP), ...keysOf(DECLARED), 'lastCity', 'nextCity'];

const ANSWERS: readonly Fields[] = [...TOGETHER, ...ALL.filter((field) => ![...DAYS, ...TOGETHER].flat().includes(field)).map((field) => [field])];

/** The answers that a group has in common, or those of the only traveller. */
function answersOf({ arrivalDetail, arrivalHeader, groupMembers, visaDetail, visaHeader }: FormRows): FormValues {
  const row: ArrivalMovement | VisaMovement | null | undefined = groupMembers ? (arrivalHeader ?? visaHeader) : (arrivalDetail ?? visaDetail);
  // The rows of a traveller who is alone have a name for lists, which isn't an answer.
  return row ? storedValues(row, groupMembers ? [] : ['groupName']) : {};
}

function textOf(value: unknown): unknown {
  // Countries of telephone numbers have only an abbreviation.
  const { key, id, abbreviation } = (value ?? {}) as { key?: unknown; id?: unknown; abbreviation?: unknown };
  return key ?? id ?? abbreviation ?? JSON.stringify(value || null);
}

/** The answers that were changed elsewhere since the form has read or saved `former`, and that weren't typed here. */
export function answersOfOthers(former: FormRows, present: FormRows, typed: Fields): FormValues {
  const [before, now] = [answersOf(former), answersOf(present)];
  const isOther = (fields: Fields, read: (value: unknown) => unknown) => fields.some((field) => read(before[field]) !== read(now[field]));
  const changed = [...DAYS.filter(([day]) => isOther([day!], toDateKey)), ...ANSWERS.filter((fields) => isOther(fields, textOf))];
  // A refused traveller has no visa until they choose another one.
  const hasOtherVisa = !present.groupMembers && now.visaOption && visaChoiceId(before) !== visaChoiceId(now);
  const theirs = [...changed, ...(hasOtherVisa ? [VISA] : [])].filter((fields) => !fields.some((field) => typed.includes(field))).flat();
  return Object.fromEntries(theirs.map((field) => [field, now[field] ?? null]));
}
