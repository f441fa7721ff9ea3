const listeners = new Set<(line: string) => void>();

/** The part of a failure that may be logged: its code or its kind. Its message could contain file names, addresses or what somebody typed. */
export function reasonOf(error: unknown): string {
  const { code, status, name, message } = (error ?? {}) as { code?: string; status?: number; name?: string; message?: string };
  if (code || status) return String(code || status);
  return message === 'timeout' ? message : (name ?? 'unknown');
}

/** Logs a failure in one line without personal data. Log failures only with this function. */
export function logFailure(what: string, error: unknown): void {
  const line = `${what}: ${reasonOf(error)}`;
  console.warn(line);
  for (const listener of listeners) listener(line);
}

export const onFailureLogged = (listener: (line: string) => void): void => void listeners.add(listener);
