/** Small values, read and written synchronously. The value of a key is always a text or always a flag. */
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
  /** Encrypts the store on phones. `true` uses a key that the device keeps, a text is itself the key. */
  secret?: boolean | string;
}
