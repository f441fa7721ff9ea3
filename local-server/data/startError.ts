/** Why the server can't start, in a line that also says what to do. */
export class StartError extends Error {}

export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));
