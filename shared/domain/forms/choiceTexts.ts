import { OTHER_ORDER, TYPE_OF_TRANSPORT } from './formChoices';
import type { Movement } from '../records/movement';
import type { NamedOptionObj } from '../records/references';
import type { TravellerDetail } from '../records/traveller';
import type { Trip } from '../records/trip';
import { isOneOf } from '../statuses/statuses';

/**
 * Records also keep a choice in words: the name of the chosen entry, or the traveller's own words where the entry asks for them. These words always
 * follow the choice, even if the form still holds words of an earlier choice.
 */

const inWords = (choice: NamedOptionObj | null | undefined, typed: string | null | undefined): string | null =>
  (choice && choice.order !== OTHER_ORDER ? choice.name_en || choice.name_kh : typed?.trim()) || null;

export const purposeText = ({ travelPurposeOption, travelPurpose }: Trip) => inWords(travelPurposeOption, travelPurpose);

export const occupationText = ({ occupationOption, occupation }: TravellerDetail) => inWords(occupationOption, occupation);

const isCommercial = ({ typeOfAirTransport }: Trip) => isOneOf(typeOfAirTransport, TYPE_OF_TRANSPORT.COMMERCIAL);

/** The airline's name follows from the flight number. Whoever flies privately names the carrier. */
export function carrierText(trip: Trip): string | null {
  const isPrivate = isOneOf(trip.typeOfAirTransport, TYPE_OF_TRANSPORT.PRIVATE);
  return (isCommercial(trip) ? null : trip.carrierName) ?? (isPrivate ? null : trip.carrierCode?.name) ?? null;
}

/** The name of a trip that the traveller hasn't named. */
export const tripName = (day: string): string => `TRIP-${day}`;

/** The carrier that the traveller has typed. */
export const typedCarrier = (trip: Trip) => (isCommercial(trip) ? null : trip.carrierName);

/** A stored record for a form, without the texts that the app itself has filled in: the form would take those for the traveller's own words. */
export const withTypedTexts = <Record extends Trip & Pick<Movement, 'groupName'>>(record: Record): Record => ({
  ...record,
  carrierName: typedCarrier(record),
  groupName: record.groupName?.startsWith(tripName('')) ? null : record.groupName,
});
