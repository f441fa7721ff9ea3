import type { GoodDeclaration } from '@/shared/domain/records/arrival';

/** The events that pickers send to their listeners when something was chosen, before they close. */
export interface Answers {
  'event.selectedItem': { field?: string; item: object };
  'event.selectedDeclaration': { item: GoodDeclaration };
}

type Listener = (answer: never) => void;

const listeners = new Map<keyof Answers, Set<Listener>>();

export function tellAnswer<Name extends keyof Answers>(name: Name, answer: Answers[Name]): void {
  // A listener may open the next picker and listen again. That listener must not get this answer.
  const present = [...(listeners.get(name) ?? [])];
  for (const listener of present) listener(answer as never);
}

export function onAnswer<Name extends keyof Answers>(name: Name, listener: (answer: Answers[Name]) => void): () => void {
  const all = listeners.get(name) ?? new Set();
  listeners.set(name, all.add(listener));
  return () => void all.delete(listener);
}
