/**
 * Files may come from strangers, and a script in a file that the browser opens would have the app's
 * rights. So only types that can't contain scripts are shown; all other files are downloaded. A type
 * with a plus sign is XML, which can contain scripts ("image/svg+xml").
 */
const SHOWN = /^(application\/pdf|text\/plain|(image|audio|video)\/[\w.-]+)(; ?charset=[\w-]+)?$/i;

export const isShownType = (type: string): boolean => SHOWN.test(type);
