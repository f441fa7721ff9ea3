import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { sayPositionRefused } from '@/shared/ui/map/ownPosition';
import { emergencyCall } from '../emergencyCall';
import type { PositionTrouble } from './useOwnPosition';

/** Tells the person that no station was found, or that the app couldn't find out. */
export function sayNothingFound(isUnknown: boolean, kindKey: number): void {
  const reason = isUnknown ? strings('checkConnectTitle') : strings('noStationInArea');
  showAlert(strings('nearestNotFound'), reason, [{ text: strings('cancel'), style: 'cancel' }, emergencyCall(kindKey)]);
}

/** Tells the person that the app doesn't know where to look for the nearest station. Returns the function that closes this message. */
export function sayPositionUnknown(trouble: PositionTrouble, kindKey: number, onCancel: () => void): () => void {
  const call = emergencyCall(kindKey);
  if (trouble === 'refused') return sayPositionRefused(strings('moveMapThere'), [call], onCancel);
  return showAlert(strings('positionUnknown'), strings('moveMapThere'), [{ text: strings('cancel'), style: 'cancel', onPress: onCancel }, call]);
}
