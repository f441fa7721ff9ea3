import { syncStorage } from '@/storage/syncStorage';

/** Stores a value as text; null and undefined are stored as the empty text. */
export const setSyncStorage = (key: string, value: string | number | null | undefined) => syncStorage.set(key, String(value ?? ''));

export const getSyncStorageValue = (key: string): string | null => syncStorage.getText(key) || null;

/** Reads a stored number of milliseconds as a time. */
export function getSyncStorage(key: string): Date | null {
  const time = getSyncStorageValue(key);
  return time ? new Date(Number(time)) : null;
}
