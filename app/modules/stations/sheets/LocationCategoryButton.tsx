/*
 * Draws a rounded button with the icon and the name of one station kind, highlighted when active.
 * It keeps no state: the parent decides which kind is active and reacts to the press.
 */
import { StyleSheet } from 'react-native';
import type { StationKind } from '@/shared/domain/stations/stationKinds';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface LocationCategoryButtonProps {
  kind: StationKind;
  isActive: boolean;
  onPress: () => void;
}

/** A button for one kind of station. */
export function LocationCategoryButton({ kind, isActive, onPress }: LocationCategoryButtonProps) {
  // The language forms the name of the property that is read, such as en_name for "en". A kind
  // without a name in that language falls back to its plain name.
  const { language } = useHookLanguage();
  // Icon and text share this colour, so both stay readable when the background changes.
  const color = isActive ? THEME.WHITE : THEME.TEXT;
  return (
    <PressableScale aria-pressed={isActive} onPress={onPress} style={[styles.button, isActive && styles.active]}>
      <Glyph set="material" name={kind.icon} color={color} />
      <Text weight="semi" style={[styles.name, { color }]}>
        {kind[`${language}_name`] || kind.name}
      </Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  button: { ...STYLES.rows, gap: 8, minHeight: 44, paddingHorizontal: 14, borderRadius: 22, backgroundColor: THEME.SEARCH_BG },
  active: { backgroundColor: THEME.LINK },
  name: { fontSize: THEME.FONT },
});
