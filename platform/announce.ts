/**
 * Browser forms tell here what a phone would have done (dialled, shared, shown a notice),
 * as an event of the window named "device:<ability>". Journeys listen to it.
 */
export const announce = (ability: string, detail: unknown): void => void window.dispatchEvent(new CustomEvent(`device:${ability}`, { detail }));
