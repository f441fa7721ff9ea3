/** Does nothing: on a phone the app can't be open twice. */
export function followOtherTabs(): void {}
