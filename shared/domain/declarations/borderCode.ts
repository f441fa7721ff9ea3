import type { ArrivalMovement } from '../records/arrival';
import type { Nothing } from '../records/values';
import type { VisaMovement } from '../records/visa';
import { isOneOf, STATUS_OBJ_V2 } from '../statuses/statuses';
import { isReady } from '../travellers/groupTravellers';
import { isIssuedAtCounter } from '../visas/counterVisa';

/**
 * The visa that the traveller pays for and gets at the Visa on Arrival counter; null while officers check it before the journey. Where no application is
 * stored, the declaration itself says how its visa is issued.
 */
export function counterVisa(row: ArrivalMovement, application: VisaMovement | Nothing): VisaMovement | null {
  const visa: VisaMovement = application ?? row;
  return isOneOf(row.status, STATUS_OBJ_V2.IN_REVIEW) && isIssuedAtCounter(visa) ? visa : null;
}

/** Whether the traveller can go to the border with their code. Whoever gets their visa there has the code with them on the way to the counter. */
export const countsAtBorder = (row: ArrivalMovement, application: VisaMovement | Nothing): boolean => isReady(row) || counterVisa(row, application) !== null;
