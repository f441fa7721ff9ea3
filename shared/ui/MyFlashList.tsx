/*
 * Wraps FlashList with shared defaults and a view for the empty state, built from `state` and
 * `onRetry`, which are taken out here and don't reach the list itself.
 */
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { DISMISS_KEYBOARD } from './dismissKeyboard';
import { listEmptyComponent, type ListStateProps } from './ListState';
import { usePagePadding } from './usePagePadding';

interface MyFlashListProps<Item> extends FlashListProps<Item>, ListStateProps {
  ref?: Ref<FlashListRef<Item>>;
}

/**
 * A missing, empty or zero key falls back to the position: { key: 'a' } gives "a", while { key: 0
 * } or null at index 3 gives "3".
 */
const keyOf = (item: unknown, index: number) => `${(item as { key?: string | number } | null)?.key || index}`;

/** A recycling list; every setting of the caller replaces the one given here. */
export function MyFlashList<Item>({ state, onRetry, ListEmptyComponent, ...rest }: MyFlashListProps<Item>) {
  // Used only when the caller passes no `contentContainerStyle`; one that is passed has to bring
  // its own side padding.
  const paddingHorizontal = usePagePadding();
  // Missing data counts as empty too. The content then grows to the full height, so the empty view
  // has the whole list to place itself in.
  const isEmpty = !rest.data?.length;
  return (
    <FlashList
      removeClippedSubviews
      onEndReachedThreshold={0.5}
      scrollEventThrottle={16}
      keyboardDismissMode={DISMISS_KEYBOARD}
      keyboardShouldPersistTaps="handled"
      contentInsetAdjustmentBehavior="automatic"
      keyExtractor={keyOf}
      ListEmptyComponent={listEmptyComponent(ListEmptyComponent, { state, onRetry })}
      {...rest}
      contentContainerStyle={[rest.contentContainerStyle ?? { paddingHorizontal }, isEmpty && { flexGrow: 1 }]}
    />
  );
}
