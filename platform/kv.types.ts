/** Small values, read and written at once. A key holds either a text or a flag, always the same kind. */
export interface KeyValueStore {
  getText(key: string): string | undefined;
  getFlag(key: string): boolean | undefined;
  set(key: string, value: string | boolean): void;
  remove(key: string): void;
  clear(): void;
  keys(): string[];
  /** Calls back with each key that was set or removed. */
  subscribe(listener: (key: string) => void): () => void;
}

export interface StoreOptions {
  /** Encrypted on phones, with a key that the device keeps for it, or with the given one. */
  secret?: boolean | string;
}
