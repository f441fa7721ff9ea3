import { StatusBar } from 'expo-status-bar';
import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { latePart } from '@/app/latePart';
import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { IMAGES } from '@/shared/ui/images';
import { OfflineLine } from '@/shared/ui/OfflineLine';
import { useOrientation } from '@/shared/ui/OrientationProvider';
import { Picture } from '@/shared/ui/Picture';
import { SafeArea } from '@/shared/ui/SafeArea';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { usePagePadding } from '@/shared/ui/usePagePadding';
import { StartCard } from './StartCard';
import { useLiveSession } from './useLiveSession';

const BackgroundSync = latePart(async () => (await import('./BackgroundSync')).BackgroundSync);

/** A traveller's own declarations may push the first card down, so that waits for them. A guest has none. */
const HomeDeclarations = latePart(
  async () => (await import('@/app/modules/travel')).HomeDeclarations,
  function StartAlone({ children }: PropsWithChildren) {
    return useAuthStore(ownAccountOf) ? null : children;
  },
);

export function HomeContainer() {
  const edition = useEdition();
  useLiveSession(edition);
  useHookLanguage();
  const hasRecords = useAuthStore(ownAccountOf) !== '';
  const { homeRef, isTablet } = useOrientation();
  return (
    <View style={STYLES.containerPrimary}>
      <StatusBar style="light" />
      {edition === 'global' && <BackgroundSync />}
      <Picture alt="" source={IMAGES.BG_HOME} contentFit="cover" contentPosition={{ top: '34%' }} style={[styles.backdrop, isTablet && styles.tallBackdrop]} />
      <ScrollView ref={homeRef} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <SafeArea edges="safeTop" style={[styles.head, isTablet && styles.tallHead]}>
          <Text weight="bold" accessibilityRole="header" style={styles.title}>
            Orvanta
          </Text>
          <OfflineLine text={hasRecords ? 'offlineHome' : 'offlineForm'} />
        </SafeArea>
        <View style={[styles.sheet, { paddingHorizontal: usePagePadding() }]}>
          <View style={styles.column}>
            <HomeDeclarations>
              <StartCard />
            </HomeDeclarations>
          </View>
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...STYLES.absoluteTop, height: 250 },
  content: { flexGrow: 1 },
  head: { height: 216, paddingTop: 16 },
  // The picture grows with the width: lower, and its towers would lose their tops.
  tallBackdrop: { height: 384 },
  tallHead: { height: 350 },
  title: { ...STYLES.text_light_shadow, paddingHorizontal: 16, fontSize: THEME.FONT_H2, color: THEME.WHITE },
  column: { width: '100%', maxWidth: 760, alignSelf: 'center' },
  sheet: {
    flexGrow: 1,
    /** Clear of the tab bar. */
    paddingBottom: 120,
    borderTopLeftRadius: THEME.HOME_SCREEN_BORDER,
    borderTopRightRadius: THEME.HOME_SCREEN_BORDER,
    backgroundColor: THEME.BACKGROUND_PRIMARY,
  },
});
