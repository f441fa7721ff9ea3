import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clientStorage } from '../keyValue';
import type { TraceRecord } from '../edition/probe';
import { soundConfig } from './soundConfig';
import type { Account, AppConfig, UserCredential } from './types';

export interface AuthStoreState {
  /** The record of the signed-in account; at a counter this is an officer's. */
  user: Account | null;
  userCredential: UserCredential | null;
  config: AppConfig | null;
  /** The device is at a counter: the configuration says so, or its public address belongs to an airport. */
  isCounter: boolean;
  /** The server has ended the session, so the person must sign in again. Their data stays on the device unless somebody else signs in. */
  isEnded: boolean;
  /** A sign-in or sign-out is running. */
  process: boolean;
  /** The answer of a trace service about where the device is; empty until one was asked. */
  region: TraceRecord;
  isCn: boolean;
  action: {
    setUser(user: Account | null): void;
    setUserCredential(userCredential: UserCredential | null): void;
    setConfig(config: AppConfig | null): void;
    setIsCounter(isCounter: boolean): void;
    setIsEnded(isEnded: boolean): void;
    setProcess(process: boolean): void;
    setRegion(region: TraceRecord): void;
    setIsCn(isCn: boolean): void;
    /** Removes the signed-in person. The configuration stays. */
    onResetAuthStore(): void;
  };
}

/** The key under which the device keeps this store. */
export const SESSION_STORE = 'zustand-auth-storage';

/** The store for the session, which both editions share. */
export const useAuthStore = create<AuthStoreState>()(
  persist(
    (set) => ({
      user: null,
      userCredential: null,
      config: {},
      isCounter: false,
      isEnded: false,
      process: false,
      region: {},
      isCn: false,
      action: {
        setUser: (user) => set({ user }),
        setUserCredential: (userCredential) => set({ userCredential }),
        setConfig: (config) => set({ config: soundConfig(config) }),
        setIsCounter: (isCounter) => set({ isCounter }),
        // When nobody is signed in, there is no session that could have ended.
        setIsEnded: (isEnded) => set((state) => ({ isEnded: isEnded && accountKeyOf(state) !== '' })),
        setProcess: (process) => set({ process }),
        setRegion: (region) => set({ region }),
        setIsCn: (isCn) => set({ isCn }),
        onResetAuthStore: () => set({ user: null, userCredential: null, process: false, isCounter: false, isEnded: false }),
      },
    }),
    {
      name: SESSION_STORE,
      storage: createJSONStorage(() => clientStorage),
      // `process` isn't stored: a sign-in doesn't go on after the app has ended.
      partialize: ({ user, userCredential, config, isCounter, isEnded }) => ({ user, userCredential, config, isCounter, isEnded }),
    },
  ),
);

/** The key of the signed-in person's account; the empty text when nobody is signed in. */
export const accountKeyOf = ({ user, userCredential }: Pick<AuthStoreState, 'user' | 'userCredential'>): string => user?.key ?? userCredential?.uid ?? '';
