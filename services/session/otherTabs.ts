/** An application on a phone is there once. */
export function followOtherTabs(): void {}
