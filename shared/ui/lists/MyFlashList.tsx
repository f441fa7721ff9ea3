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

/** Somebody who has scrolled less than this still counts as being at the top. */
const NEAR_TOP = 24;

/** A recycling list; every setting of the caller replaces the one given here. */
export function MyFlashList<Item>({ ref, state, onRetry, ListEmptyComponent, renderItem, ...rest }: MyFlashListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(ref, () => list.current!, []);
  // The list follows the rows in view when others come before them. At its top that would hide the newest.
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
