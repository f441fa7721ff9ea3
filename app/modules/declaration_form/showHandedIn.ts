import { isAtCounter } from '@/services/session/counter';
import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import { getEdition } from '@/shared/edition';
import { type Navigation, openFromStart } from '@/shared/routes';
import type { DirectionHandle } from './DirectionModal';
import { directionsOf } from './state/direction';

/** Shows a declaration that was just handed in. At an airport its travellers first hear where to go next. */
export function showHandedIn(records: ArrivalMovementSet, navigation: Navigation, direction: DirectionHandle | null): void {
  const selectedSubmissionKey = records.arrivalHeader.key;
  if (!isAtCounter()) return openFromStart(navigation, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey, is_form: true });
  direction?.open(directionsOf(records, getEdition()), () => openFromStart(navigation, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey }));
}
