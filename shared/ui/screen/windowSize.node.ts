/** Tests have the window of a phone. */
export const windowSize = () => ({ width: 390, height: 844 });
