import { canDial, canOpen, dial, openAddress } from '@/platform/links';
import { showAlert } from '@/shared/ui/alerts';

/** Opens the dialler with the number, or says that this device has none. */
export async function callNumber(number: string): Promise<void> {
  try {
    await dial(number);
  } catch {
    // Closing the dialler's question is a failure to the system, but none to the person.
    if (!(await canDial(number))) showAlert('Phone number is not available');
  }
}

export const callPhoneNumber = callNumber;

/** Opens the address in the application that the system keeps for it, or says that there is none. */
export async function onLink(address: string): Promise<void> {
  if (await canOpen(address)) await openAddress(address);
  else showAlert(`Don't know how to open this URL: ${address}`);
}
