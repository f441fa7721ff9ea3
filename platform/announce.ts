/**
 * Modules for browsers call this function when a phone would do something that a page can't, such as
 * dial a number. It sends the window an event with the name "device:<ability>", for the browser tests.
 */
export const announce = (ability: string, detail: unknown): void => void window.dispatchEvent(new CustomEvent(`device:${ability}`, { detail }));
