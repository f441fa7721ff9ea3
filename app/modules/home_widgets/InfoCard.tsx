/*
 * Draws one followed announcement as a gradient card with a pulsing badge on its corner. The kind
 * picks both the colours and the announcement, and the reader's language picks the texts out of
 * it. The announcement comes from a store that keeps the last one read, so the card can show
 * before the server has answered.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { pulsing } from '@/shared/ui/motion/moving';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useSubscribeAnnouncement } from './announcements';
import { PulsingBadge } from './PulsingBadge';

/**
 * The keys are also the kinds that the card accepts and hands to the subscription, so a new key
 * must be known there as well.
 */
const GROUNDS = {
  home_announcement: ['#A8326F', '#6D3FC0'],
  visa_announcement: ['rgb(0, 98, 178)', 'rgb(0, 112, 190)'],
} as const;

/** An announcement of the operator in the reader's language. Without a text in that language, nothing shows. */
export function InfoCard({ kind = 'home_announcement' }: { kind?: keyof typeof GROUNDS }) {
  const { language } = useHookLanguage();
  const announcement = useSubscribeAnnouncement(kind);
  // The field name is built from the language code: 'en' reads `description_en` and `title_en`. An
  // announcement that is null or not yet read gives undefined here.
  const description = announcement?.[`description_${language}`];
  const title = announcement?.[`title_${language}`];
  // An empty description counts as none, and a title alone shows nothing. The hooks above have
  // already run, so the announcement is still followed and the card appears once a text arrives.
  if (!description) return null;
  // The ground with the large sign comes first so that the texts are painted over it.
  return (
    <LinearGradient colors={GROUNDS[kind]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.card}>
      <View style={styles.ground}>
        <Glyph name="alert-circle-outline" size={100} color={THEME.WHITE} style={styles.sign} />
      </View>
      {!!title && (
        <Text weight="bold" style={styles.title}>
          {title}
        </Text>
      )}
      <Text weight="semi" style={styles.text}>
        {description}
      </Text>
      <PulsingBadge style={styles.badge} pulse={styles.pulse}>
        <Glyph name="alert" size={16} color={THEME.WHITE} />
      </PulsingBadge>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, marginTop: 12, marginHorizontal: 12, padding: 16, borderRadius: THEME.CARD_RADIUS },
  badge: { top: -8, right: -6, width: 28, height: 28, backgroundColor: THEME.SECONDARY },
  pulse: pulsing(0.8),
  // The edge of the card cuts off the large sign, but not the badge.
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: THEME.CARD_RADIUS },
  sign: { position: 'absolute', left: -14, bottom: -44, opacity: 0.27 },
  title: { fontSize: THEME.FONT_H5, color: THEME.WHITE },
  text: { fontSize: THEME.FONT_H7, color: THEME.WHITE },
});
