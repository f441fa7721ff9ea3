import { useAuthStore } from '@/services/session/store';
import { today, todayKey } from '@/services/today';
import { hasEnded, isSpent } from '@/shared/domain/declarations/arrivalDays';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { isForOtherPassport, isSamePerson } from '@/shared/domain/travellers/travellerReference';
import { isApplication } from '@/shared/domain/visas/visaOptionSets';
import { endsBefore, statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { CamArrivalMovementDAO, VisaOnlineMovementDAO } from './DBLocal';

const OF_TRAVELLERS = [
  ['isHeader', '=', false],
  ['isDeleted', '!=', true],
] as const;

/**
 * The visas and declarations for a coming journey, granted or under review, that name another passport or another name than the traveller has now.
 * None, once the traveller has another one that names them as they are now.
 */
export async function outdatedRecords(traveller: TravellerDetail) {
  const [visas, declarations] = await Promise.all([
    VisaOnlineMovementDAO.get({ where: [...OF_TRAVELLERS, ['status_key', 'in', statusKeysOf('inReview', 'granted')]] }),
    CamArrivalMovementDAO.get({ where: [...OF_TRAVELLERS, ['status_key', 'in', [STATUS_OBJ_V2.ACTIVE.key, STATUS_OBJ_V2.IN_REVIEW.key]]] }),
  ]);
  const { config } = useAuthStore.getState();
  const unlessReplaced = <Row extends TravellerDetail>(ahead: readonly Row[]): Row[] => {
    const theirs = ahead.filter((row) => isSamePerson(row, traveller));
    return theirs.every((row) => isForOtherPassport(row, traveller)) ? theirs : [];
  };
  return {
    visas: unlessReplaced(visas.filter((row) => isApplication(row) && !endsBefore(row, todayKey()) && !isSpent(row, today(), config))),
    declarations: unlessReplaced(declarations.filter((row) => !hasEnded(row, today(), config))),
  };
}
