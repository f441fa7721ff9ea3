import { withTypedTexts } from '@/shared/domain/forms/choiceTexts';
import { VISA_TRIP } from '@/shared/domain/records/trip';
import type { VisaMovement } from '@/shared/domain/records/visa';

const DAYS = ['dateOfArrival', 'dateArrivalKey', 'dateDoreduruDeparture', 'dateDepartureKey', 'dateDeparture'];

/** A copy contains the visa and the journey. It leaves out the traveller's own data, their confirmations, and the progress of the application. */
const COPIED = ['email', 'visaType', 'visaOption', ...DAYS, ...Object.keys(VISA_TRIP)];

/** The fields that a new application copies from a row of an earlier one. */
export const mapCopyHeaderVisaForm = (row: Partial<VisaMovement>): Partial<VisaMovement> =>
  Object.fromEntries(Object.entries(withTypedTexts(row)).filter(([field]) => COPIED.includes(field)));
