import { create } from 'zustand';

interface ListStore {
  /** A deletion is running. Lists show this, and no other deletion can begin. */
  processing: boolean;
  /** The time, in milliseconds, when changes from the server last reached the local tables. Screens read their rows again when it changes. */
  lastUpdate: number;
  action: {
    setProcessing(processing: boolean): void;
    setLastUpdate(lastUpdate: number): void;
  };
}

/** What all lists of an account share. Not stored on the device, because a deletion doesn't go on after the app has ended. */
export const useDataStore = create<ListStore>()((set) => ({
  processing: false,
  lastUpdate: Date.now(),
  action: {
    setProcessing: (processing) => set({ processing }),
    setLastUpdate: (lastUpdate) => set({ lastUpdate }),
  },
}));
