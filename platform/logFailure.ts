const listeners = new Set<(line: string) => void>();

/** What may be logged of a failure: its code or kind. Messages can hold file names, addresses and what was typed. */
export function reasonOf(error: unknown): string {
  const { code, status, name, message } = (error ?? {}) as { code?: string; status?: number; name?: string; message?: string };
  if (code || status) return String(code || status);
  return message === 'timeout' ? message : (name ?? 'unknown');
}

/** One line for a failure, without personal data. Everything that only logs a failure does it here. */
export function logFailure(what: string, error: unknown): void {
  const line = `${what}: ${reasonOf(error)}`;
  console.warn(line);
  for (const listener of listeners) listener(line);
}

export const onFailureLogged = (listener: (line: string) => void): void => void listeners.add(listener);
