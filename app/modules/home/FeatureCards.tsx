/*
 * Shows two picture cards in a row that scrolls sideways, with a quieter button for groups below.
 * Both cards start the same individual arrival through `onCreateArrival`; they differ in picture,
 * texts and colours, and the choice between them isn't passed on. The button starts a group
 * arrival in the same way.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PictureCard } from '@/shared/ui/pictures/PictureCard';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { useWordsWidth } from '@/shared/ui/texts/useWordsWidth';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * `as const` keeps the literal types, so the names still fit the picture and text keys they are
 * used as. `title` is also the React key and must stay unique.
 */
const CARDS = [
  { image: 'CARD_FOREIGNER', title: 'ForeignerVisitor', description: 'ForeignerVisitorDes', isLight: false },
  { image: 'SEA_BACKGROUND', title: 'DoredurunCitizen1', description: 'DoredurunCitizen1Des', isLight: true },
] as const;

/** The cards with which a traveller begins a declaration. */
export function FeatureCards() {
  const navigation = useNavigation<Navigation>();
  // Used twice: drawn in each card, where it is hidden from screen readers, and joined with the
  // card's title for the `action` property, so that the two cards can be told apart by their
  // action.
  const action = strings('Submitnow');
  // Worked out once for both cards and placed after `styles.card`, so it wins wherever both set
  // the same property.
  const width = useWordsWidth(225);
  return (
    <>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {CARDS.map(({ image, title, description, isLight }) => (
          <PictureCard
            key={title}
            image={image}
            label={strings('Individualsubmissions')}
            title={strings(title)}
            description={strings(description)}
            isLight={isLight}
            action={`${action}: ${strings(title)}`}
            onPress={() => onCreateArrival(ADD_MENU.INDIVIDUAL_ARRIVAL, navigation)}
            style={[styles.card, width]}
          >
            <View aria-hidden style={styles.action}>
              <Text weight="bold" style={isLight ? styles.onLight : styles.onDark}>
                {action}
              </Text>
              <Glyph name="chevron-forward" size={THEME.FONT_H6} color={isLight ? THEME.BLUE_LABEL : THEME.WHITE} />
            </View>
          </PictureCard>
        ))}
      </ScrollView>
      <Button kind="quiet" label={strings('SubmitgroupeArrival')} onPress={() => onCreateArrival(ADD_MENU.GROUP_ARRIVAL, navigation)} style={styles.group} />
    </>
  );
}

/**
 * The cards get their distance from the row and not from margins of their own: 12 on each side and
 * a gap of 12 leave the screen width less 36 for the two. The `action` row ignores touches, so a
 * press on it reaches the card beneath.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 1, gap: 12, paddingHorizontal: 12 },
  // On a wide screen the two cards share a row.
  card: { flexGrow: 1, minHeight: 280, marginTop: 12, marginHorizontal: 0 },
  action: { ...STYLES.rows, justifyContent: 'flex-end', gap: 4, paddingHorizontal: 16, paddingBottom: 16, pointerEvents: 'none' },
  group: { marginTop: 12, marginHorizontal: 12 },
  onDark: { fontSize: THEME.FONT_H6, color: THEME.WHITE },
  onLight: { fontSize: THEME.FONT_H6, color: THEME.BLUE_LABEL },
});
