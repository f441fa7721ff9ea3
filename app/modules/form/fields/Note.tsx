import { StyleSheet } from 'react-native';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

/** An explanation between the fields of a card. */
export const Note = ({ children }: { children: string }) => <Text style={styles.note}>{children}</Text>;

const styles = StyleSheet.create({ note: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT, paddingHorizontal: 16, paddingVertical: 12 } });
