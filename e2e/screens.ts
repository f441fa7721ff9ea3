/** The first screens of the app, which lie below all others. */
const FIRST = ['WELCOME', 'APP_TAB'];

export const screensAboveTabs = (names: readonly string[]) => names.filter((name) => !FIRST.includes(name));
