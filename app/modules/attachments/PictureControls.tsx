/*
 * Draws a button only for a callback that it gets, so a parent hides one by leaving its callback
 * out.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { THEME } from '@/shared/ui/theme/theme';

interface PictureControlsProps {
  onAttach?: () => void;
  onRemove?: () => void;
}

/** Two buttons over the corner of an attached file, to replace or to remove the file. */
export const PictureControls = ({ onAttach, onRemove }: PictureControlsProps) => (
  <View style={styles.corner}>
    {onAttach && <IconButton icon="camera" label={strings('camera')} size={20} color={THEME.LINK} onPress={onAttach} style={styles.control} />}
    {onRemove && <IconButton icon="trash" label={strings('Delete')} size={20} color={THEME.RED} onPress={onRemove} style={styles.control} />}
  </View>
);

/**
 * With `box-none` the strip lets touches through to the card beneath, and only its buttons catch
 * them. Its absolute position ties it to the corner of the parent's view.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 4, right: 4, gap: 4, flexDirection: 'row', pointerEvents: 'box-none' },
  control: { borderRadius: 22, backgroundColor: THEME.WHITE_AL },
});
