/*
 * Puts the contact card first and then one question card for each entry of CARDS, in a single
 * scrolling column. A press on a question card calls openHotlinePage with the entry's page and its
 * translated title, and the returned promise goes back to the card, which is busy meanwhile. The
 * edition decides only which header is shown: a plain one for the global edition, otherwise one
 * that also gets the user.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { openHotlinePage } from '@/services/hotline';
import { useAuthStore } from '@/services/session/store';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { ArrowBackHeaderForMenu } from '@/shared/ui/headers/ArrowBackHeaderForMenu';
import { IMAGES } from '@/shared/ui/pictures/images';
import { OfflineLine } from '@/shared/ui/texts/OfflineLine';
import { STYLES } from '@/shared/ui/theme/styles';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { AskQuestionCard } from './AskQuestionCard';
import { CardHotline } from './CardHotline';

/**
 * The order here is the order on the screen. `title`, `description` and `button` are keys for
 * strings() and not texts, so a new entry needs translations as well. `page` is also the React key
 * and must stay unique. `as const` keeps the exact literals as types instead of widening them to
 * string.
 */
const CARDS = [
  { page: 'HELP_CENTER', title: 'HelpCenter', description: 'HelpCenterDes', button: 'GoNow', image: IMAGES.HOTLINE_CALL, isRGBA: true },
  { page: 'POLICE_REPORT', title: 'FileaPoliceReport', description: 'FileaPoliceReportDes', button: 'Reportnow', image: IMAGES.HOTLINE3, isRGBA: true },
  { page: 'COMPLAINT', title: 'FileaComplaint', description: 'FileaComplaintDes', button: 'Submitnow', image: IMAGES.HOTLINE1, isRGBA: false },
  { page: 'QUESTION', title: 'Haveaquestion', description: 'HaveaquestionDes', button: 'Asknow', image: IMAGES.HOTLINE2, isRGBA: false },
] as const;

/** The route "HOTLINE_LISTING": phone numbers, and the hotline's web pages, which are told who the person is. */
export function HotlineListing() {
  const navigation = useNavigation<Navigation>();
  const user = useAuthStore((state) => state.user);
  const isGlobal = useEdition() === 'global';
  const paddingHorizontal = usePagePadding();

  // `look` is what remains of an entry, `image` and `isRGBA`, and these names must match the props
  // of AskQuestionCard because they are spread into it. The press handler has to return the
  // promise, or the card couldn't tell when the opening ends. OfflineLine stands outside the
  // ScrollView, so it doesn't scroll away.
  return (
    <View style={STYLES.containerNewBg}>
      {isGlobal ? (
        <ArrowBackHeader title={strings('hot_line')} goBack={navigation.goBack} />
      ) : (
        <ArrowBackHeaderForMenu title={strings('hot_line')} user={user} goBack={navigation.goBack} />
      )}
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.content, { paddingHorizontal: 12 + paddingHorizontal }]}>
        <CardHotline />
        {CARDS.map(({ page, title, description, button, ...look }) => (
          <AskQuestionCard
            key={page}
            {...look}
            bigText={strings(title)}
            smallText={strings(description)}
            buttonText={strings(button)}
            onPress={() => openHotlinePage(navigation, page, strings(title))}
          />
        ))}
      </ScrollView>
      <OfflineLine text="offlineHotline" />
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, paddingTop: 12, paddingBottom: 80 } });
