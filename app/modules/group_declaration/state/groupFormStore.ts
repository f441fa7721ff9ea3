import { create } from 'zustand';
import { logFailure } from '@/platform/logFailure';
import { followServer } from '@/services/backend/askServer';
import { onSessionReset } from '@/services/session/events';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';

/** The declaration whose travellers are being filled in, as the server has it at the moment. */

interface LoadedGroup {
  /** The first answer is on its way. */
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

/** The rows of a declaration that aren't deleted, live. */
export const fetchIndividualFormSnapshot = followServer({
  global: ({ cam_arrival_movement_ref, liveRows, matching }, headerKey: string) =>
    liveRows<ArrivalMovement>(cam_arrival_movement_ref(), ...matching({ headerKey, isDeleted: false })),
});

/** Ends what was loaded last. */
export async function onUnsubscribeSupport(): Promise<void> {
  const { unsubscribeFetch, action } = useGroupFormStore.getState();
  unsubscribeFetch?.();
  action.reset();
}

onSessionReset(() => void onUnsubscribeSupport());

/** Follows a declaration in place of the one before. `callback` hears of every change. */
export function storeFetchIndividualFormSnapshot(
  headerKey: string,
  callback?: (header: ArrivalMovement | undefined, details: readonly ArrivalMovement[]) => void,
): () => void {
  void onUnsubscribeSupport();
  const { action } = useGroupFormStore.getState();
  action.setLoading(true);
  const unsubscribe = fetchIndividualFormSnapshot(headerKey)(
    (rows) => {
      const header = rows.find(({ isHeader }) => isHeader === true);
      const details = rows.filter(({ isHeader }) => isHeader === false);
      useGroupFormStore.setState({ header, details, loading: false });
      callback?.(header, details);
    },
    (error) => {
      logFailure('A declaration could not be followed', error);
      action.setLoading(false);
    },
  );
  action.setUnsubscribeFetch(unsubscribe);
  return unsubscribe;
}
