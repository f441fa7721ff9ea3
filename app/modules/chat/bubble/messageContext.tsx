import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import type { ChatMessageRow } from '@/storage/tables/chatMessages';

interface ShownMessage {
  message: ChatMessageRow | null;
  /** Whether somebody else wrote the message. */
  isReceiver: boolean;
  /** Whether the text is so short that the time fits beside it. */
  isOneLine: boolean;
}

const ONE_LINE = 35;

const MessageContext = createContext<ShownMessage>({ message: null, isReceiver: false, isOneLine: false });

/** The message of the bubble around the component. */
export const useMessage = () => useContext(MessageContext);

export function MessageProvider({ uid, message, children }: PropsWithChildren<{ uid: string; message: ChatMessageRow }>) {
  const shown = useMemo(() => {
    const length = message.message?.length ?? 0;
    return { message, isReceiver: message.senderKey !== uid, isOneLine: length > 0 && length < ONE_LINE };
  }, [uid, message]);
  return <MessageContext value={shown}>{children}</MessageContext>;
}
