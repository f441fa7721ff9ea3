/*
 * Wraps React Native's `FlatList` with settings that all its callers share. The caller's props are
 * spread first, so what stands after the spread wins, even over a `refreshControl` of the caller.
 * Each row is put into `Drawn` together with its item, and `state` and `onRetry` go only to the
 * component for an empty list.
 */
import type { Ref } from 'react';
import { FlatList, type FlatListProps, type ListRenderItemInfo } from 'react-native';
import { DISMISS_KEYBOARD } from '../screen/dismissKeyboard';
import { Drawn } from '../screen/Drawn';
import { listEmptyComponent, type ListStateProps } from './ListState';
import { RefreshControl } from './RefreshControl';
import { usePagePadding } from '../screen/usePagePadding';

interface MyFlatListProps<Item> extends FlatListProps<Item>, ListStateProps {
  ref?: Ref<FlatList<Item>>;
}

/** A list that draws only rows near the visible ones. How many it draws at once is set here for the whole app. */
export function MyFlatList<Item>({ data, state, onRetry, contentContainerStyle, ListEmptyComponent, renderItem, ...rest }: MyFlatListProps<Item>) {
  const { refreshing, onRefresh, progressViewOffset } = rest;
  const paddingHorizontal = usePagePadding();
  // Missing data counts as empty, like a list of length 0. The content then grows to the full
  // height of the list, so that the empty component has this room.
  const isEmpty = !data?.length;
  return (
    <FlatList
      {...rest}
      renderItem={renderItem && ((info: ListRenderItemInfo<Item>) => <Drawn of={info.item}>{renderItem(info)}</Drawn>)}
      refreshControl={onRefresh ? <RefreshControl refreshing={!!refreshing} onRefresh={onRefresh} progressViewOffset={progressViewOffset} /> : undefined}
      data={data ?? []}
      extraData={data}
      ListEmptyComponent={listEmptyComponent(ListEmptyComponent, { state, onRetry })}
      initialNumToRender={7}
      maxToRenderPerBatch={5}
      windowSize={10}
      onEndReachedThreshold={0.5}
      removeClippedSubviews
      keyboardDismissMode={DISMISS_KEYBOARD}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[contentContainerStyle, paddingHorizontal > 0 && { paddingHorizontal }, isEmpty && { flexGrow: 1 }]}
    />
  );
}
