import { onUnsubscribeSupport, useGroupFormStore } from '@/app/modules/group_declaration/state/groupFormStore';
import { logFailure } from '@/platform/logFailure';
import { followServer } from '@/services/backend/askServer';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';

/** Follows the rows of a declaration, without deleted ones. */
export const fetchIndividualFormSnapshot = followServer({
  global: ({ cam_arrival_movement_ref, liveRows, matching }, headerKey: string) =>
    liveRows<ArrivalMovement>(cam_arrival_movement_ref(), ...matching({ headerKey, isDeleted: false })),
});

/** Keeps a declaration up to date in the group form's store, in place of the declaration before. `callback` is called after every change. */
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
