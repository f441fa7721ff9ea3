/**
 * Takes the calls for taps and vibration and does nothing.
 */
export const impactLight = (): void => {};
export const vibrate = (_milliseconds: number): void => {};
