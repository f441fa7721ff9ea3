import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { onSignOut } from '@/services/session/signOut';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { switchFlag } from '@/shared/ui/pictures/Flag';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { IMAGES } from '@/shared/ui/pictures/images';
import { LanguageSheet } from '@/shared/ui/popups/LanguageSheet';
import type { Follow } from '@/shared/ui/motion/follow';
import { FollowingView, type Scrolling } from '@/shared/ui/motion/scrolling';
import { Picture } from '@/shared/ui/pictures/Picture';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';

interface HomeHeaderProps {
  /** The scroll position of the page below the header. */
  scrolling: Scrolling;
  /** Scans the code of the web portal's sign-in page. Without this function there is no button for it. */
  onQrCode?: () => void;
  /** Whether a long press on the logo signs the person out. */
  hasSignOut: boolean;
}

const HOLD = 3_000;

/** After this scroll distance the header has become a bar, which is lower by `LIFT`. */
const OVER = 50;
const LIFT = 4;

const NAME: Follow = { over: OVER, opacity: [1, 0] };
const BAR: Follow = { over: OVER, opacity: [0, 1], lift: LIFT };
const BUTTONS: Follow = { over: OVER, lift: LIFT / 2 };

/** The header over the top of the page. It is transparent at first and becomes a bar when the page is scrolled. */
export function HomeHeader({ scrolling, onQrCode, hasSignOut }: HomeHeaderProps) {
  const { language } = useHookLanguage();
  const isOffline = useIsOffline();
  usePageTitle(strings('home'));
  const languages = useRef<PopupModalHandle>(null);
  return (
    <>
      <View style={styles.header}>
        <FollowingView aria-hidden scrolling={scrolling} follow={BAR} style={styles.bar}>
          <SafeArea edges="safeTop" style={styles.ground}>
            <Text weight="bold" numberOfLines={1} style={styles.barTitle}>
              Orvanta
            </Text>
          </SafeArea>
          {isOffline && (
            <View style={styles.offline}>
              <Glyph name="cloud-offline-outline" size={16} color={THEME.WHITE} />
              <Text weight="semi" style={styles.offlineText}>
                {strings('checkConnectTitle')}
              </Text>
            </View>
          )}
        </FollowingView>
        <SafeArea edges="safeTop" style={styles.row}>
          <FollowingView scrolling={scrolling} follow={NAME} style={styles.name}>
            <Pressable accessible={false} tabIndex={-1} delayLongPress={HOLD} onLongPress={hasSignOut ? onSignOut : undefined}>
              <Picture alt="" source={IMAGES.WEXMORLOGO_WHITE} contentFit="contain" style={styles.logo} />
            </Pressable>
            <Text weight="bold" accessibilityRole="header" numberOfLines={1} style={styles.title}>
              Orvanta
            </Text>
          </FollowingView>
          <FollowingView scrolling={scrolling} follow={BUTTONS} style={styles.buttons}>
            {onQrCode && <IconButton icon="qr-code" label={strings('scanQrCode')} size={20} color={THEME.WHITE} onPress={onQrCode} style={styles.round} />}
            <PressableScale accessibilityLabel={strings('chooseLanguage')} onPress={() => languages.current?.open()} style={styles.round}>
              {switchFlag(language)}
            </PressableScale>
          </FollowingView>
        </SafeArea>
      </View>
      <LanguageSheet ref={languages} />
    </>
  );
}

const HEIGHT = 56;

const styles = StyleSheet.create({
  header: { ...STYLES.absoluteTop, pointerEvents: 'box-none' },
  bar: { ...STYLES.absoluteTop, pointerEvents: 'none' },
  ground: { backgroundColor: '#0B4DA2' },
  barTitle: { height: HEIGHT - LIFT, marginTop: LIFT, lineHeight: HEIGHT - LIFT, fontSize: THEME.FONT_H5, textAlign: 'center', color: THEME.WHITE },
  /** The page also has a line about the missing connection, but by now that line has been scrolled away. */
  offline: { ...STYLES.rows, justifyContent: 'center', gap: 8, minHeight: 28, backgroundColor: THEME.VEIL },
  offlineText: { fontSize: THEME.FONT_S, color: THEME.WHITE },
  row: { flexDirection: 'row', paddingHorizontal: 12, pointerEvents: 'box-none' },
  name: { ...STYLES.rows, flex: 1, gap: 8, height: HEIGHT },
  logo: { width: 36, height: 36 },
  title: { ...STYLES.text_light_shadow, flex: 1, fontSize: THEME.FONT_H3, color: THEME.WHITE },
  buttons: { ...STYLES.rows, gap: 8, height: HEIGHT },
  round: { ...STYLES.center, width: 44, height: 44, borderRadius: 22, backgroundColor: 'rgba(0,0,0,.2)' },
});
