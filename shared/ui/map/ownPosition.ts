import { openApplicationSettings } from '@/platform/links';
import { type Position, readPosition, requestLocationPermission } from '@/platform/location';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { showAlert } from '../alerts';

const LONGEST_WAIT = 10_000;

/** Where the device is; null when that isn't known in time, or isn't to be known. Nobody should wait for it to use a map. */
export async function findOwnPosition(): Promise<Position | null> {
  try {
    const { latitude, longitude } = await raceTimeOut(readPosition(), LONGEST_WAIT);
    // Devices without a position have been seen to say so.
    return latitude && longitude ? { latitude, longitude } : null;
  } catch (error) {
    console.warn('The position could not be read:', error instanceof Error ? error.message : error);
    return null;
  }
}

async function openSettings() {
  if (!(await openApplicationSettings().catch(() => false))) console.warn('cannot open settings');
}

/** The same for somebody who has asked for it: says what to do where the device may not tell. */
export async function askOwnPosition(): Promise<Position | null> {
  if ((await requestLocationPermission()) === 'granted') return findOwnPosition();
  showAlert('តម្រូវឱ្យមានទីតាំង', '', [
    { text: 'បោះបង់', style: 'cancel' },
    { text: 'បើក Setting', onPress: () => void openSettings() },
  ]);
  return null;
}
