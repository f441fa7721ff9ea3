import { announce } from './announce';

const schemeOf = (address: string) => new URL(address, window.location.href).protocol;

/** Opens web pages in a new tab. Other addresses open the dialler or the mail program, and this page stays. */
export async function openAddress(address: string): Promise<void> {
  const scheme = schemeOf(address);
  // A page or script from such an address would have the rights of this page.
  if (/^(javascript|data|blob):$/.test(scheme)) throw new Error('This address cannot be opened');
  announce('links', address);
  // Don't change the page's location: on a device without a dialler, Chromium would send no forms afterwards.
  const target = /^https?:$/.test(scheme) ? '_blank' : '_self';
  Object.assign(document.createElement('a'), { href: address, target, rel: 'noopener' }).click();
}

export const canOpen = async (address: string): Promise<boolean> => /^(https?|tel|mailto):$/.test(schemeOf(address));

export const canDial = async (_number: string): Promise<boolean> => true;

export const dial = (number: string): Promise<void> => openAddress(`tel:${number}`);

export const openApplicationSettings = async (): Promise<boolean> => false;

/** A page cannot end itself. */
export const exitApplication = (): void => announce('exit', null);
