import { create } from 'zustand';
import { onSessionReset } from '@/services/session/events';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';

/** The declaration whose travellers are being filled in. It follows the server's records. */

interface LoadedGroup {
  /** Whether the first answer of the server is still on its way. */
  loading: boolean;
  header: ArrivalMovement | undefined;
  details: readonly ArrivalMovement[];
}

interface GroupFormStore extends LoadedGroup {
  unsubscribeFetch: (() => void) | undefined;
  action: {
    setUnsubscribeFetch: (unsubscribeFetch: (() => void) | undefined) => void;
    setLoading: (loading: boolean) => void;
    setHeader: (header: ArrivalMovement | undefined) => void;
    setDetails: (details: readonly ArrivalMovement[]) => void;
    reset: () => void;
  };
}

const NOTHING: LoadedGroup = { loading: false, header: undefined, details: [] };

export const useGroupFormStore = create<GroupFormStore>((set) => ({
  ...NOTHING,
  unsubscribeFetch: undefined,
  action: {
    setUnsubscribeFetch: (unsubscribeFetch) => set({ unsubscribeFetch }),
    setLoading: (loading) => set({ loading }),
    setHeader: (header) => set({ header }),
    setDetails: (details) => set({ details }),
    reset: () => set(NOTHING),
  },
}));

/** Stops following the declaration that was loaded last. */
export async function onUnsubscribeSupport(): Promise<void> {
  const { unsubscribeFetch, action } = useGroupFormStore.getState();
  unsubscribeFetch?.();
  action.reset();
}

onSessionReset(() => void onUnsubscribeSupport());
