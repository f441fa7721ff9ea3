import type { Json } from './tree';

/** The shared clock is open to everyone, and a person's presence to that person alone. */
export function mayRead(path: string[], account: string | undefined): boolean {
  const [place, name] = path;
  return (place === 'current_time' && path.length === 1) || (place === 'status' && name !== undefined && name === account);
}

export function mayWrite(path: string[], value: Json, account: string | undefined): boolean {
  if (path[0] === 'current_time') return path.length === 1 && JSON.stringify(value) === '{".sv":"timestamp"}';
  return mayRead(path, account);
}
