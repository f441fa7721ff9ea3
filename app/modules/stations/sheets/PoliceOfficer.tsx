/*
 * Draws a row for one officer: a photo or a letter, the texts, and a call icon. The row as a whole
 * is the button, and the green circle is merely a sign inside it. The letter is the first
 * character of the name, taken with Array.from so that a character made of two UTF-16 units isn't
 * cut in half; without a name it is "U".
 */
import { StyleSheet, View } from 'react-native';
import { callNumber } from '@/services/links';
import type { OfficerContact } from '@/shared/domain/records/places';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { LetterAvatar } from '@/shared/ui/pictures/LetterAvatar';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';

interface PoliceOfficerProps {
  /**
   * Besides the number, this supplies the photo address and the name from which the letter is
   * taken.
   */
  doc: OfficerContact;
  /** The officer's role and name. */
  display: string;
  /**
   * May be empty. Like display, it is trimmed first, so a role and name that are both missing
   * arrive as a single space and show as "Unknown".
   */
  position: string;
  /** Whether this is the last row. */
  isLast: boolean;
}

/**
 * Shared by the photo and the letter, so the texts of all rows begin at the same place whichever
 * of them is shown.
 */
const AVATAR = 58;

/** An officer on duty. A press anywhere on the row calls them. */
export const PoliceOfficer = ({ doc, display, position, isLast }: PoliceOfficerProps) => (
  <PressableScale accessibilityRole="link" onPress={() => void callNumber(doc.phone_line ?? '')} style={styles.row}>
    {doc.files ? (
      <TransformImageView source={{ uri: doc.files }} size="200" style={styles.photo} />
    ) : (
      <LetterAvatar keepCase letter={Array.from(doc.name ?? '')[0] ?? 'U'} size={AVATAR} />
    )}
    <View style={[styles.body, !isLast && styles.line]}>
      <View style={STYLES.flx1}>
        <Text weight="bold" numberOfLines={2} style={styles.name}>
          {display.trim() || 'Unknown'}
        </Text>
        <Text numberOfLines={2} style={styles.position}>
          {position.trim() || 'Unknown'}
        </Text>
        {!!doc.phone_line && (
          <Text weight="bold" numberOfLines={2} style={styles.phone}>
            {doc.phone_line}
          </Text>
        )}
      </View>
      <View style={styles.call}>
        <Glyph name="call" color={THEME.WHITE} />
      </View>
    </View>
  </PressableScale>
);

/**
 * The dividing line belongs to the body and not to the row, so it starts after the picture. The
 * photo's radius is half of AVATAR, 29 for 58, which makes it round.
 */
const styles = StyleSheet.create({
  row: { ...STYLES.rows, gap: 12, paddingLeft: 12 },
  photo: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  body: { ...STYLES.rows, flex: 1, gap: 12, paddingVertical: 8, paddingRight: 12 },
  line: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  name: { fontSize: THEME.FONT_H6 },
  position: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  phone: { fontSize: THEME.FONT, color: THEME.LINK },
  call: { ...STYLES.center, width: 44, height: 44, borderRadius: 22, backgroundColor: THEME.DARKGREEN },
});
