import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { RecordRow } from '@/shared/domain/recordRows';
import { DetailInfoRow } from '@/shared/ui/texts/DetailInfoRow';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface RecordSectionProps {
  title: string;
  rows?: readonly RecordRow[];
  /** An additional style for the labels. */
  labelStyle?: StyleProp<TextStyle>;
}

/** A card with a heading, for a part of a record that can only be read. The children stand below the rows. */
export const RecordSection = ({ title, rows = [], labelStyle, children }: PropsWithChildren<RecordSectionProps>) => (
  <View style={[STYLES.section, styles.card]}>
    <Text weight="bold" subheading style={styles.title}>
      {title}
    </Text>
    {rows.map(([label, value], index) => (
      <DetailInfoRow key={label} title={label} value={value} isLast={index === rows.length - 1} style={labelStyle} />
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { marginTop: 0, paddingVertical: 4 },
  title: { marginHorizontal: 16, paddingVertical: 12, fontSize: THEME.FONT_H5, color: THEME.ACTIVE_LABEL },
});
