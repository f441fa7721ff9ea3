/*
 * Reads the visas and declarations on the device, drops those that no longer serve a journey, and
 * compares what is left with the traveller's present details. Visas are judged together with the
 * declaration they are linked to, so both tables are read before any filter runs.
 */
import { useAuthStore } from '@/services/session/store';
import { today } from '@/services/today';
import { hasEnded } from '@/shared/domain/declarations/arrivalDays';
import { availabilityOf, isStillGood } from '@/shared/domain/declarations/servingVisas';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { isForOtherPassport, isSamePerson } from '@/shared/domain/travellers/travellerReference';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { CamArrivalMovementDAO, VisaOnlineMovementDAO } from './DBLocal';

/**
 * The visas and declarations for a coming journey, granted or under review, that name another passport or another name than the traveller has now.
 * None, once the traveller has another one that names them as they are now.
 */
export async function outdatedRecords(traveller: TravellerDetail) {
  // The declarations are read without a condition on status or deletion, because `serves` looks up
  // a visa's declaration among all of them; `isAhead` narrows them only for the result.
  const [visas, declarations] = await Promise.all([
    VisaOnlineMovementDAO.get({
      where: [
        ['isHeader', '=', false],
        ['isDeleted', '!=', true],
        ['status_key', 'in', statusKeysOf('inReview', 'granted')],
      ],
    }),
    CamArrivalMovementDAO.get({ where: [['isHeader', '=', false]] }),
  ]);
  const { config } = useAuthStore.getState();
  const isAhead = (row: ArrivalMovement) =>
    !row.isDeleted && isOneOf(row.status, STATUS_OBJ_V2.ACTIVE, STATUS_OBJ_V2.IN_REVIEW) && !hasEnded(row, today(), config);
  const serves = (visa: VisaMovement) => {
    // Stays undefined when the visa has no declaration or its declaration isn't on the device.
    const declaration = declarations.find(({ key }) => key === visa.arrival_movement_key);
    return isStillGood(availabilityOf({ visa, declaration }, { day: null, today: today(), config }));
  };
  // Expects rows that are already filtered, so a replacement that is itself of no more use doesn't
  // hide an older record.
  const unlessReplaced = <Row extends TravellerDetail>(ahead: readonly Row[]): Row[] => {
    const theirs = ahead.filter((row) => isSamePerson(row, traveller));
    // All or nothing: with rows for X1 and X2 and a traveller who now has X2, `every` fails and
    // the row for X1 is left out too.
    return theirs.every((row) => isForOtherPassport(row, traveller)) ? theirs : [];
  };
  // Each list is judged by itself: a new visa doesn't hide an outdated declaration.
  return {
    visas: unlessReplaced(visas.filter(serves)),
    declarations: unlessReplaced(declarations.filter(isAhead)),
  };
}
