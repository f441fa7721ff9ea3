/** An app on a phone is there once. */
export function followOtherTabs(): void {}
