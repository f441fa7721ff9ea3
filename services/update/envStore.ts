import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clientStorage } from '../keyValue';

/** What the operator says of the application itself. */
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
  action: { setVersionData(versionData: SystemAppRecord): void };
}

export const useEnvStore = create<EnvState>()(
  persist(
    (set) => ({
      versionData: null,
      action: { setVersionData: (versionData) => set({ versionData }) },
    }),
    {
      name: 'zustand-env-storage',
      storage: createJSONStorage(() => clientStorage),
      partialize: ({ versionData }) => ({ versionData }),
    },
  ),
);
