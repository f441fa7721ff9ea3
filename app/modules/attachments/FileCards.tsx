/*
 * Lays files out as cards in a horizontal row and lets isPicture choose what a card holds: a
 * picture opens in the full-screen viewer, anything else goes through useOpenDocument, which gets
 * a local path and hands it to the opener. The row calls that hook once, so its document cards
 * share one busy flag. Attaching and removing are left to the parent's callbacks.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { logFailure } from '@/platform/logFailure';
import { isPicture } from '@/services/uploads';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { tellNotLoaded } from '@/shared/ui/popups/tellNotLoaded';
import { THEME } from '@/shared/ui/theme/theme';
import { DocumentFace } from './DocumentFace';
import { FastImageWithViewing } from './FastImageWithViewing';
import { validateFilePath } from './localFiles';
import { openFilePath } from './openFiles';
import { PictureControls } from './PictureControls';

interface FileCardsProps {
  files: readonly AttachmentFile[];
  onAttach?: () => void;
  /**
   * Also gets the file's position in `files`. Without this function the cards have no remove
   * button.
   */
  onRemoveFile?: (file: AttachmentFile, index: number) => void;
}

/** Attached files side by side: pictures as they are, documents by their names. */
export function FileCards({ files, onAttach, onRemoveFile }: FileCardsProps) {
  const open = useOpenDocument();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {files.map((file, index) => (
        <View key={`${file.key}_${file.downloadUrl}`} style={styles.card}>
          {isPicture(file) ? (
            <FastImageWithViewing source={{ uri: file.downloadUrl }} size="400" contentFit="cover" label={file.name ?? undefined} style={STYLES.flx1} />
          ) : (
            <PressableScale accessibilityLabel={file.name || strings('files')} onPress={() => void open(file)} style={STYLES.flx1}>
              <DocumentFace file={file} />
            </PressableScale>
          )}
          <PictureControls onAttach={onAttach} onRemove={onRemoveFile && (() => onRemoveFile(file, index))} />
        </View>
      ))}
    </ScrollView>
  );
}

/** Opens one document at a time, however often it is tapped. */
function useOpenDocument() {
  // A ref changes at once, so a second tap sees it even before the next render; state would still
  // have its old value in that tap's closure.
  const isBusy = useRef(false);
  return async (file: AttachmentFile) => {
    if (isBusy.current) return;
    isBusy.current = true;
    // Becomes part of the key under which the device keeps the file: key "k7" and name "a.pdf"
    // give "k7a.pdf". A file without any name is kept by its key alone.
    const name = file.filename || file.name || '';
    try {
      await openFilePath(await validateFilePath(file.downloadUrl, file.key + name), file.name || name, file.fileType);
    } catch (error) {
      logFailure('A document could not be fetched', error);
      void tellNotLoaded();
    } finally {
      // Runs after success and failure alike; otherwise one failed download would block the row's
      // documents until it is mounted again.
      isBusy.current = false;
    }
  };
}

const styles = StyleSheet.create({
  row: { gap: 12, paddingHorizontal: 16 },
  card: { width: 150, height: 120, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden' },
});
