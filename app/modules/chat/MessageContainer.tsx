/*
 * Builds the chat screen for the room named in the route and connects its input to the attachment
 * picker. The outer component starts the live pull of the room's messages and sets up the
 * providers; the layout below them draws the list and the input. Picked files come back through
 * callbacks, are sent with a sender taken from the room, and keep the input marked as busy until
 * the sending has ended.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardProvider, KeyboardSpace } from '@/app/modules/form';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { Header } from '@/shared/ui/headers/Header';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { useLivePull } from '@/storage/sync/useSyncedTable';
import { chatMessages } from '@/storage/tables/chatMessages';
import { MessageInput } from './input/MessageInput';
import { MessageList } from './list/MessageList';
import { MessageBackground } from './MessageBackground';
import { ChatRoomProvider, useRoomActions } from './room/chatRoom';
import { onSendFiles, onSendImages, type Sender, tellNotKept } from './send/sendMessage';

/** The route "MESSAGE": the conversation with the officers about one application. */
export function MessageContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'MESSAGE'>>();
  const roomKey = params?.selectedRoomKey ?? '';
  // The hook stands first because hooks must run in every render; with `!roomKey` before it, `||`
  // would skip it. Without a room there is nothing to wait for, so the answer is true.
  const isHere = useLivePull(chatMessages, roomKey || undefined) || !roomKey;
  // The `key` makes React build everything below anew when the room changes, so no state of one
  // conversation, such as the count of sendings, gets into the next.
  return (
    <ChatRoomProvider key={roomKey} roomKey={roomKey} visa_detail={params?.visa_detail}>
      <KeyboardProvider>
        <MessageLayout roomKey={roomKey} isHere={isHere} />
      </KeyboardProvider>
    </ChatRoomProvider>
  );
}

function MessageLayout({ roomKey, isHere }: { roomKey: string; isHere: boolean }) {
  const navigation = useNavigation<Navigation>();
  const { takeSender } = useRoomActions();

  // A count and not a flag, since sendings may overlap: with two under way, the first to end
  // leaves 1, and the input stays busy.
  const [attaching, setAttaching] = useState(0);

  const sendWith = (send: (sender: Sender, files: readonly AttachmentFile[]) => Promise<void>) => async (files: readonly AttachmentFile[]) => {
    // Taken before the first `await` and outside the `try`: if this throws, the count hasn't been
    // raised yet and needn't be lowered.
    const sender = takeSender();
    setAttaching((count) => count + 1);
    try {
      await send(sender, files);
    } catch (error) {
      // A failed sending ends here, so the callbacks below can drop the promise with `void`.
      tellNotKept(sender, error);
    } finally {
      setAttaching((count) => count - 1);
    }
  };
  const attach = () =>
    openRoute(navigation, 'ATTACHMENT', {
      onSaveImages: (files) => void sendWith(onSendImages)(files),
      onSaveFiles: (files) => void sendWith(onSendFiles)(files),
    });

  return (
    <View style={styles.screen}>
      <Header isCentred title="Orvanta" weight="bold" goBack={navigation.goBack} />
      <View role="log" aria-label="Orvanta" style={styles.body}>
        <MessageBackground />
        <MessageList selectedRoomKey={roomKey} isHere={isHere} />
      </View>
      <SafeArea edges="safeBottom">
        <MessageInput onAttach={attach} isAttaching={attaching > 0} />
      </SafeArea>
      <KeyboardSpace isFixed />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...STYLES.container, backgroundColor: THEME.WHITE },
  body: { flex: 1, overflow: 'hidden' },
});
