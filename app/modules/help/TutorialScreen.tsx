/*
 * Lays out the help page from its props: films, then questions, then the loading state and the
 * footer. A list that is null or empty drops its whole section, heading included. Reading,
 * retrying and navigation are handed in by the container, so this component only decides what is
 * visible.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { AppConfig } from '@/services/session/types';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { AppFooter } from '@/shared/ui/screen/AppFooter';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { ListState } from '@/shared/ui/lists/ListState';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { CollapsibleSection } from './CollapsibleSection';
import { SupportPlayerCard, titleOf } from './SupportPlayerCard';
import type { useFetchTutorial } from './useFetchTutorial';

/**
 * Extending the hook's return type lets the container spread the hook's result into the props, and
 * the compiler reports it when the two drift apart.
 */
interface TutorialScreenProps extends ReturnType<typeof useFetchTutorial> {
  config: AppConfig | null;
  onSelectVideo: (link: string | null | undefined, name: string) => void;
  /**
   * The container leaves this undefined in the mainland edition, where the page is a main tab.
   */
  goBack?: () => void;
}

export function TutorialScreen({ faqs, videos, state, retry, config, onSelectVideo, goBack }: TutorialScreenProps) {
  const { language } = useHookLanguage();
  const paddingHorizontal = 12 + usePagePadding();
  // `state` is 'ready' as soon as both lists are non-null, even if they are empty or a later
  // refresh fails; the stored lists then stay without a notice. If only the questions have
  // arrived, they show with ListState below them. The last question goes without a border: of
  // three, the one with index 2.
  return (
    <View style={STYLES.containerNewBg}>
      <ArrowBackHeader title={strings('tutorial')} goBack={goBack} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.content, { paddingHorizontal }]}>
        {!!videos?.length && (
          <View style={styles.section}>
            <Text weight="bold" subheading style={styles.title}>
              {strings('Video')}
            </Text>
            {videos.map((video) => (
              <SupportPlayerCard key={video.key} item={video} onPress={() => onSelectVideo(video.url, titleOf(video, language))} />
            ))}
          </View>
        )}
        {!!faqs?.length && (
          <View style={styles.section}>
            <Text weight="bold" subheading style={styles.title}>
              FAQ
            </Text>
            <View style={[STYLES.shadow_facebook, styles.questions]}>
              {faqs.map((question, index) => (
                <CollapsibleSection key={question.key} items={question} noBorder={index === faqs.length - 1} />
              ))}
            </View>
          </View>
        )}
        {state !== 'ready' && <ListState state={state} onRetry={retry} />}
        <AppFooter config={config} />
      </ScrollView>
    </View>
  );
}

/**
 * `flexGrow: 1` lets short content fill the height of the screen, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  // On the mainland the tab bar lies over the end of the page.
  content: { flexGrow: 1, gap: 24, paddingTop: 16, paddingBottom: 120 },
  section: { gap: 12 },
  title: { fontSize: THEME.FONT_H4 },
  questions: { overflow: 'hidden', borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.WHITE },
});
