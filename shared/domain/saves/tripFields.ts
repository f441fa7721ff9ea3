import { toDateKey } from '@/shared/utilities/dates';
import { keysOf, pickOrNull } from '@/shared/utilities/fields';
import { carrierText, purposeText } from '../forms/choiceTexts';
import { toAccommodationHotelObj, toCarrierCode, toGeoObj, toPortOfEntry, toTravelPurposeAndOccupation } from '../forms/optionShapes';
import { type Trip, VISA_TRIP } from '../records/trip';
import type { FormValues } from '../forms/formValues';

/** The journey and the address in Doreduru in the shapes that rows keep. The files in the form's values must be uploaded already. */
export const toTripFields = (form: FormValues, intendedDateOfEntry: Date | null): Trip & Pick<FormValues, 'isConfirmed' | 'is_accept_term_condition'> => ({
  ...pickOrNull(form, ...keysOf(VISA_TRIP)),
  // An undefined field isn't written, so the stored date stays.
  intendedDateOfEntry: intendedDateOfEntry ?? undefined,
  intendedDateOfEntryKey: toDateKey(intendedDateOfEntry),
  portOfEntry: toPortOfEntry(form.portOfEntry),
  travelPurpose: purposeText(form),
  travelPurposeOption: toTravelPurposeAndOccupation(form.travelPurposeOption),
  accommodationHotel: toAccommodationHotelObj(form.accommodationHotel),
  province: toGeoObj(form.province),
  district: toGeoObj(form.district),
  commune: toGeoObj(form.commune),
  village: toGeoObj(form.village),
  carrierCode: toCarrierCode(form.carrierCode),
  carrierName: carrierText(form),
  flightNumber: form.flightNumber ?? '',
  isConfirmed: form.isConfirmed ?? false,
  is_accept_term_condition: form.is_accept_term_condition ?? false,
});
