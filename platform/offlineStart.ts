/** Does nothing: on phones the whole app is installed. */
export function keepForOfflineStart(): void {}
