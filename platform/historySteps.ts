/** Only a browser can lead forward to pages that were left. */
export const forgetPages = (): void => {};
