/** Tests see a phone. */
export const windowSize = () => ({ width: 390, height: 844 });
