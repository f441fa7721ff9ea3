/*
 * Lays out the hotline's name, picture and description above a grid of actions, with a quiet
 * button below that leads to the full listing. Each row of a fixed table is spread into one button
 * component, and the row's data alone decides what a press does. A row with a page opens that page
 * through the navigation, and a row without one opens a sheet of phone numbers. The busy state is
 * asked for in each button, not in the card.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { type HotlinePage, openHotlinePage } from '@/services/hotline';
import { callNumber } from '@/services/links';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { type Navigation, openRoute } from '@/shared/routes';
import { openActionSheet } from '@/shared/ui/popups/actionSheet';
import { Button } from '@/shared/ui/buttons/Button';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { HOTLINE_NUMBERS } from '@/shared/ui/hotlineNumbers';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useBusy } from '@/shared/ui/buttons/useBusy';

/**
 * Also the props of ActionButton, since a row is spread into it. A field added here reaches the
 * button without further wiring.
 */
interface Action {
  icon: GlyphName;
  /**
   * Serves as the React key in the list too, so no two rows may share a label.
   */
  label: TextKey;
  /** The page of the hotline to open. Without a page, the hotline's phone numbers are offered. */
  page?: { name: HotlinePage; title: TextKey };
}

/**
 * The order here is the order on the screen. A button takes half the width, so four rows make two
 * lines: complaint and report above, call and question below.
 */
const ACTIONS: readonly Action[] = [
  { icon: 'alert-circle', label: 'file_complaint', page: { name: 'COMPLAINT', title: 'FileaComplaint' } },
  { icon: 'clipboard', label: 'file_report', page: { name: 'POLICE_REPORT', title: 'FileaPoliceReport' } },
  { icon: 'call', label: 'callNow' },
  { icon: 'chatbox-ellipses', label: 'ask_question', page: { name: 'QUESTION', title: 'Haveaquestion' } },
];

/**
 * The sheet shows the `phoneDisplay` of each entry, but the call uses the `phone` of the chosen
 * one. Both must therefore stand in every entry of the list. Nothing waits for the outcome of the
 * call.
 */
const callArrayPhone = () => openActionSheet({ items: HOTLINE_NUMBERS, field: 'phoneDisplay', onSelectedItem: ({ phone }) => void callNumber(phone) });

/** The police hotline, with its web pages, its phone numbers, and a list of everything it offers. */
export function HotlineCardV3() {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={styles.card}>
      <Text weight="semi" style={styles.service}>
        {strings('Ostrevane')}
      </Text>
      <Text weight="bold" subheading style={styles.title}>
        {strings('hot_line')}
      </Text>
      <Picture alt="" source={IMAGES.HOTLINE_APPLE} contentFit="contain" style={styles.picture} />
      <Text style={styles.text}>{strings('hot_line_description')}</Text>
      <View style={styles.actions}>
        {ACTIONS.map((action) => (
          <ActionButton key={action.label} {...action} />
        ))}
      </View>
      <Button kind="quiet" label={strings('LearnMore')} onPress={() => openRoute(navigation, 'HOTLINE_LISTING')} />
    </View>
  );
}

function ActionButton({ icon, label, page }: Action) {
  const navigation = useNavigation<Navigation>();
  // The title is looked up at the press, so the opened page gets it in the language of that
  // moment.
  const [isOpening, open] = useBusy(async () => (page ? openHotlinePage(navigation, page.name, strings(page.title)) : callArrayPhone()));
  // While the action is opening, the button takes no second press and a spinner replaces the icon.
  // The round sign has a fixed size, so the swap doesn't move the label.
  return (
    <PressableScale disabled={isOpening} aria-busy={isOpening} onPress={open} style={styles.action}>
      <View style={styles.sign}>{isOpening ? <Spinner color={THEME.LINK} /> : <Glyph name={icon} color={THEME.LINK} />}</View>
      <Text weight="semi" style={styles.label}>
        {strings(label)}
      </Text>
    </PressableScale>
  );
}

/**
 * Two actions of 50% fill a line exactly, so a column gap in `actions` would push every button
 * onto a line of its own. The negative margin of `service` cancels the card's gap of 8 and keeps
 * the two headings together. The picture's height follows its width: 336 wide gives 70 high, and
 * from 480 on the limit of 100 holds.
 */
const styles = StyleSheet.create({
  card: { ...STYLES.card, marginTop: 16, padding: 16, gap: 8 },
  service: { marginBottom: -8, fontSize: THEME.FONT_S, color: THEME.DARK_TEXT },
  title: { fontSize: THEME.FONT_H5 },
  picture: { width: '100%', maxHeight: 100, aspectRatio: 4.8 },
  text: { fontSize: THEME.FONT_H7, color: THEME.DARK_TEXT },
  actions: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: 4 },
  action: { alignItems: 'center', gap: 8, width: '50%', paddingVertical: 12 },
  sign: { ...STYLES.center, width: 56, height: 56, borderRadius: 28, backgroundColor: THEME.LIGHT_BLUE },
  label: { textAlign: 'center' },
});
