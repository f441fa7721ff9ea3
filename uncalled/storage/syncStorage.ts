import { syncStorage } from '@/storage/syncStorage';

/** Keeps the text of a value; nothing counts as the empty text. */
export const setSyncStorage = (key: string, value: string | number | null | undefined) => syncStorage.set(key, String(value ?? ''));

export const getSyncStorageValue = (key: string): string | null => syncStorage.getText(key) || null;

/** A kept count of milliseconds, as the time that it means. */
export function getSyncStorage(key: string): Date | null {
  const time = getSyncStorageValue(key);
  return time ? new Date(Number(time)) : null;
}
