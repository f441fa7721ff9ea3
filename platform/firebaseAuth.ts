import type { FirebaseApp } from 'firebase/app';
import * as sdk from 'firebase/auth';
import { openStore } from './kv';

interface AsyncTexts {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

// Only the SDK's build for phones has this function, and the SDK's public types don't contain it.
const { getReactNativePersistence } = sdk as typeof sdk & { getReactNativePersistence: (texts: AsyncTexts) => sdk.Persistence };

/** Keeps the session encrypted, because it contains tokens. */
export function createAuth(app: FirebaseApp): sdk.Auth {
  const store = openStore('cloud-session', { secret: true });
  return sdk.initializeAuth(app, {
    persistence: getReactNativePersistence({
      getItem: async (key) => store.getText(key) ?? null,
      setItem: async (key, value) => store.set(key, value),
      removeItem: async (key) => store.remove(key),
    }),
  });
}
