import { useCallback } from 'react';
import { useRoomActions } from '../room/chatRoom';
import { useMessage } from './messageContext';

/** Makes the message the one that is being answered. */
export function useReply(): () => void {
  const { message } = useMessage();
  const { setReplyMessage } = useRoomActions();
  return useCallback(() => setReplyMessage(message), [message, setReplyMessage]);
}
