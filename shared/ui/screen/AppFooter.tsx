import { Pressable, StyleSheet, View } from 'react-native';
import { deviceInformation } from '@/platform/device';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { IMAGES } from '../pictures/images';
import { getLook } from '../theme/looks';
import { Picture } from '../pictures/Picture';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import { wholeAddress } from '../pictures/thumbnails';

interface AppFooterProps {
  /** The logos in the remote configuration. The mainland edition always shows the same logos. */
  config?: { hide_mot_logo?: boolean; extra_logos?: string[] } | null;
  hide_logos?: boolean;
  /** Draws white texts, for a dark background. */
  isWhite?: boolean;
  /** Called when somebody has held the version for a second. */
  onVersionLongPress?: () => void;
}

/** The end of a long page, with the logos of the authorities behind the app and its version. */
export function AppFooter({ config, hide_logos, isWhite, onVersionLongPress }: AppFooterProps) {
  const colour = { color: isWhite ? THEME.WHITE_SUB : THEME.DARK_TEXT };
  return (
    <View style={styles.footer}>
      {!hide_logos && (
        <View style={styles.logos}>
          {logos(config).map((logo) => (
            <Picture alt="" key={logo} source={typeof logo === 'string' ? wholeAddress(logo) : logo} style={styles.logo} />
          ))}
        </View>
      )}
      <Text style={[styles.text, colour]}>{strings('copyRight')}</Text>
      <Pressable disabled={!onVersionLongPress} delayLongPress={1000} onLongPress={onVersionLongPress} style={styles.version}>
        <Text style={[styles.text, colour]}>{`${withColon(strings('version'))}${deviceInformation.version}`}</Text>
      </Pressable>
    </View>
  );
}

function logos(config: AppFooterProps['config']): (number | string)[] {
  const fixed = [IMAGES.WEXMORLOGO, IMAGES.CUSTOM_LOGO, IMAGES.HEALTH_LOGO];
  if (!getLook().hasMoreLogos) return fixed;
  const others = Array.isArray(config?.extra_logos) ? config.extra_logos : [];
  return [...fixed, ...(config?.hide_mot_logo ? [] : [IMAGES.MOT_LOGO]), ...others];
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  logos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
  logo: { width: 42, height: 42, borderRadius: 21 },
  text: { fontSize: THEME.FONT_S, textAlign: 'center' },
  version: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
});
