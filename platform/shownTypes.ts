/**
 * Files come from strangers too, and what a browser opens of ours acts in the app's
 * name. So only what can't act is shown; anything else is downloaded. A type with a plus
 * sign is XML, which can carry scripts ("image/svg+xml").
 */
const SHOWN = /^(application\/pdf|text\/plain|(image|audio|video)\/[\w.-]+)(; ?charset=[\w-]+)?$/i;

export const isShownType = (type: string): boolean => SHOWN.test(type);
