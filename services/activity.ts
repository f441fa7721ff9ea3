const listeners = new Set<() => void>();

/** Says that somebody is busy with the app. */
export const noteActivity = () => listeners.forEach((listener) => listener());

export function followActivity(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
