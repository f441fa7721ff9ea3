/** What may be logged of a failure: its code or kind. Messages can hold file names, addresses and what was typed. */
export function reasonOf(error: unknown): string {
  const { code, status, name, message } = (error ?? {}) as { code?: string; status?: number; name?: string; message?: string };
  if (code || status) return String(code || status);
  return message === 'timeout' ? message : (name ?? 'unknown');
}
