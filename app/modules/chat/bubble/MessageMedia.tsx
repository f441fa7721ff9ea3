/*
 * Lays out the pictures and films of a message and opens them at a tap. One file keeps its
 * proportions, while several become tiles that share lines. A tapped film opens in the film
 * viewer; a tapped picture opens a viewer that holds all files of the message, with addresses
 * gathered at that moment. Each viewer is open as long as its state is set, and closing it clears
 * that state.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { PictureViewer } from '@/app/modules/attachments';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';
import { wholeAddress } from '@/shared/ui/pictures/thumbnails';
import { getCachedFile, getCachePathFile } from '../files/chatFiles';
import { ChatImageView } from '../files/ChatImageView';
import { useMessage } from './messageContext';
import { isFilm } from './messageKinds';
import { MessageVideoViewer } from './MessageVideoViewer';
import { PlayBadge } from './PlayBadge';
import { shownFiles } from './shownFiles';

/**
 * The inner width of the widest bubble: 325 less the grid's padding of 4 on both sides.
 */
const WIDEST = 317;

/** The size of a single picture, which keeps its proportions. Upright pictures may be higher than others. */
function sizeOfOne({ width, height }: AttachmentFile): ViewStyle {
  // Missing sizes give NaN, and `|| 1` turns that into a square. The range from 0.4 to 3 keeps
  // very narrow or flat pictures large enough to see and tap.
  const ratio = Math.min(3, Math.max(0.4, Number(width) / Number(height) || 1));
  // The height is chosen first and lowered if the width would pass `WIDEST`. 1600 × 1200 gives 244
  // × 183, 1080 × 1920 gives 197 × 350, and a ratio of 3 gives 317 × 106.
  const shown = Math.min(ratio < 0.7 ? 350 : 183, WIDEST / ratio);
  return { width: Math.round(shown * ratio), height: Math.round(shown) };
}

/** The size of each of several pictures, which share the lines of the bubble: the more pictures, the smaller. */
function sizeOfMany(count: number): ViewStyle {
  // In a line of 317, two tiles of 150 or 125 fit, or three of 100 or 85. `flexGrow` shares out
  // the rest, so a tile left alone in the last line takes its whole width.
  const flexBasis = count > 6 ? 85 : count > 4 ? 100 : count > 2 ? 125 : 150;
  return { flexGrow: 1, flexBasis, height: count > 4 ? 100 : 150 };
}

const hasPicture = ({ cover, downloadUrl }: AttachmentFile) => Boolean(cover?.downloadUrl || downloadUrl);

/** The pictures and films of a message. */
export function MessageMedia() {
  const { message } = useMessage();
  const [viewed, setViewed] = useState<{ start: number; sources: { uri: string }[] }>();
  const [film, setFilm] = useState<AttachmentFile>();
  if (!message) return null;
  const files = shownFiles(message);

  // The `!` below is needed because TypeScript doesn't carry the check for a missing message into
  // a function declaration.
  async function onSelectedImage(start: number, file: AttachmentFile) {
    if (isFilm(file)) return setFilm(file);
    const addresses = files.map(async (each) => {
      // A failed look into the cache counts as not cached, so one bad file can't keep the viewer
      // from opening. The web address is used then, and for a film that of its cover, if it has
      // one.
      const local = await getCachedFile(getCachePathFile(message!.key, each)).catch(() => undefined);
      return { uri: local ?? wholeAddress((isFilm(each) && each.cover?.downloadUrl) || each.downloadUrl) };
    });
    // `Promise.all` keeps the order and no file is left out, so `start` points at the tapped
    // picture.
    setViewed({ start, sources: await Promise.all(addresses) });
  }

  return (
    <>
      <View style={styles.grid}>
        {files.map((file, index) => (
          <PressableScale
            key={index}
            disabled={!hasPicture(file)}
            accessibilityLabel={[strings('photos'), files.length > 1 && `${index + 1} / ${files.length}`].filter(Boolean).join(' ')}
            onPress={() => void onSelectedImage(index, file)}
            style={[styles.tile, files.length === 1 ? sizeOfOne(file) : sizeOfMany(files.length)]}
          >
            {hasPicture(file) ? (
              <ChatImageView messageKey={message.key} file={file} style={STYLES.flx1} />
            ) : (
              <Picture alt="" source={IMAGES.BG_HOME} style={STYLES.flx1} />
            )}
            {isFilm(file) && <PlayBadge />}
          </PressableScale>
        ))}
      </View>
      {viewed && <PictureViewer label={strings('photos')} {...viewed} onClose={() => setViewed(undefined)} />}
      {film && <MessageVideoViewer file={film} onClose={() => setFilm(undefined)} />}
    </>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 2, padding: 4 },
  tile: { borderRadius: THEME.CARD_RADIUS - 2, overflow: 'hidden', backgroundColor: THEME.BACKGROUND_IMAGE },
});
