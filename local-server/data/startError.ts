/** The message says in one line why the server can't start, and what to do. */
export class StartError extends Error {}

export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));
