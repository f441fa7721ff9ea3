import { StyleSheet, View } from 'react-native';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/** Shown in place of a picture, which documents don't have. */
export const DocumentFace = ({ file }: { file: AttachmentFile }) => (
  <View style={styles.face}>
    <Glyph name="document-attach" size={THEME.FONT_BIG} color={THEME.LINK} />
    <Text numberOfLines={1} style={styles.name}>
      {file.name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  // Leaves room for the buttons in the upper corner.
  face: { ...STYLES.center, flex: 1, gap: 4, paddingTop: 32, paddingHorizontal: 12, paddingBottom: 8, backgroundColor: THEME.BACKGROUND_PRIMARY },
  name: { maxWidth: '100%', fontSize: THEME.FONT_P },
});
