/*
 * Explains why the camera shows no picture and offers the one step that can help, if there is one.
 * The cause arrives as `access` and selects the title, the hint and the button.
 */
import { Platform, StyleSheet, View } from 'react-native';
import type { CameraAccess } from '@/platform/camera';
import { openApplicationSettings } from '@/platform/links';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * In a browser there is no button to the settings; the hint alone tells the person what to do.
 */
const isBrowser = Platform.OS === 'web';

/**
 * Needs an entry for each kind of access but `ready`. `as const` keeps the values as literal keys
 * for strings().
 */
const HINTS = { missing: 'withoutCamera', refused: isBrowser ? 'cameraInBrowser' : 'cameraInSettings', open: 'withoutCamera' } as const;

/** Shown where the camera's picture would be: why there is no picture, and what the person can do. */
export function NoCamera({ access, onAsk }: { access: Exclude<CameraAccess, 'ready'>; onAsk: () => void }) {
  // With `open` the system can still be asked, so the button calls onAsk. With `refused` outside a
  // browser it opens the application's settings, and with `missing` there is no button.
  return (
    <View style={styles.place}>
      <Glyph name="videocam-off-outline" size={48} color={THEME.WHITE_SUB_LIGHT} />
      <Text weight="bold" accessibilityRole="header" style={styles.title}>
        {strings(access === 'missing' ? 'Nocamerafound' : 'CameraPermissionHasBeenOff')}
      </Text>
      <Text style={styles.hint}>{strings(HINTS[access])}</Text>
      {access === 'open' && <Button label={strings('allowCamera')} onPress={onAsk} />}
      {access === 'refused' && !isBrowser && <Button label={strings('openSettings')} onPress={() => void openApplicationSettings()} />}
    </View>
  );
}

/**
 * The hint stops growing at a width of 420, which keeps its lines readable on wide screens.
 */
const styles = StyleSheet.create({
  // Leaves room for the back button in the corner.
  place: { ...STYLES.center, flex: 1, gap: 12, paddingVertical: 16, paddingHorizontal: 48 },
  title: { fontSize: THEME.FONT_H5, textAlign: 'center', color: THEME.WHITE },
  hint: { maxWidth: 420, textAlign: 'center', color: THEME.WHITE },
});
