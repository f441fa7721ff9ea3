import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { onSignOut } from '@/services/session/signOut';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { switchFlag } from '@/shared/ui/Flag';
import { Glyph } from '@/shared/ui/Glyph';
import { IconButton } from '@/shared/ui/IconButton';
import { IMAGES } from '@/shared/ui/images';
import { LanguageSheet } from '@/shared/ui/LanguageSheet';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { Picture } from '@/shared/ui/Picture';
import type { PopupModalHandle } from '@/shared/ui/PopupModal';
import { PressableScale } from '@/shared/ui/PressableScale';
import { SafeArea } from '@/shared/ui/SafeArea';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { useIsOffline } from '@/shared/ui/useIsOffline';

interface HomeHeaderProps {
  /** The page has moved below it. */
  isScrolled: boolean;
  /** Reads the code of the web portal's sign-in page; without it there is no button. */
  onQrCode?: () => void;
  /** Holding the logo signs out. */
  hasSignOut: boolean;
}

const HOLD = 3_000;

/** Lies over the top of the page: clear at first, and a bar as soon as the page moves below it. */
export function HomeHeader({ isScrolled, onQrCode, hasSignOut }: HomeHeaderProps) {
  const { language } = useHookLanguage();
  const isOffline = useIsOffline();
  const languages = useRef<PopupModalHandle>(null);
  return (
    <>
      <View style={styles.header}>
        <MovingView style={[styles.ground, { opacity: isScrolled ? 1 : 0 }]} />
        <SafeArea edges="safeTop">
          <View style={styles.row}>
            <Pressable accessible={false} tabIndex={-1} delayLongPress={HOLD} onLongPress={hasSignOut ? onSignOut : undefined}>
              <Picture alt="" source={IMAGES.WEXMORLOGO_WHITE} contentFit="contain" style={styles.logo} />
            </Pressable>
            <Text weight="bold" accessibilityRole="header" numberOfLines={1} style={styles.title}>
              Orvanta
            </Text>
            {onQrCode && <IconButton icon="qr-code" label={strings('scanQrCode')} size={20} color={THEME.WHITE} onPress={onQrCode} style={styles.round} />}
            <PressableScale accessibilityLabel={strings('chooseLanguage')} onPress={() => languages.current?.open()} style={styles.round}>
              {switchFlag(language)}
            </PressableScale>
          </View>
          {isScrolled && isOffline && (
            <View aria-hidden style={styles.offline}>
              <Glyph name="cloud-offline-outline" size={16} color={THEME.WHITE} />
              <Text weight="semi" style={styles.offlineText}>
                {strings('checkConnectTitle')}
              </Text>
            </View>
          )}
        </SafeArea>
      </View>
      <LanguageSheet ref={languages} />
    </>
  );
}

const styles = StyleSheet.create({
  header: { ...STYLES.absoluteTop, pointerEvents: 'box-none' },
  ground: { ...StyleSheet.absoluteFill, ...moving(200, 'opacity'), backgroundColor: '#0B4DA2', pointerEvents: 'none' },
  row: { ...STYLES.rows, gap: 8, height: 56, paddingHorizontal: 12 },
  logo: { width: 36, height: 36 },
  /** The page's own line about it has gone with the page. */
  offline: { ...STYLES.rows, justifyContent: 'center', gap: 8, minHeight: 28, backgroundColor: 'rgba(32,33,36,.85)' },
  offlineText: { fontSize: THEME.FONT_S, color: THEME.WHITE },
  title: { ...STYLES.text_light_shadow, flex: 1, fontSize: THEME.FONT_H3, color: THEME.WHITE },
  round: { ...STYLES.center, width: 44, height: 44, borderRadius: 22, backgroundColor: 'rgba(0,0,0,.2)' },
});
