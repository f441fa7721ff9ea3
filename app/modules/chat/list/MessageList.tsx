/*
 * Shows a room's active messages from the local database, newest first, in an inverted list.
 * Reaching the end of the stored rows calls `fetchOlder`, which downloads further pages into the
 * same table. The time of the newest message goes into the room's store, from where `takeSender`
 * hands it on with the next message.
 */
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { DISMISS_KEYBOARD } from '@/shared/ui/screen/dismissKeyboard';
import { ListLoadingFooter } from '@/shared/ui/lists/ListLoadingFooter';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { ChatMessageDAO } from '@/storage/DBLocal';
import type { ChatMessageRow } from '@/storage/tables/chatMessages';
import { useLiveList } from '@/storage/useLiveList';
import { MessageBubble } from '../bubble/MessageBubble';
import { useRoomActions } from '../room/chatRoom';
import { MessageEmpty } from './MessageEmpty';
import { useOlderMessages } from './useOlderMessages';

const PAGE_SIZE = 30;

/**
 * Stands outside the component, so the list gets the same function on each render and doesn't
 * redraw rows because of it.
 */
const renderItem = ({ item }: { item: ChatMessageRow }) => <MessageBubble message={item} />;
const keyOf = ({ key }: ChatMessageRow) => key;

interface MessageListProps {
  selectedRoomKey: string;
  /** Whether the room's messages have reached this device. */
  isHere: boolean;
}

/** The conversation, with its newest message at the foot. */
export function MessageList({ selectedRoomKey, isHere }: MessageListProps) {
  const padding = usePagePadding();
  const older = useOlderMessages(selectedRoomKey);
  const { list, isLoadingMore } = useLiveList(
    ChatMessageDAO,
    {
      where: [
        ['roomKey', '=', selectedRoomKey],
        ['status_key', '=', STATUS_OBJ.ACTIVE.key],
      ],
      orderBy: 'created_at',
      descending: true,
    },
    PAGE_SIZE,
    isHere,
    older.fetchOlder,
  );
  const { data, state, onScroll, onEndReached } = list;
  const { tellNewest } = useRoomActions();
  // Rows are sorted newest first, so the first one counts. An empty room gives 0, the store's
  // starting value.
  const newest = data[0]?.created_at.getTime() ?? 0;
  // Writes to the store after rendering, because other components read from it.
  useEffect(() => tellNewest(newest), [tellNewest, newest]);
  const view = useRef<FlatList>(null);
  // Holds a key only while the newest message is marked as not sent. Once it is sent the value is
  // undefined and the effect doesn't scroll; a message from somebody else doesn't move the list
  // either.
  const justWritten = data[0]?.sendSuccess === false ? data[0].key : undefined;
  // Scrolls down to the message that the person has just sent.
  useEffect(() => {
    // In an inverted list offset 0 is the foot.
    if (justWritten) view.current?.scrollToOffset({ offset: 0, animated: false });
  }, [justWritten]);
  if (data.length === 0) return <MessageEmpty state={state} />;
  // Inversion turns the ends around: the end of the list is the oldest message, so the footer with
  // its spinner appears at the top. Older messages are asked for two screen heights ahead. New
  // messages leave the reading position alone unless the person is within 50 of the foot.
  return (
    <FlatList
      ref={view}
      inverted
      data={data}
      renderItem={renderItem}
      keyExtractor={keyOf}
      onScroll={onScroll}
      onEndReached={onEndReached}
      onEndReachedThreshold={2}
      initialNumToRender={15}
      maxToRenderPerBatch={30}
      windowSize={30}
      removeClippedSubviews
      scrollEventThrottle={16}
      keyboardDismissMode={DISMISS_KEYBOARD === 'none' ? 'none' : 'interactive'}
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 50 }}
      ListFooterComponent={<ListLoadingFooter height={32} loadingMore={isLoadingMore || older.isLoading} />}
      contentContainerStyle={[styles.content, { paddingHorizontal: 12 + padding }]}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingVertical: 12 },
});
