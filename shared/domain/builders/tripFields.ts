/*
 * Turns the journey and address values of a form into one `Trip` whose choices have the shape that
 * rows keep. Many optional values that the form lacks become null, so the row says plainly that
 * they are unset. The date comes in as an argument because the day key is derived from it, and
 * both must describe the same day. `startBuild` spreads the result into the fields that the header
 * and traveller rows of a visa application have in common.
 */
import { toDateKey } from '@/shared/utilities/dates';
import { carrierText, purposeText } from '../choiceTexts';
import type { Trip } from '../records/trip';
import { toAccommodationHotelObj, toCarrierCode, toGeoObj, toPortOfEntry, toTravelPurposeAndOccupation } from '../optionShapes';
import type { UploadedFiles } from './formUploads';

/**
 * These three come from the upload result and not from `form`, so that a row refers to the files
 * as uploaded.
 */
type TripFiles = Pick<UploadedFiles, 'refOtherDocumentsFiles' | 'hotelReservationDocumentFile' | 'flightTicketInOutFile'>;

/** The journey and the address in Doreduru, from a form's values to the shapes that rows keep. */
export const toTripFields = (form: Trip, files: TripFiles, intendedDateOfEntry: Date | null): Trip => ({
  // Left out, the stored date stays.
  intendedDateOfEntry: intendedDateOfEntry ?? undefined,
  intendedDateOfEntryKey: toDateKey(intendedDateOfEntry),
  portOfEntry: toPortOfEntry(form.portOfEntry),
  travelPurpose: purposeText(form),
  travelPurposeOption: toTravelPurposeAndOccupation(form.travelPurposeOption),
  refOtherDocumentsFiles: files.refOtherDocumentsFiles,
  accommodationType: form.accommodationType ?? null,
  accommodationTypeOptions: form.accommodationTypeOptions ?? null,
  accommodationHotel: toAccommodationHotelObj(form.accommodationHotel),
  hotelName: form.hotelName ?? null,
  hotelNumber: form.hotelNumber ?? null,
  province: toGeoObj(form.province),
  district: toGeoObj(form.district),
  commune: toGeoObj(form.commune),
  village: toGeoObj(form.village),
  homeNo: form.homeNo ?? null,
  streetNo: form.streetNo ?? null,
  hotelReservationDocumentFile: files.hotelReservationDocumentFile,
  modeOfTravel: form.modeOfTravel ?? null,
  typeOfAirTransport: form.typeOfAirTransport ?? null,
  carrierCode: toCarrierCode(form.carrierCode),
  carrierName: carrierText(form),
  flightNumber: form.flightNumber ?? '',
  vehicleType: form.vehicleType ?? null,
  vehicleCompanyName: form.vehicleCompanyName ?? null,
  vesselType: form.vesselType ?? null,
  vesselCompanyName: form.vesselCompanyName ?? null,
  flightTicketInOutFile: files.flightTicketInOutFile,
  isConfirmed: form.isConfirmed ?? false,
  is_accept_term_condition: form.is_accept_term_condition ?? false,
});
