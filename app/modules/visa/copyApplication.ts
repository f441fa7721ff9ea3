import { withTypedTexts } from '@/shared/domain/choiceTexts';
import type { VisaMovement } from '@/shared/domain/records/visa';

/** The visa and the journey; nothing of the traveller, of what they have confirmed, nor of how the application went. */
const COPIED: readonly string[] = [
  'email',
  'visaType',
  'visaOption',
  'intendedDateOfEntry',
  'intendedDateOfEntryKey',
  'portOfEntry',
  'travelPurpose',
  'travelPurposeOption',
  'refOtherDocumentsFiles',
  'accommodationType',
  'accommodationTypeOptions',
  'accommodationHotel',
  'hotelName',
  'hotelNumber',
  'province',
  'district',
  'commune',
  'village',
  'homeNo',
  'streetNo',
  'hotelReservationDocumentFile',
  'modeOfTravel',
  'typeOfAirTransport',
  'carrierCode',
  'carrierName',
  'flightNumber',
  'vehicleType',
  'vehicleCompanyName',
  'vesselType',
  'vesselCompanyName',
  'dateOfArrival',
  'dateArrivalKey',
  'dateDoreduruDeparture',
  'dateDepartureKey',
  'dateDeparture',
  'flightTicketInOutFile',
];

/** What a new application takes over from a row of an earlier one. */
export const mapCopyHeaderVisaForm = (row: Partial<VisaMovement>): Partial<VisaMovement> =>
  Object.fromEntries(Object.entries(withTypedTexts(row)).filter(([field]) => COPIED.includes(field)));
