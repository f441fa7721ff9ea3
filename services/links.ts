import { canDial, canOpen, dial, openAddress } from '@/platform/links';
import { settings } from '@/platform/settings';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';

/** Opens the dialler with the number, or tells the person that this device can't call. */
export async function callNumber(written: string): Promise<void> {
  // Older iPhones don't accept spaces in a number.
  const number = written.replace(/[\s().-]/g, '');
  try {
    await dial(number);
  } catch {
    // The system also reports a failure when the person closes the dialler's question. That needs no message.
    if (!(await canDial(number))) showAlert(strings('numberNotAvailable'));
  }
}

/** Opens the address in the app that the system has for it, or tells the person that there is none. */
export async function onLink(address: string): Promise<void> {
  if (await canOpen(address)) await openAddress(address);
  else showAlert(`Don't know how to open this URL: ${address}`);
}

/** The page with the way from the person to a place; undefined for a place without a position, whose coordinates are missing or 0. */
export const directionsTo = (latitude?: number | null, longitude?: number | null): string | undefined =>
  latitude && longitude ? `${settings.mapsSite}/maps?saddr=My+Location&daddr=${latitude},${longitude}` : undefined;
