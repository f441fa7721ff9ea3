/*
 * Joins a live list to the shared list view, with a footer for further pages and an overlay while
 * records are being processed. Rows and paging come from the caller, who spreads in the result of
 * `useLiveList`.
 */
import type { ComponentType, ReactElement } from 'react';
import { View } from 'react-native';
import { useDataStore } from '@/services/records/listStore';
import { AbsoluteLoading } from '@/shared/ui/screen/AbsoluteLoading';
import { ListLoadingFooter } from '@/shared/ui/lists/ListLoadingFooter';
import { MyFlashList } from '@/shared/ui/lists/MyFlashList';
import { STYLES } from '@/shared/ui/theme/styles';
import type { useLiveList } from '@/storage/useLiveList';

interface RecordListProps<Row> extends Pick<ReturnType<typeof useLiveList<Row>>, 'list' | 'isLoadingMore'> {
  renderItem: (row: Row) => ReactElement;
  /** Shown when the list is empty. */
  Empty?: ComponentType | ReactElement;
}

/** The account's records on this device, as cards. The list works without a connection. */
export function RecordList<Row>({ list, isLoadingMore, renderItem, Empty }: RecordListProps<Row>) {
  // The flag comes from a shared store and not from this list, so work started elsewhere covers
  // the list too. Selecting just this field avoids drawing again when other parts of the store
  // change.
  const isDeleting = useDataStore(({ processing }) => processing);
  return (
    <View style={STYLES.flx1}>
      <MyFlashList
        {...list}
        drawDistance={1_000}
        renderItem={({ item }) => renderItem(item)}
        ListEmptyComponent={Empty}
        ListFooterComponent={<ListLoadingFooter loadingMore={isLoadingMore} />}
      />
      {isDeleting && <AbsoluteLoading />}
    </View>
  );
}
