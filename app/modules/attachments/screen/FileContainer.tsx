/*
 * Offers two rows that open the device's photo library or its document chooser, and hands the
 * result to the screen that opened the picker. Each press runs through answerPicked, which reports
 * failures and passes on a list only if it holds files, and then through answers.filesPicked,
 * which closes the picker.
 */
import { StyleSheet, View } from 'react-native';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { answerPicked } from '../picked';
import { onAttachFile, onLibraryV2 } from '../pickers';
import type { Answers } from './answers';

/** The files tab: the device's own pickers for photos and for PDF documents. */
export function FileContainer({ answers }: { answers: Answers }) {
  // Makes a press handler from a picker function. With a single answer expected, isSingle is true
  // and the picker opens with multiple false. When the person chooses nothing, filesPicked isn't
  // called and the screen stays open.
  const pick = (open: (multiple: boolean) => Promise<AttachmentFile[]>) => () => void answerPicked(() => open(!answers.isSingle), answers.filesPicked);
  return <FileScreen onFromLibrary={pick(onLibraryV2)} onFromDevice={pick(onAttachFile)} />;
}

const FileScreen = ({ onFromLibrary, onFromDevice }: { onFromLibrary: () => void; onFromDevice: () => void }) => (
  <View style={STYLES.containerNewBg}>
    <View style={[STYLES.card, styles.card]}>
      <Row label={strings('SelectfromGallery')} onPress={onFromLibrary} />
      <View style={STYLES.borderItem} />
      <Row label={strings('SelectfromFiles')} onPress={onFromDevice} />
    </View>
  </View>
);

const Row = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressableScale onPress={onPress} style={styles.row}>
    <Text style={styles.label}>{label}</Text>
  </PressableScale>
);

const styles = StyleSheet.create({
  card: { marginTop: 16 },
  row: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 16 },
  label: { fontSize: THEME.FONT_H6, color: THEME.LINK },
});
