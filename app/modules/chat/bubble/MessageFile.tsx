/*
 * Lists the documents of a message as cards that download and open them. Each card keeps its own
 * state: the address of the file on the device, from the cache or from a download just made, and
 * the progress while one is running. A tap looks at the address alone: with one the file is
 * opened, without one it is fetched. After a failure the card returns to where it was, so the next
 * tap tries again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openFilePath } from '@/app/modules/attachments';
import { logFailure } from '@/platform/logFailure';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { ICONS } from '@/shared/ui/pictures/icons';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { tellNotLoaded } from '@/shared/ui/popups/tellNotLoaded';
import { THEME } from '@/shared/ui/theme/theme';
import { getFileSize } from '@/shared/utilities/amounts';
import { splitExtension } from '@/shared/utilities/fileNames';
import { downloadFileToCache } from '../files/chatFiles';
import { ChatImageView } from '../files/ChatImageView';
import { useCachedFile } from '../files/useCachedFile';
import { useMessage } from './messageContext';
import { ProgressRing } from './ProgressRing';
import { shownFiles } from './shownFiles';

/** The icon for a document's type. */
const getFileIcon = ({ name }: AttachmentFile): number =>
  ICONS[
    splitExtension(name ?? '')
      .slice(1)
      .toUpperCase() as keyof typeof ICONS
  ] ?? IMAGES.NO_IMAGE_DOC;

/** The documents of a message, one below the other. */
export function MessageFile() {
  const { message } = useMessage();
  if (!message) return null;
  return (
    <View style={styles.cards}>
      {shownFiles(message).map((file, index) => (
        <MessageFileCard key={index} messageKey={message.key} file={file} />
      ))}
    </View>
  );
}

/** A document: the first tap downloads it, and every later tap opens the downloaded file, even without a connection. */
function MessageFileCard({ messageKey, file }: { messageKey: string; file: AttachmentFile }) {
  const kept = useCachedFile(messageKey, file);
  // Holds the result of a download made by this card, so the next tap opens the file without
  // relying on `kept` to change.
  const [fetched, setFetched] = useState<string>();
  // Undefined means that nothing is being fetched. 0 is a running download, so the checks below
  // compare with undefined and don't test for truth.
  const [progress, setProgress] = useState<number>();
  // Three cases matter: a string can be opened, null shows the arrow or the ring, and undefined
  // shows neither, though a tap would still fetch the file.
  const address = fetched ?? kept;
  // `||` also replaces an empty name.
  const name = file.name || strings('files');

  async function fetchFile() {
    // Set before the waiting begins: it disables the card, so a second tap can't start the same
    // download again.
    setProgress(0);
    try {
      // `setProgress` is handed over as the callback, so each reported part redraws the ring.
      setFetched(await downloadFileToCache(messageKey, file, setProgress));
    } catch (error) {
      logFailure('A document could not be fetched', error);
      void tellNotLoaded();
    } finally {
      // Runs after success and failure alike; otherwise a failed download would leave the card
      // disabled for good.
      setProgress(undefined);
    }
  }

  const press = () => void (address ? openFilePath(address, name, file.fileType) : fetchFile());
  // Pictures and films can also be sent as documents. They show a preview, and the others the icon
  // for their extension.
  const isVisual = file.type === 'image' || file.type === 'photo' || file.type === 'video';
  return (
    <PressableScale aria-busy={progress !== undefined} disabled={progress !== undefined} onPress={press} style={styles.card}>
      <View style={styles.cover}>
        {isVisual ? (
          <ChatImageView messageKey={messageKey} file={file} style={StyleSheet.absoluteFill} />
        ) : (
          <Picture alt="" source={getFileIcon(file)} contentFit="contain" style={styles.icon} />
        )}
        {address === null && (
          <View style={styles.fetch}>{progress === undefined ? <Glyph name="arrow-down" color={THEME.WHITE} /> : <ProgressRing part={progress} />}</View>
        )}
      </View>
      <View style={STYLES.flx1}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.size}>{getFileSize(file.fileSize)}</Text>
      </View>
    </PressableScale>
  );
}

/**
 * `fetch` is a circle, as its radius is half its width. It has no offsets, so the alignment of
 * `cover` places it.
 */
const styles = StyleSheet.create({
  cards: { gap: 8, padding: 8 },
  card: { ...STYLES.rows, gap: 12 },
  cover: { ...STYLES.center, width: 60, height: 60, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden', backgroundColor: THEME.RGBA_BLUE },
  icon: { width: 35, height: 35 },
  fetch: { ...STYLES.center, position: 'absolute', width: 40, height: 40, borderRadius: 20, backgroundColor: 'rgba(0,0,0,.75)' },
  name: { fontSize: THEME.FONT_H7 },
  size: { fontSize: THEME.FONT_S, color: THEME.DARK_TEXT },
});
