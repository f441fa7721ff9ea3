/*
 * Shows the selected files in a strip with buttons to clear or confirm them, and slides in and out
 * as the selection fills and empties. The selection lives in the shared store of
 * useSelectedImages, so taps in the gallery reach this sheet without props. What is drawn comes
 * from useShown, which lags behind the store on closing, while the position and opacity follow the
 * store at once. The screen around it decides through onConfirm what happens to the selection.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isPicture } from '@/services/uploads';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { useEntered } from '@/shared/ui/motion/useEntered';
import { useReducedMotion } from '@/shared/ui/motion/useReducedMotion';
import { ANIMATION_DURATION } from '@/shared/ui/popups/PopupModal';
import { STYLES } from '@/shared/ui/theme/styles';
import { APP_TAB_HEIGHT } from '@/shared/ui/tabs/TabBar';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { DocumentFace } from '../DocumentFace';
import { PictureControls } from '../PictureControls';
import { useSelectedImages } from '../selection';

interface AttachFooterProps {
  onConfirm: () => void;
  /** Whether selected files can't be removed from the selection. */
  disable_remove?: boolean;
}

/** The selected files, in a sheet that rises over the foot of the picker with the first photo. */
export function AttachFooter({ onConfirm, disable_remove }: AttachFooterProps) {
  const { selectedImages, clear, onSelectedImage } = useSelectedImages();
  const isOpen = selectedImages.length > 0;
  const shown = useShown(selectedImages);
  // Both parts are needed: isOpen turns false as soon as the selection is empty, which starts the
  // way down while shown still holds the old files.
  const isUp = useEntered(shown.length > 0) && isOpen;
  // The sheet starts 100 lower and transparent, then moves to 0. With reduced motion the distance
  // stays 0, so only the opacity changes.
  const drop = useReducedMotion() || isUp ? 0 : 100;
  // Clears the selection for the next time that the picker opens.
  useEffect(() => clear, [clear]);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (shown.length === 0) return null;
  return (
    <MovingView style={[styles.sheet, { opacity: isUp ? 1 : 0, transform: [{ translateY: drop }] }]}>
      <View style={styles.buttons}>
        {disable_remove ? <View /> : <Button kind="quiet" label={strings('Clear')} onPress={clear} />}
        <Button label={strings('confirm')} onPress={onConfirm} />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {shown.map((file) => (
          <View key={file.key} style={styles.picture}>
            {isPicture(file) ? (
              <TransformImageView source={{ uri: file.downloadUrl }} size="200" alt={file.name ?? ''} style={STYLES.flx1} />
            ) : (
              <DocumentFace file={file} />
            )}
            {!disable_remove && <PictureControls onRemove={() => onSelectedImage(file)} />}
          </View>
        ))}
      </ScrollView>
    </MovingView>
  );
}

/** While the sheet moves away it still shows the last selection. */
function useShown(selected: readonly AttachmentFile[]) {
  const [last, setLast] = useState(selected);
  const isOpen = selected.length > 0;
  // Sets state while rendering, which React allows under a condition that soon turns false: on the
  // repeated render last equals selected. Without the comparison the render would repeat
  // endlessly.
  if (isOpen && last !== selected) setLast(selected);
  useEffect(() => {
    if (isOpen) return;
    // Drops the old files once the sheet has had time to move away. If a file is selected before
    // that, isOpen changes and the cleanup stops the timer, so a late timer can't empty the sheet
    // that has just reopened.
    const timer = setTimeout(() => setLast([]), ANIMATION_DURATION);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return isOpen ? selected : last;
}

/**
 * Sets the size of the tiles, 100 high and 150 wide, and is also part of ATTACH_FOOTER_HEIGHT, so
 * the space below the gallery grows along with the tiles.
 */
const PICTURE_HEIGHT = 100;

/** The distance from the foot of the screen to the upper edge of the sheet. */
export const ATTACH_FOOTER_HEIGHT = APP_TAB_HEIGHT + PICTURE_HEIGHT + 92;

const styles = StyleSheet.create({
  sheet: {
    ...STYLES.modal_shadow,
    ...moving(ANIMATION_DURATION, 'opacity', 'transform'),
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    // The sheet reaches down behind the tab bar.
    paddingBottom: APP_TAB_HEIGHT,
    borderTopLeftRadius: THEME.APPLE_CARD_RADIUS,
    borderTopRightRadius: THEME.APPLE_CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
  buttons: { ...STYLES.rows, justifyContent: 'space-between', padding: 16 },
  strip: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  picture: {
    height: PICTURE_HEIGHT,
    width: 1.5 * PICTURE_HEIGHT,
    borderRadius: THEME.CARD_RADIUS,
    overflow: 'hidden',
    backgroundColor: THEME.BACKGROUND_IMAGE,
  },
});
