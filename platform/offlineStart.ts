/** Phones have the whole app installed. */
export function keepForOfflineStart(): void {}
