import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { StatusChip } from '@/shared/ui/texts/StatusChip';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';

interface CardFaceProps {
  name: string;
  photo: string | null | undefined;
  /** Whether this is a group, which has its own sign when it has no photo. */
  isGroup?: boolean;
  /** A line below the name that says what the record is about. */
  lead: ReactNode;
  status: { text: string; color: string };
  /** Whether a press on the card opens a QR code. */
  hasCode: boolean;
}

/** The content of a record's card: the person, the subject of the record, and its status. The children are smaller lines below. */
export const CardFace = ({ name, photo, isGroup, lead, status, hasCode, children }: PropsWithChildren<CardFaceProps>) => (
  <>
    <View style={styles.head}>
      {isGroup && !photo ? (
        <View style={[styles.photo, STYLES.center]}>
          <Glyph name="people" size={40} color={THEME.BLUE_LABEL} />
        </View>
      ) : (
        <TransformImageView source={photo ? { uri: photo } : IMAGES.AVATAR_ACCOUNT} size="200" contentFit="cover" style={styles.photo} />
      )}
      <View style={styles.lead}>
        <Text weight="bold" style={styles.name}>
          {name}
        </Text>
        {lead}
        <StatusChip {...status} />
      </View>
    </View>
    <View style={styles.facts}>{children}</View>
    {hasCode && (
      <View style={styles.code}>
        <Glyph name="qr-code" size={24} color={THEME.BLUE_LABEL} />
        <Text weight="semi" style={styles.codeText}>
          {strings('showQrCode')}
        </Text>
        <Glyph name="chevron-forward" size={18} color={THEME.BLUE_LABEL} />
      </View>
    )}
  </>
);

export const CardLead = ({ children }: { children: string }) => (
  <Text weight="semi" style={styles.leadText}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 12, padding: 12 },
  photo: { width: 72, height: 88, borderRadius: 8, backgroundColor: THEME.LIGHT_BLUE },
  lead: { flex: 1, alignItems: 'flex-start', gap: 4 },
  /** Leaves room for the card's menu, but is as wide as possible, so that a very long word can break. */
  name: { alignSelf: 'stretch', paddingRight: 32, fontSize: THEME.FONT_H5 },
  leadText: { alignSelf: 'stretch', fontSize: THEME.FONT_H6 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  code: { ...STYLES.rows, gap: 12, minHeight: 48, paddingHorizontal: 12, backgroundColor: THEME.LIGHT_BLUE },
  codeText: { flex: 1, fontSize: THEME.FONT_H6, color: THEME.BLUE_LABEL },
});
