import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';

interface ScanHelpProps {
  /** Tells the person how to hold the passport. */
  hint: string;
  manualLabel: string;
  /** Opens the form to fill in by hand. Without this function there is no button for that. */
  onManual?: () => void;
  onSelectProfile?: () => void;
}

/** The lower half of the screen: how to hold the passport, and the buttons to continue without the camera. */
export function ScanHelp({ hint, manualLabel, onManual, onSelectProfile }: ScanHelpProps) {
  const padding = usePagePadding();
  return (
    <SafeArea edges="safeBottom" style={[styles.panel, { paddingHorizontal: 16 + padding }]}>
      <View style={styles.texts}>
        <Text weight="bold" accessibilityRole="header" style={styles.title}>
          {strings('mrzHow')}
        </Text>
        <Text style={styles.hint}>{hint}</Text>
      </View>
      <Picture source={IMAGES.MRZ_SAMPLE} alt={hint} contentFit="contain" style={styles.sample} />
      {onSelectProfile && <Button label={strings('selectProfile')} onPress={onSelectProfile} />}
      {onManual && <Button kind="quiet" label={manualLabel} onPress={onManual} />}
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  // On a low screen the camera's picture is smaller, so that there is room for the buttons.
  panel: { flexGrow: 1, gap: 12, padding: 16, paddingTop: 24 },
  texts: { gap: 4 },
  title: { fontSize: THEME.FONT_H4, textAlign: 'center' },
  hint: { fontSize: THEME.FONT_H6, textAlign: 'center', color: THEME.DARK_TEXT },
  sample: { flex: 1, minHeight: 0 },
});
