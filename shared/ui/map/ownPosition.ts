import { openApplicationSettings } from '@/platform/links';
import { type Position, readPosition, requestLocationPermission } from '@/platform/location';
import { logFailure } from '@/platform/logFailure';
import { strings } from '@/shared/i18n/catalogue';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { type AlertButton, showAlert } from '../popups/alerts';

const LONGEST_WAIT = 10_000;

/**
 * Finds out where the device is. Null when the position isn't known in time, or when the app may not know
 * it. A map must be usable before the answer has come. When you call this repeatedly, use `mayAsk` only for
 * the first call, because the system's question to the person covers the map.
 */
export async function findOwnPosition({ mayAsk = true } = {}): Promise<Position | null> {
  try {
    const { latitude, longitude } = await raceTimeOut(readPosition(mayAsk), LONGEST_WAIT);
    // Some devices give zeros when they don't know their position.
    return latitude && longitude ? { latitude, longitude } : null;
  } catch (error) {
    logFailure('The position could not be read', error);
    return null;
  }
}

async function openSettings() {
  try {
    // A web page can't open the browser's settings, so a message says how to change them.
    if (!(await openApplicationSettings())) showAlert(strings('positionInBrowser'));
  } catch (error) {
    logFailure('The settings could not be opened', error);
  }
}

/** Tells the person that the app may not read the position, how to allow this, and what else they can do. The returned function closes the message. */
export const sayPositionRefused = (message = '', others: readonly AlertButton[] = [], onCancel?: () => void): (() => void) =>
  showAlert(strings('allowPosition'), message, [
    { text: strings('cancel'), style: 'cancel', onPress: onCancel },
    { text: strings('openSettings'), onPress: () => void openSettings() },
    ...others,
  ]);

/**
 * Finds out where the device is after the person has asked for it, and tells them when this fails. Null
 * without a message when `isWanted` says that they have gone on.
 */
export async function askOwnPosition(isWanted: () => boolean): Promise<Position | null> {
  const isAllowed = (await requestLocationPermission()) === 'granted';
  const position = isAllowed ? await findOwnPosition() : null;
  if (!isWanted()) return null;
  if (!isAllowed) sayPositionRefused();
  else if (!position) showAlert(strings('positionUnknown'), strings('moveMapThere'));
  return position;
}
