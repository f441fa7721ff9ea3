import { FlashList, type FlashListProps, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { type Ref, useImperativeHandle, useInsertionEffect, useRef } from 'react';
import { DISMISS_KEYBOARD } from '../screen/dismissKeyboard';
import { Drawn } from '../screen/Drawn';
import { listEmptyComponent, type ListStateProps } from './ListState';
import { usePagePadding } from '../screen/usePagePadding';

interface MyFlashListProps<Item> extends FlashListProps<Item>, ListStateProps {
  ref?: Ref<FlashListRef<Item>>;
}

const keyOf = (item: unknown, index: number) => `${(item as { key?: string | number } | null)?.key || index}`;

/** In points: somebody who has scrolled less is still at the top of the list. */
const NEAR_TOP = 24;

/** A list that reuses the views of its rows. The caller can replace all settings made here. */
export function MyFlashList<Item>({ ref, state, onRetry, ListEmptyComponent, renderItem, ...rest }: MyFlashListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(ref, () => list.current!, []);
  // When new rows come before the visible ones, the list scrolls so that these stay in place. At the top of the list, this would hide the newest rows.
  useInsertionEffect(() => {
    if (list.current && list.current.getAbsoluteLastScrollOffset() <= NEAR_TOP) list.current.prepareForLayoutAnimationRender();
  }, [rest.data]);
  const paddingHorizontal = usePagePadding();
  const isEmpty = !rest.data?.length;
  return (
    <FlashList
      ref={list}
      removeClippedSubviews
      onEndReachedThreshold={0.5}
      scrollEventThrottle={16}
      keyboardDismissMode={DISMISS_KEYBOARD}
      keyboardShouldPersistTaps="handled"
      contentInsetAdjustmentBehavior="automatic"
      keyExtractor={keyOf}
      ListEmptyComponent={listEmptyComponent(ListEmptyComponent, { state, onRetry })}
      {...rest}
      renderItem={renderItem && ((info: ListRenderItemInfo<Item>) => <Drawn of={info.item}>{renderItem(info)}</Drawn>)}
      contentContainerStyle={[rest.contentContainerStyle ?? { paddingHorizontal }, isEmpty && { flexGrow: 1 }]}
    />
  );
}
