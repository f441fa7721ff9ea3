import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { followServer } from '@/services/backend/askServer';
import type { Live } from '@/services/backend/types';
import { useLive } from '@/services/backend/useLive';
import { getServerTime } from '@/services/serverTime';
import { currentSession } from '@/services/session/current';
import type { ChatRoom } from '@/shared/domain/records/chat';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isInReview } from '@/shared/domain/visas/visaProgress';
import { pushToObject } from '@/shared/utilities/snapshots';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import type { ChatMessageRow } from '@/storage/tables/chatMessages';
import { useRow } from '@/storage/useRows';
import type { Sender } from '../send/sendMessage';

interface OpenRoom extends Omit<Sender, 'replyTo'> {
  /** Null while the officers haven't opened the room, undefined until that is known. */
  selectedRoom?: ChatRoom | null;
  /** The message that is being answered. */
  replyMessage: ChatMessageRow | null;
}

const openRoom = (roomKey: string) => createStore<OpenRoom>(() => ({ session: currentSession(), roomKey, newest: 0, replyMessage: null }));

const RoomContext = createContext<StoreApi<OpenRoom>>(openRoom(''));

/** The room on the screen. Each screen has its own state, so that nothing gets from one room into another. */
export const useChatRoom = <Part,>(select: (room: OpenRoom) => Part): Part => useStore(useContext(RoomContext), select);

/** The functions with which event handlers read and change the room. */
export function useRoomActions() {
  const { getState, setState } = useContext(RoomContext);
  return useMemo(
    () => ({
      setReplyMessage: (replyMessage: ChatMessageRow | null) => setState({ replyMessage }),
      tellNewest: (newest: number) => setState({ newest }),
      /** Returns the sender of a new message, and the message that is being answered. After that call the answer is finished. */
      takeSender: (): Sender => {
        const { replyMessage, selectedRoom: _selectedRoom, ...sender } = getState();
        setState({ replyMessage: null });
        return { ...sender, replyTo: replyMessage?.key };
      },
    }),
    [getState, setState],
  );
}

/** The application that the room is about. */
const ChatroomContext = createContext<{ visa_detail?: Pick<VisaMovement, 'status'> }>({});

export const useChatRoomRef = () => useContext(ChatroomContext);

/** People can write while the officers review the application, and read at any time. */
export const useIsOpen = (): boolean => isInReview(useChatRoomRef().visa_detail);

const followRoom = followServer({
  global:
    ({ chatRoomRef, doc, onSnapshot }, roomKey: string): Live<ChatRoom | null> =>
    (listener, onError) =>
      onSnapshot(
        doc(chatRoomRef(), roomKey),
        (room) => {
          // Without a connection the cloud's cache doesn't know whether there is a room.
          if (room.exists() || !room.metadata.fromCache) listener(pushToObject<ChatRoom>(room));
        },
        onError,
      ),
});

interface ChatRoomProviderProps {
  roomKey: string;
  /** The application as the previous screen passed it on. */
  visa_detail?: VisaMovement;
}

/** Set `key` to the room's key, so that another room starts with an empty state. */
export function ChatRoomProvider({ roomKey, visa_detail, children }: PropsWithChildren<ChatRoomProviderProps>) {
  const [store] = useState(() => openRoom(roomKey));
  const selectedRoom = useLive(followRoom, roomKey ? [roomKey] : null);
  useEffect(() => store.setState({ selectedRoom }), [store, selectedRoom]);
  // New messages get the server's time, so it is fetched early.
  useEffect(() => void getServerTime(), []);
  // The officers may decide while the person is writing.
  const application = useRow(VisaOnlineMovementDAO, roomKey ? { where: [['key', '=', roomKey]] } : null);
  return (
    <RoomContext value={store}>
      <ChatroomContext value={{ visa_detail: application ?? visa_detail }}>{children}</ChatroomContext>
    </RoomContext>
  );
}
