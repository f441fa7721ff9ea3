/** Does nothing here, since the browser itself moves the page. */
export const useAndroidKeyboardAdjust = (): void => {};
