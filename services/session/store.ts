import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clientStorage } from '../keyValue';
import type { TraceRecord } from '../edition/probe';
import { soundConfig } from './soundConfig';
import type { Account, AppConfig, UserCredential } from './types';

export interface AuthStoreState {
  /** The signed-in account's record; in counter mode the officer's. */
  user: Account | null;
  userCredential: UserCredential | null;
  config: AppConfig | null;
  /** The device stands at a counter: by configuration, or by its public address. */
  isCounter: boolean;
  /** The server knows the session no longer: the person has to sign in again. What is theirs stays here until somebody else does. */
  isEnded: boolean;
  /** A sign-in or sign-out is running. */
  process: boolean;
  /** Where the device's public address lies, once that was asked for. */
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
    /** Forgets who was signed in; the configuration stays. */
    onResetAuthStore(): void;
  };
}

/** Its name on the device. */
export const SESSION_STORE = 'zustand-auth-storage';

/** The one session store of both editions. */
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
        // Only the session of a signed-in person can end.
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
      // A sign-in cut off by the end of the app is not running in the next run.
      partialize: ({ user, userCredential, config, isCounter, isEnded }) => ({ user, userCredential, config, isCounter, isEnded }),
    },
  ),
);

/** Under which key the records of the signed-in person are kept; the empty text for nobody. */
export const accountKeyOf = ({ user, userCredential }: Pick<AuthStoreState, 'user' | 'userCredential'>): string => user?.key ?? userCredential?.uid ?? '';
