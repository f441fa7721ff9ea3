/** What the realtime database holds: plain JSON, in which nothing is null or an empty object. */
export type Json = null | boolean | number | string | { [name: string]: Json };

export const segments = (path: string): string[] => path.split('/').filter(Boolean);

const childrenOf = (node: Json): Record<string, Json> => (typeof node === 'object' && node !== null ? node : {});
const childOf = (node: Json, name: string): Json => (Object.hasOwn(childrenOf(node), name) ? childrenOf(node)[name]! : null);

export const valueAt = (node: Json, path: string[]): Json => path.reduce(childOf, node);

/** The tree with one value set; null removes it, and with it every branch that it leaves empty. */
export function withValue(node: Json, [name, ...rest]: string[], value: Json): Json {
  if (name === undefined) return value;
  const { [name]: _former, ...others } = childrenOf(node);
  const child = withValue(childOf(node, name), rest, value);
  const children = child === null ? others : { ...others, [name]: child };
  return Object.keys(children).length > 0 ? children : null;
}

const isServerTime = (value: Json): boolean => childOf(value, '.sv') === 'timestamp';

/** A sent value as it is kept: the server's time in its places, without empty branches. */
export function settle(value: Json, now: number): Json {
  if (isServerTime(value)) return now;
  if (typeof value !== 'object' || value === null) return value;
  const children = Object.entries(value).map(([name, child]) => [name, settle(child, now)] as const);
  const kept = children.filter(([, child]) => child !== null);
  return kept.length > 0 ? Object.fromEntries(kept) : null;
}
