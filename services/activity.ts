const listeners = new Set<() => void>();

/** Call it whenever the person touches or types something. */
export const noteActivity = () => listeners.forEach((listener) => listener());

export function followActivity(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
