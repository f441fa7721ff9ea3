/*
 * Draws a bar with an icon, a text and an optional button. The kind picks the first two from a
 * fixed table, while the button depends on the handler alone.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * The titles are keys of the catalogue, not texts. `as const` keeps them as literal types, and the
 * keys of this table are also the permitted kinds, so a new entry here is at once a new kind.
 */
const NOTICES = {
  paid: { icon: 'checkmark-circle', color: THEME.GREEN, title: 'Success' },
  offline: { icon: 'cloud-offline', color: THEME.SECONDARY, title: 'checkConnectTitle' },
} as const;

/** A notice below the payment page, with information that the payment page doesn't have. */
export function CheckoutNotice({ kind, onPress }: { kind: keyof typeof NOTICES; onPress?: () => void }) {
  const { icon, color, title } = NOTICES[kind];
  return (
    <SafeArea edges="safeBottom" role="status" style={styles.notice}>
      <View style={styles.row}>
        <Glyph name={icon} color={color} size={THEME.FONT_H2} />
        <Text weight="semi" style={styles.title}>
          {strings(title)}
        </Text>
        {onPress && <Button label={strings('viewDetail')} onPress={onPress} />}
      </View>
    </SafeArea>
  );
}

/**
 * The title takes the width that is left, which pushes the button to the far end.
 */
const styles = StyleSheet.create({
  notice: { ...STYLES.topShadow, backgroundColor: THEME.WHITE },
  row: { ...STYLES.rows, gap: 12, minHeight: 64, paddingVertical: 8, paddingHorizontal: 16 },
  title: { flex: 1, fontSize: THEME.FONT_H6 },
});
