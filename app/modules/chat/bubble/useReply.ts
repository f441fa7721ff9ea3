import { useCallback } from 'react';
import { useRoomActions } from '../room/chatRoom';
import { useMessage } from './messageContext';

/** Starts an answer to the message of this bubble. */
export function useReply(): () => void {
  const { message } = useMessage();
  const { setReplyMessage } = useRoomActions();
  return useCallback(() => setReplyMessage(message), [message, setReplyMessage]);
}
