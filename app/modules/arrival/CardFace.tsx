import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/Glyph';
import { IMAGES } from '@/shared/ui/images';
import { StatusChip } from '@/shared/ui/StatusChip';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { TransformImageView } from '@/shared/ui/TransformImageView';

/** What the card of each edition is told. */
export interface CardFaceProps {
  item: ArrivalMovement;
  expired: boolean;
}

interface FaceProps {
  name: string;
  photo: string | null | undefined;
  /** Below the name: when the journey is. */
  day: ReactNode;
  status: { text: string; color: string };
  /** The border's code is behind the card. */
  hasCode: boolean;
}

/** Who travels, when, and how the declaration stands; smaller, as its children, the rest; and the way to the code. */
export const CardFace = ({ name, photo, day, status, hasCode, children }: PropsWithChildren<FaceProps>) => (
  <>
    <View style={styles.head}>
      <TransformImageView source={photo ? { uri: photo } : IMAGES.AVATAR_ACCOUNT} size="200" contentFit="cover" style={styles.photo} />
      <View style={styles.lead}>
        <Text weight="bold" style={styles.name}>
          {name}
        </Text>
        {day}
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

/** The day of arrival, or what stands in its place. */
export const CardDay = ({ children }: { children: string }) => (
  <Text weight="semi" style={styles.day}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 12, padding: 12 },
  photo: { width: 72, height: 88, borderRadius: 8, backgroundColor: THEME.LIGHT_BLUE },
  lead: { flex: 1, alignItems: 'flex-start', gap: 4 },
  /** Clear of the card's menu. */
  name: { paddingRight: 32, fontSize: THEME.FONT_H5 },
  day: { fontSize: THEME.FONT_H6 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  code: { ...STYLES.rows, gap: 12, minHeight: 48, paddingHorizontal: 12, backgroundColor: THEME.LIGHT_BLUE },
  codeText: { flex: 1, fontSize: THEME.FONT_H6, color: THEME.BLUE_LABEL },
});
