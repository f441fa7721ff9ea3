import { openApplicationSettings } from '@/platform/links';
import { type Position, readPosition, requestLocationPermission } from '@/platform/location';
import { logFailure } from '@/platform/logFailure';
import { strings } from '@/shared/i18n/catalogue';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { type AlertButton, showAlert } from '../popups/alerts';

const LONGEST_WAIT = 10_000;

/**
 * Where the device is; null when that isn't known in time, or isn't to be known. Nobody should wait for it to use a map.
 * Of many looks only the first may ask the person: the system's question covers the map.
 */
export async function findOwnPosition({ mayAsk = true } = {}): Promise<Position | null> {
  try {
    const { latitude, longitude } = await raceTimeOut(readPosition(mayAsk), LONGEST_WAIT);
    // Some devices without a position answer with zeros.
    return latitude && longitude ? { latitude, longitude } : null;
  } catch (error) {
    logFailure('The position could not be read', error);
    return null;
  }
}

async function openSettings() {
  try {
    // A page has no settings that it could open.
    if (!(await openApplicationSettings())) showAlert(strings('positionInBrowser'));
  } catch (error) {
    logFailure('The settings could not be opened', error);
  }
}

/** The device may not tell where it is: says how to allow it, and what else helps. Gives the function that takes the message back. */
export const sayPositionRefused = (message = '', others: readonly AlertButton[] = [], onCancel?: () => void): (() => void) =>
  showAlert(strings('allowPosition'), message, [
    { text: strings('cancel'), style: 'cancel', onPress: onCancel },
    { text: strings('openSettings'), onPress: () => void openSettings() },
    ...others,
  ]);

/** Where the device is, for somebody who has asked for it. Whoever does something else meanwhile gets no answer, and no word about it. */
export async function askOwnPosition(isWanted: () => boolean): Promise<Position | null> {
  const isAllowed = (await requestLocationPermission()) === 'granted';
  const position = isAllowed ? await findOwnPosition() : null;
  if (!isWanted()) return null;
  if (!isAllowed) sayPositionRefused();
  else if (!position) showAlert(strings('positionUnknown'), strings('moveMapThere'));
  return position;
}
