/** What may be logged of a failure: its code or kind. Messages can hold file names, addresses and what was typed. */
export function reasonOf(error: unknown): string {
  const { code, name, message } = (error ?? {}) as { code?: unknown; name?: string; message?: string };
  if (code !== undefined) return String(code as string);
  return message === 'timeout' ? message : (name ?? 'unknown');
}
