/**
 * Rejects opening and dialling through the promise, not by a throw at the call. The checks and the
 * settings answer false, and exiting does nothing.
 */
const refuse = async (): Promise<never> => {
  throw new Error('Nothing opens addresses here');
};

export const openAddress: (address: string) => Promise<void> = refuse;
export const canOpen = async (_address: string): Promise<boolean> => false;
export const canDial = async (_number: string): Promise<boolean> => false;
export const dial: (number: string) => Promise<void> = refuse;
export const openApplicationSettings = async (): Promise<boolean> => false;
export const exitApplication = (): void => {};
