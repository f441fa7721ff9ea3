import { StyleSheet, View } from 'react-native';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { FastImageWithViewing } from './FastImageWithViewing';
import { FileCards } from './FileCards';
import { PictureControls } from './PictureControls';

interface FilesInputProps extends BoxProps {
  /** A list of attached files, shown as a row of cards. */
  files?: readonly AttachmentFile[] | null;
  onRemoveFile?: (file: AttachmentFile, index: number) => void;
}

interface BoxProps {
  /** Names the field for screen readers. */
  label?: string;
  /** The address of the attached picture, where there can only be one. */
  img?: string | null;
  /** Tells the person what to attach. */
  subTitle?: string;
  error?: boolean;
  /** The box has the shape of a portrait. */
  portrait?: boolean;
  /** Shows the attached files but accepts no new ones. */
  disabled?: boolean;
  disabled_remove?: boolean;
  /** Without this function nothing can be attached. */
  onPress?: () => void;
  onRemove?: () => void;
  /** Offers to replace the picture with another one. */
  onAttach?: () => void;
}

/** The attached files of a form's field, and the button to attach more. */
export function FilesInput({ files, onRemoveFile, ...box }: FilesInputProps) {
  const isFixed = box.disabled || box.disabled_remove;
  const isEmpty = box.disabled && files?.length === 0;
  if (!isEmpty && !files?.length && !box.img && (box.disabled || !box.onPress)) return null;
  return (
    <View style={styles.field}>
      {isEmpty ? <NothingAttached error={box.error} /> : <Box {...box} onRemove={isFixed ? undefined : box.onRemove} />}
      {!!files?.length && <FileCards files={files} onAttach={box.onAttach} onRemoveFile={isFixed ? undefined : onRemoveFile} />}
    </View>
  );
}

const NothingAttached = ({ error }: { error?: boolean }) => (
  <View style={[styles.box, styles.place, styles.nothing, error && styles.wrong]}>
    <Text style={error && styles.wrongText}>{strings('noFileAttached')}</Text>
  </View>
);

function Box({ label, img, subTitle, error, portrait, disabled, onPress, onRemove, onAttach }: BoxProps) {
  const shape = [styles.box, portrait && styles.portrait, disabled && styles.paper];
  if (img) {
    return (
      <View style={[shape, error && styles.wrong]}>
        <FastImageWithViewing source={{ uri: img }} size="400" contentFit={disabled ? 'contain' : 'cover'} label={label} style={StyleSheet.absoluteFill} />
        <PictureControls onAttach={onAttach} onRemove={onRemove} />
      </View>
    );
  }
  if (disabled || !onPress) return null;
  return (
    <PressableScale accessibilityLabel={[label, subTitle].filter(Boolean).join(': ')} onPress={onPress} style={[shape, styles.place, error && styles.wrong]}>
      <Glyph name="attach" size={24} color={error ? THEME.RED : THEME.LINK} />
      <Text style={[styles.text, error && styles.wrongText]}>{subTitle}</Text>
    </PressableScale>
  );
}

/** The width of a passport's page divided by its height. */
const PASSPORT_PAGE = 125 / 88;

const styles = StyleSheet.create({
  field: { gap: 16, paddingVertical: 16 },
  box: { height: 140, marginHorizontal: 16, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden' },
  portrait: { height: 180, aspectRatio: 0.8, alignSelf: 'center' },
  // A paper that can only be read is shown whole: the most important lines of a passport are at the edge.
  paper: { height: 'auto', maxHeight: 300, aspectRatio: PASSPORT_PAGE },
  place: { ...STYLES.center, gap: 8, padding: 16, borderWidth: 1, borderStyle: 'dashed', borderColor: THEME.LINK, backgroundColor: THEME.RGBA_BLUE },
  nothing: { height: 56, opacity: 0.5 },
  wrong: { borderWidth: 1, borderStyle: 'dashed', borderColor: THEME.RED, backgroundColor: THEME.WHITE },
  wrongText: { color: THEME.RED },
  text: { textAlign: 'center', color: THEME.DARK_TEXT },
});
