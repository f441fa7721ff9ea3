/** Does nothing on phones: only browsers have a button that leads forward to pages that were left. */
export const forgetPages = (): void => {};
