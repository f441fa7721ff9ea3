import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clientStorage } from '../keyValue';

/** The operator's record about the app. */
export interface SystemAppRecord {
  /** The oldest versions that may still be used. */
  ios_version?: string;
  android_version?: string;
  /** The newest versions. */
  ios_new_version?: string;
  android_new_version?: string;
  app_store?: string;
  play_store?: string;
  /** The person can't close the demand for an update. */
  forceUpdate?: boolean;
  /** The key for the directions service. */
  GOOGLE_API?: string;
}

interface EnvState {
  versionData: SystemAppRecord | null;
  /** Stops following the record. */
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
