import type { Choice, ModeOfTravel } from '../forms/formChoices';
import { date, file, jsonOf, number, type RecordOf, text } from './fields';
import type { AttachmentFile } from './files';
import type { AirlineObj, GeoObj, HotelObj, NamedOptionObj, PortObj } from './references';

/** The journey and the address in Doreduru. Declarations and visa applications have the same fields. */
export const TRIP = {
  portOfEntry: jsonOf<PortObj>(),
  travelPurpose: text,
  travelPurposeOption: jsonOf<NamedOptionObj>(),
  accommodationType: jsonOf<Choice>(),
  accommodationTypeOptions: jsonOf<unknown>(),
  accommodationHotel: jsonOf<HotelObj>(),
  hotelName: text,
  hotelNumber: text,
  province: jsonOf<GeoObj>(),
  district: jsonOf<GeoObj>(),
  commune: jsonOf<GeoObj>(),
  village: jsonOf<GeoObj>(),
  homeNo: text,
  streetNo: text,
  modeOfTravel: jsonOf<ModeOfTravel>(),
  typeOfAirTransport: jsonOf<Choice>(),
  carrierCode: jsonOf<AirlineObj>(),
  carrierName: text,
  flightNumber: text,
  vehicleType: jsonOf<Choice>(),
  vehicleCompanyName: text,
  vesselType: jsonOf<Choice>(),
  vesselCompanyName: text,
};

/**
 * The journey with the questions that only the visa application asks. Declarations on the server have these fields too, their table on the device
 * doesn't.
 */
export const VISA_TRIP = {
  ...TRIP,
  intendedDateOfEntry: date,
  intendedDateOfEntryKey: number,
  refOtherDocumentsFiles: jsonOf<AttachmentFile[]>(),
  hotelReservationDocumentFile: file,
  flightTicketInOutFile: file,
};

export type Trip = RecordOf<typeof VISA_TRIP>;
