import { withTypedTexts } from '@/shared/domain/forms/choiceTexts';
import { VISA_TRIP } from '@/shared/domain/records/trip';
import type { VisaMovement } from '@/shared/domain/records/visa';

const DAYS = ['dateOfArrival', 'dateArrivalKey', 'dateDoreduruDeparture', 'dateDepartureKey', 'dateDeparture'];

/** The visa and the journey; nothing of the traveller, of what they have confirmed, nor of how the application went. */
const COPIED = ['email', 'visaType', 'visaOption', ...DAYS, ...Object.keys(VISA_TRIP)];

/** What a new application takes over from a row of an earlier one. */
export const mapCopyHeaderVisaForm = (row: Partial<VisaMovement>): Partial<VisaMovement> =>
  Object.fromEntries(Object.entries(withTypedTexts(row)).filter(([field]) => COPIED.includes(field)));
