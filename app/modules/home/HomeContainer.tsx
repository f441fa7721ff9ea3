/*
 * Lays out the home screen: a picture at the back, a scrolling page over it and the header on top.
 * One scroll position from `useScrolling` is fed by the page and followed by both the picture and
 * the header. The edition and the kind of device decide which menu, cards and footer appear, while
 * the session decides which notices show and whether the cards must wait for the traveller's
 * records. Larger parts come through `latePart`, so their modules are requested by a loader and
 * not by a static import.
 */
import { StatusBar } from 'expo-status-bar';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { journey } from '@/app/journey';
import { latePart } from '@/app/latePart';
import { openApplicationSettings } from '@/platform/links';
import { useEdition } from '@/shared/edition';
import { isCounterDevice, ownAccountOf } from '@/services/session/counter';
import { openSignIn } from '@/services/session/gate';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import type { Follow } from '@/shared/ui/motion/follow';
import { FollowingView, ScrollingPage, useScrolling } from '@/shared/ui/motion/scrolling';
import { OfflineLine } from '@/shared/ui/texts/OfflineLine';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { QuietLine } from '@/shared/ui/texts/QuietLine';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { FeatureCards } from './FeatureCards';
import { HomeHeader } from './HomeHeader';
import { HomeMenu } from './HomeMenu';
import { DeclarationCards } from './DeclarationCards';
import { useLiveSession } from './useLiveSession';

/**
 * Both loaders import the same module, which is evaluated once, and each takes one named export
 * from it. An export renamed there must be renamed here too.
 */
const BackgroundSync = latePart(async () => (await import('./BackgroundSync')).BackgroundSync);
const ReferenceLists = latePart(async () => (await import('./BackgroundSync')).ReferenceLists);

/**
 * These three go through `journey()` and pick their component from its `home_widgets` group, so
 * the names must match what that group exports.
 */
const HomeRecords = latePart(async () => (await journey()).home_widgets.HomeRecords);
const HomeMore = latePart(async () => (await journey()).home_widgets.HomeMore);
const HomeFooter = latePart(async () => (await journey()).home_widgets.HomeFooter);

/** The picture grows when the page is pulled down or scrolled over it. */
const BACKDROP: Follow = { over: 100, bothWays: true, scale: 1.2 };
/**
 * Names no scale, opacity or lift, so on tablets and foldables the picture isn't given the growth
 * of `BACKDROP`.
 */
const STILL: Follow = { over: 1 };

/** On phones with a lower window than this, the picture is smaller, so that there is room for the code of a declaration. */
const LOW_WINDOW = 700;

/**
 * The order of the children is the order of the layers: the picture comes before the page and the
 * header last, so the sheet slides over the picture and the header stays in front. In the global
 * edition a traveller's device gets `HomeMenu`, `FeatureCards` and `HomeMore`, and a counter gets
 * `DeclarationCards` and `HomeFooter`. The mainland edition gets `DeclarationCards` with neither
 * of the two endings.
 */
