import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clientStorage } from '../keyValue';

/** What the operator says of the app itself. */
export interface SystemAppRecord {
  /** The oldest versions that may still be used. */
  ios_version?: string;
  android_version?: string;
  /** The newest ones. */
  ios_new_version?: string;
  android_new_version?: string;
  app_store?: string;
  play_store?: string;
  /** The demand for an update can't be put off. */
  forceUpdate?: boolean;
  /** Key of the directions service. */
  GOOGLE_API?: string;
}

interface EnvState {
  versionData: SystemAppRecord | null;
  /** Ends the watch over the record. */
  unsubscribeSysRef: () => void;
  action: {
    setVersionData: (versionData: SystemAppRecord) => void;
    setUnsubscribeSysRef: (unsubscribeSysRef: () => void) => void;
  };
}

export const useEnvStore = create<EnvState>()(
  persist(
    (set) => ({
      versionData: null,
      unsubscribeSysRef: () => {},
      action: {
        setVersionData: (versionData) => set({ versionData }),
        setUnsubscribeSysRef: (unsubscribeSysRef) => set({ unsubscribeSysRef }),
      },
    }),
    {
      name: 'zustand-env-storage',
      storage: createJSONStorage(() => clientStorage),
      partialize: ({ versionData }) => ({ versionData }),
    },
  ),
);
