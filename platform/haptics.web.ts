/** Does nothing before the person has touched the page, nor on iPhones and computers. */
export const vibrate = (milliseconds: number): void => void navigator.vibrate?.(milliseconds);

export const impactLight = (): void => vibrate(10);