export function HomeContainer() {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  // Its subscriptions last as long as this component is mounted. The account is followed in the
  // global edition only, the configuration in both.
  useLiveSession(edition);
  // The returned language isn't needed. The call ties this component to the language, because
  // `strings` is a plain function and can't cause a new render by itself.
  useHookLanguage();
  const isGlobal = edition === 'global';
  const isCounter = useAuthStore(isCounterDevice);
  // Decides two things: which text the offline line shows, and whether the cards have to wait for
  // `isRead`.
  const hasRecords = useAuthStore(ownAccountOf) !== '';
  // The request to sign in again shows only with a connection; without one, the offline line is
  // the notice that matters.
  const isEnded = useAuthStore((state) => state.isEnded);
  const isOffline = useIsOffline();
  // Set by `HomeRecords` through `onRead`. At a counter `HomeRecords` isn't rendered and nothing
  // sets this, so the cards there depend on `hasRecords` being false.
  const [isRead, setRead] = useState(false);
  const { homeRef, isTablet, isFoldable } = useOrientation();
  // The page, the picture and the header must share this one object. With a second one, the header
  // or the picture would no longer move with the page.
  const scrolling = useScrolling();
  // A window 699 high counts as low, one of 700 doesn't. It is read from the live window size, so
  // turning the phone can change it. The tablet sizes go first, so a low tablet window still gets
  // the tall picture.
  const isLow = useWindowDimensions().height < LOW_WINDOW;
  return (
    <View style={STYLES.containerPrimary}>
      <StatusBar style="light" />
      {isGlobal && <BackgroundSync />}
      <ReferenceLists />
      <View style={styles.pulledDown} />
      <FollowingView
        scrolling={scrolling}
        follow={isTablet || isFoldable ? STILL : BACKDROP}
        style={[styles.backdrop, isTablet ? styles.tallBackdrop : isLow && styles.lowBackdrop]}
      >
        <Picture
          alt=""
          source={IMAGES[isGlobal && isCounter ? 'BG_COUNTER' : 'BG_HOME']}
          contentFit="cover"
          contentPosition={{ top: '34%' }}
          style={StyleSheet.absoluteFill}
        />
      </FollowingView>
      <ScrollingPage
        ref={homeRef}
        scrollEventThrottle={16}
        onScroll={scrolling.onScroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <SafeArea edges="safeTop" style={[styles.head, isTablet ? styles.tallHead : isLow && styles.lowHead]}>
          <OfflineLine text={hasRecords ? 'offlineHome' : 'offlineForm'}>
            {/* The phone's settings may forbid the app to use mobile data. */}
            {Platform.OS !== 'web' && <LineLink text={strings('OpenSettings')} onPress={() => void openApplicationSettings()} />}
          </OfflineLine>
          <QuietLine isShown={isEnded && !isOffline} icon="log-in-outline" text={strings('signInAgain')}>
            <LineLink text={strings('signIn')} onPress={() => openSignIn(navigation)} />
          </QuietLine>
        </SafeArea>
        <View style={[styles.sheet, { paddingHorizontal: usePagePadding() }]}>
          <View style={styles.column}>
            {isGlobal && !isCounter && <HomeMenu />}
            {!isCounter && <HomeRecords onRead={setRead} />}
            {/* The traveller's own records appear above these cards and would push them down, so the cards wait for the records. */}
            {(isRead || !hasRecords) && (
              <>
                <Text weight="bold" subheading style={styles.heading}>
                  {strings('Features')}
                </Text>
                {isGlobal && !isCounter ? <FeatureCards /> : <DeclarationCards />}
                {isGlobal && (isCounter ? <HomeFooter /> : <HomeMore />)}
              </>
            )}
          </View>
        </View>
      </ScrollingPage>
      <HomeHeader scrolling={scrolling} hasSignOut={isGlobal} onQrCode={isGlobal && !isCounter ? () => openRoute(navigation, 'SCAN_QR') : undefined} />
    </View>
  );
}

/**
 * A pressable line of text with an arrow, used inside the two notices over the picture, hence the
 * white. It expects text that is already translated. The minimum height of 44 keeps the small text
 * easy to hit.
 */
const LineLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <PressableScale accessibilityRole="button" onPress={onPress} style={styles.link}>
    <Text weight="semi" style={styles.linkText}>
      {text}
    </Text>
    <Glyph name="chevron-forward" size={THEME.FONT_H6} color={THEME.WHITE} />
  </PressableScale>
);

/**
 * Picture and head heights belong together in pairs: 218 and 184, 384 and 350, 146 and 112. The
 * picture is 34 higher each time, so that it reaches behind the rounded upper corners of the
 * sheet. Change both numbers of a pair together.
 */
const styles = StyleSheet.create({
  link: { ...STYLES.rows, gap: 4, minHeight: 44 },
  linkText: { fontSize: THEME.FONT_P, color: THEME.WHITE },
  /** iPhones let people pull the page down, away from the picture. This colour fills the gap. */
  pulledDown: { ...STYLES.absoluteTop, height: 500, backgroundColor: '#15397C' },
  backdrop: { ...STYLES.absoluteTop, height: 218, transformOrigin: 'top' },
  content: { flexGrow: 1 },
  head: { height: 184, paddingTop: 16 },
  // The picture grows with the width. If it were lower, its towers would be cut off.
  tallBackdrop: { height: 384 },
  tallHead: { height: 350 },
  lowBackdrop: { height: 146 },
  lowHead: { height: 112 },
  heading: { marginTop: 20, marginHorizontal: 16, fontSize: THEME.FONT_H5 },
  column: { width: '100%', maxWidth: 760, alignSelf: 'center' },
  sheet: {
    flexGrow: 1,
    /** Leaves room for the tab bar. */
    paddingBottom: 120,
    borderTopLeftRadius: THEME.HOME_SCREEN_BORDER,
    borderTopRightRadius: THEME.HOME_SCREEN_BORDER,
    backgroundColor: THEME.BACKGROUND_PRIMARY,
  },
});
