/*
 * Opens the selector screen through `useAnswer` and passes on only the item of its answer.
 */
import { useCallback } from 'react';
import type { ListDataType } from '@/shared/domain/forms/referenceLists';
import type { DataSelectorParams } from '@/shared/routeParameters/pickers';
import type { PickedRecords } from './pickedRecord';
import { useAnswer } from './useAnswer';

/** Lets the person choose a record of a list: `pick({ listType: 'GEO_COUNTRIES', … }, (country) => …)`. */
export function usePicker() {
  const ask = useAnswer('event.selectedItem');
  // The list type in `params` decides the type of the record. The cast isn't checked at run time,
  // so the screen must answer in the shape of `PickedRecords`.
  return useCallback(
    <List extends ListDataType>(params: DataSelectorParams & { listType: List }, onPicked: (record: PickedRecords[List]) => void) =>
      ask('DATA_SELECTOR', params, ({ item }) => onPicked(item as PickedRecords[List])),
    [ask],
  );
}
