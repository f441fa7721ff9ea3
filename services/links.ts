import { canDial, canOpen, dial, openAddress } from '@/platform/links';
import { settings } from '@/platform/settings';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';

/** Opens the dialler with the number, or says that this device has none. */
export async function callNumber(written: string): Promise<void> {
  // Older iPhones take no spaces.
  const number = written.replace(/[\s().-]/g, '');
  try {
    await dial(number);
  } catch {
    // Closing the dialler's question is a failure to the system, but none to the person.
    if (!(await canDial(number))) showAlert(strings('numberNotAvailable'));
  }
}

/** Opens the address in the app that the system keeps for it, or says that there is none. */
export async function onLink(address: string): Promise<void> {
  if (await canOpen(address)) await openAddress(address);
  else showAlert(`Don't know how to open this URL: ${address}`);
}

/** The page that leads from where the person is to a place. There is none for a place without a position: its numbers are missing, or 0. */
export const directionsTo = (latitude?: number | null, longitude?: number | null): string | undefined =>
  latitude && longitude ? `${settings.mapsSite}/maps?saddr=My+Location&daddr=${latitude},${longitude}` : undefined;
