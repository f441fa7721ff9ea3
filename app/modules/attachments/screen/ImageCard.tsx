/*
 * Draws the square cells of the gallery grid: tiles that open a source, and photos that can be
 * ticked. Both share the same cell and tile styles, so they line up in one grid. A photo card
 * reads its own place from the shared selection, while the tap itself is handled by the caller's
 * onPress, which may change that selection or answer at once.
 */
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { ConditionView } from '@/shared/ui/ConditionView';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useSelectedImages } from '../selection';

/** Opens the camera or the system's photo chooser, for photos that the gallery doesn't list. */
export const SourceTile = ({ icon, label, onPress }: { icon: GlyphName; label: string; onPress: () => void }) => (
  <PressableScale onPress={onPress} style={styles.cell}>
    <View style={[styles.tile, styles.source]}>
      <Glyph name={icon} size={THEME.FONT_H2} color={THEME.LINK} />
      <Text weight="bold" style={styles.sourceText}>
        {label}
      </Text>
    </View>
  </PressableScale>
);

/** A photo of the gallery. A selected photo shows its number in the selection. */
export function ImageCard({ photo, onPress }: { photo: AttachmentFile; onPress: () => void }) {
  // findIndex gives -1 for a photo that isn't selected, so place becomes 0; the third selected
  // photo gets 3. Photos are compared by key because reading the gallery again builds new objects.
  // Since the selector returns a number, a card renders again only when its own place changes.
  const place = useSelectedImages(({ selectedImages }) => selectedImages.findIndex(({ key }) => key === photo.key)) + 1;
  const press = () => {
    // Marks the selection as photos before the tap is handled. On confirming, selectionConfirmed
    // uses this type to choose between onSaveImages and onSaveFiles; without it neither of the two
    // would be called.
    useSelectedImages.getState().onType('image');
    onPress();
  };
  return (
    <PressableScale accessibilityRole="checkbox" aria-checked={place > 0} accessibilityLabel={photo.name ?? undefined} onPress={press} style={styles.cell}>
      <View style={styles.tile}>
        <Picture alt="" source={{ uri: photo.downloadUrl }} recyclingKey={photo.key} style={StyleSheet.absoluteFill} />
      </View>
      <View style={styles.circle}>
        <ConditionView condition={place > 0} style={styles.place}>
          <Text weight="bold" style={styles.number}>
            {place || ''}
          </Text>
        </ConditionView>
      </View>
    </PressableScale>
  );
}

/**
 * The circle lies over the tile and lets touches through, so a tap on it still reaches the card.
 * Its radius of 13 is just over half of 25, which makes it fully round.
 */
const styles = StyleSheet.create({
  cell: { aspectRatio: 1, padding: 2 },
  tile: { flex: 1, borderRadius: THEME.RADIUS, overflow: 'hidden', backgroundColor: THEME.BACKGROUND_IMAGE },
  source: { ...STYLES.center, gap: 4, padding: 4 },
  sourceText: { color: THEME.LINK, textAlign: 'center' },
  circle: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 25,
    height: 25,
    borderRadius: 13,
    borderWidth: 1.5,
    borderColor: THEME.WHITE,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  place: { ...STYLES.center, flex: 1, backgroundColor: THEME.LINK },
  number: { fontSize: THEME.FONT_S, lineHeight: 18, color: THEME.WHITE },
});
