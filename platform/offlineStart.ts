/** Phones have the whole application installed. */
export function keepForOfflineStart(): void {}
