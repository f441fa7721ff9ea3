import type { Choice, ModeOfTravel } from '../formChoices';
import type { AttachmentFile } from './files';
import type { AirlineObj, GeoObj, HotelObj, NamedOptionObj, PortObj } from './references';
import type { DayKey, Stored, TimeValue } from './values';

/** The journey and the address in Doreduru, alike on declarations and visa applications. */
export type Trip = Stored<{
  intendedDateOfEntry: TimeValue;
  intendedDateOfEntryKey: DayKey;
  portOfEntry: PortObj;
  travelPurpose: string;
  travelPurposeOption: NamedOptionObj;
  refOtherDocumentsFiles: AttachmentFile[];
  accommodationType: Choice;
  accommodationTypeOptions: unknown;
  accommodationHotel: HotelObj;
  hotelName: string;
  hotelNumber: string;
  province: GeoObj;
  district: GeoObj;
  commune: GeoObj;
  village: GeoObj;
  homeNo: string;
  streetNo: string;
  hotelReservationDocumentFile: AttachmentFile;
  modeOfTravel: ModeOfTravel;
  typeOfAirTransport: Choice;
  carrierCode: AirlineObj;
  carrierName: string;
  flightNumber: string;
  vehicleType: Choice;
  vehicleCompanyName: string;
  vesselType: Choice;
  vesselCompanyName: string;
  flightTicketInOutFile: AttachmentFile;
  isConfirmed: boolean;
  is_accept_term_condition: boolean;
}>;
