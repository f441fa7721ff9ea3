/*
 * Draws a gradient band with a back button and a title of one line, kept inside the top safe area.
 * The caller gives the title and the action for going back, and the same title is passed on to
 * usePageTitle.
 */
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';

interface MultiAppHeaderProps {
  title: string;
  goBack: () => void;
  /**
   * Without colours the band takes THEME.BLUE_LINE; the tabbed submission screen passes
   * THEME.CYAN_LINE.
   */
  colors?: LinearGradientProps['colors'];
}

/** A title on a coloured band. */
export function MultiAppHeader({ title, goBack, colors = THEME.BLUE_LINE }: MultiAppHeaderProps) {
  usePageTitle(title);
  return (
    <LinearGradient colors={colors} start={THEME.START_LINE_GRADIENT} end={THEME.END_LINE_GRADIENT}>
      <SafeArea edges="safeTop" style={styles.row}>
        <IconButton icon="chevron-back" label={strings('GoBack')} size={THEME.FONT_H2} onPress={goBack} />
        <Text weight="bold" numberOfLines={1} accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      </SafeArea>
    </LinearGradient>
  );
}

/**
 * The title takes the width that the button leaves, so a long one is cut short and doesn't push
 * the row wider.
 */
const styles = StyleSheet.create({
  row: { ...STYLES.rows, paddingHorizontal: 4, paddingBottom: 8 },
  title: { flex: 1, fontSize: THEME.FONT_H4 },
});
