import { create } from 'zustand';

interface ListStore {
  /** A deletion is running, whatever it is about: lists show it, and no other one begins. */
  processing: boolean;
  /** When changes of the server last reached the local tables, in milliseconds. Who has read rows once reads them again. */
  lastUpdate: number;
  action: {
    setProcessing(processing: boolean): void;
    setLastUpdate(lastUpdate: number): void;
  };
}

/** What the lists of an account share. Not kept on the device: what the end of the app cut off isn't running in its next run. */
export const useDataStore = create<ListStore>()((set) => ({
  processing: false,
  lastUpdate: Date.now(),
  action: {
    setProcessing: (processing) => set({ processing }),
    setLastUpdate: (lastUpdate) => set({ lastUpdate }),
  },
}));
