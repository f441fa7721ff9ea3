/** Refused without an error before the first touch, and absent on iPhones and desktops. */
export const vibrate = (milliseconds: number): void => void navigator.vibrate?.(milliseconds);

export const impactLight = (): void => vibrate(10);
