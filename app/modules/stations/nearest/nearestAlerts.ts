import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { sayPositionRefused } from '@/shared/ui/map/ownPosition';
import { emergencyCall } from '../emergencyCall';
import type { PositionTrouble } from './useOwnPosition';

/** No station was found, or it is unknown whether there is one. */
export function sayNothingFound(isUnknown: boolean, kindKey: number): void {
  const reason = isUnknown ? strings('checkConnectTitle') : strings('noStationInArea');
  showAlert(strings('nearestNotFound'), reason, [{ text: strings('cancel'), style: 'cancel' }, emergencyCall(kindKey)]);
}

/** Nobody knows yet from where the nearest station is to be found. Gives the function that takes the message back. */
export function sayPositionUnknown(trouble: PositionTrouble, kindKey: number, onCancel: () => void): () => void {
  const call = emergencyCall(kindKey);
  if (trouble === 'refused') return sayPositionRefused(strings('moveMapThere'), [call], onCancel);
  return showAlert(strings('positionUnknown'), strings('moveMapThere'), [{ text: strings('cancel'), style: 'cancel', onPress: onCancel }, call]);
}
