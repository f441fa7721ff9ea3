import { announce } from './announce';

const schemeOf = (address: string) => new URL(address, window.location.href).protocol;

/** Pages open in a new tab; the dialler and the mail program leave this page as it is. */
export async function openAddress(address: string): Promise<void> {
  const scheme = schemeOf(address);
  // Such an address brings a page or a script that would act as a part of this one.
  if (/^(javascript|data|blob):$/.test(scheme)) throw new Error('This address cannot be opened');
  announce('links', address);
  // Not by the page's own location: where nobody dials, Chromium's forms would then refuse to be sent.
  const target = /^https?:$/.test(scheme) ? '_blank' : '_self';
  Object.assign(document.createElement('a'), { href: address, target, rel: 'noopener' }).click();
}

export const canOpen = async (address: string): Promise<boolean> => /^(https?|tel|mailto):$/.test(schemeOf(address));

export const canDial = async (_number: string): Promise<boolean> => true;

export const dial = (number: string): Promise<void> => openAddress(`tel:${number}`);

export const openApplicationSettings = async (): Promise<boolean> => false;

/** A page cannot end itself. */
export const exitApplication = (): void => announce('exit', null);
