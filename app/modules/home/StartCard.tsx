/*
 * Shows a card that explains what a declaration consists of and offers buttons to begin one. In
 * the global edition the buttons lead directly to `onCreateArrival` for an individual, a group or
 * an update. In the other edition the traveller first picks a category, and `openMenu` turns that
 * choice either into a new arrival or into the `CAMORFOREIGN` page.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { useEdition } from '@/shared/edition';
import { isCounterDevice } from '@/services/session/counter';
import { checkValidAuth } from '@/services/session/gate';
import type { TravellerCategory } from '@/shared/domain/formChoices';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/Button';
import { Glyph } from '@/shared/ui/Glyph';
import { IMAGES } from '@/shared/ui/images';
import { Picture } from '@/shared/ui/Picture';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

/** What one declaration holds. */
const PARTS = [
  ['id-card-outline', 'instructions1'],
  ['medkit-outline', 'instructions3'],
  ['briefcase-outline', 'instructions4'],
] as const;

/** Says what a traveller has to do before the journey, and begins it. */
export function StartCard() {
  const navigation = useNavigation<Navigation>();
  // Chooses between the two sets of buttons only; the explanation and the list of parts are the
  // same in both editions.
  const isGlobal = useEdition() === 'global';
  // Takes no argument, so the button's press event never reaches `onCreateArrival`. It is shared
  // by the global button and the first branch of `openMenu`.
  const begin = () => onCreateArrival(ADD_MENU.INDIVIDUAL_ARRIVAL, navigation);
  // The device is tested before the session, so `checkValidAuth` isn't asked when `begin` runs.
  // The category matters only on the second path: `openMenu('FOREIGN')` opens the page with
  // `cardType: 'FOREIGN'`, whereas `begin` has no use for it.
  const openMenu = (cardType: TravellerCategory) => {
    // What the menu lists isn't there at a counter.
    if (isCounterDevice()) begin();
    else if (checkValidAuth(navigation)) openRoute(navigation, 'CAMORFOREIGN', { cardType });
  };
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <Picture alt="" source={IMAGES.ADD_ARRIVAL} style={styles.picture} />
        <View style={STYLES.flx1}>
          <Text weight="bold" subheading style={styles.title}>
            {strings('applyEArrival')}
          </Text>
          <Text style={styles.text}>{strings('applyEArrivalDes')}</Text>
        </View>
      </View>
      <View style={styles.parts}>
        {PARTS.map(([icon, part]) => (
          <View key={part} style={styles.part}>
            <Glyph name={icon} color={THEME.LINK} />
            <Text style={styles.text}>{strings(part)}</Text>
          </View>
        ))}
      </View>
      {isGlobal ? (
        <>
          <Button label={strings('Submitnow')} onPress={begin} style={styles.button} />
          <Button kind="quiet" label={strings('SubmitgroupeArrival')} onPress={() => onCreateArrival(ADD_MENU.GROUP_ARRIVAL, navigation)} />
          <Button kind="quiet" label={strings('editEArrivalNote')} onPress={() => onCreateArrival(ADD_MENU.UPDATE_ARRIVAL, navigation)} />
        </>
      ) : (
        <>
          <Button label={strings('ForeignVisitor1')} onPress={() => openMenu('FOREIGN')} style={styles.button} />
          <Button kind="quiet" label={strings('DoredurunCitizen1')} onPress={() => openMenu('CAM')} />
        </>
      )}
    </View>
  );
}

/**
 * `flexShrink` on `text` lets a long translation wrap beside its glyph; React Native doesn't
 * shrink items by default, so it would otherwise run out of the row. The card's `gap` of 8
 * separates its blocks, and `parts` adds a margin of 8, which makes 16 above and below the list.
 */
const styles = StyleSheet.create({
  card: { ...STYLES.card, marginTop: 16, padding: 16, gap: 8 },
  top: { flexDirection: 'row', gap: 12 },
  picture: { width: 56, height: 56 },
  title: { fontSize: THEME.FONT_H5 },
  text: { flexShrink: 1, fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
  parts: { gap: 8, marginVertical: 8 },
  part: { ...STYLES.rows, gap: 8 },
  button: { minHeight: 48 },
});
