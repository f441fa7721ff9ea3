/** A value of the realtime database: plain JSON without empty objects. Null stands for a missing value. */
export type Json = null | boolean | number | string | { [name: string]: Json };

export const segments = (path: string): string[] => path.split('/').filter(Boolean);

const childrenOf = (node: Json): Record<string, Json> => (typeof node === 'object' && node !== null ? node : {});
const childOf = (node: Json, name: string): Json => (Object.hasOwn(childrenOf(node), name) ? childrenOf(node)[name]! : null);

export const valueAt = (node: Json, path: string[]): Json => path.reduce(childOf, node);

/** The tree with one value changed. Null removes the value, and every branch that is empty without the value. */
export function withValue(node: Json, [name, ...rest]: string[], value: Json): Json {
  if (name === undefined) return value;
  const { [name]: _former, ...others } = childrenOf(node);
  const child = withValue(childOf(node, name), rest, value);
  const children = child === null ? others : { ...others, [name]: child };
  return Object.keys(children).length > 0 ? children : null;
}

const isServerTime = (value: Json): boolean => childOf(value, '.sv') === 'timestamp';

/** Prepares a client's value for the tree: fills in the server's time where the client asks for it, and removes empty branches. */
export function settle(value: Json, now: number): Json {
  if (isServerTime(value)) return now;
  if (typeof value !== 'object' || value === null) return value;
  const children = Object.entries(value).map(([name, child]) => [name, settle(child, now)] as const);
  const kept = children.filter(([, child]) => child !== null);
  return kept.length > 0 ? Object.fromEntries(kept) : null;
}
