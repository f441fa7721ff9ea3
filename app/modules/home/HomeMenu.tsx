/*
 * Shows a row of shortcut tiles that scrolls sideways. `HomeMenu` draws one tile for each entry of
 * `HOME_MENUS`, and a press first asks `checkValidAuth` and runs the entry's `open` only if that
 * agrees. The visible label gets a word joiner after the hyphen of "e-Arrival", which forbids a
 * line break there; the label for screen readers goes without it.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { checkValidAuth } from '@/services/session/gate';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { type Navigation, openRoute } from '@/shared/routes';
import { type ImageKey, IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useWordsWidth } from '@/shared/ui/texts/useWordsWidth';
import { oneLine } from './oneLine';

/**
 * One tile. `key` serves as the React key, so it must be unique in the list.
 */
interface HomeMenuItem {
  key: string;
  label: TextKey;
  icon: ImageKey;
  /**
   * Receives the navigation as an argument, because the list is made outside any component, where
   * hooks can't be called. It doesn't check the session itself; the tile does so before calling
   * it.
   */
  open: (navigation: Navigation) => void;
}

/**
 * Returns the handler instead of opening anything. The title is translated inside that handler, at
 * the press, so it follows the current language; translated outside, it would keep the language in
 * use when the module was loaded. Without the third argument the parameters are just `{ title }`,
 * with no `is_home` key at all, since spreading undefined adds nothing.
 */
const openList = (route: 'ARRIVAL_TAB' | 'VISA_TAB', title: TextKey, is_home?: true) => (navigation: Navigation) =>
  openRoute(navigation, route, { title: strings(title), ...(is_home && { is_home }) });

/** Shortcuts, in their order. */
const HOME_MENUS: readonly HomeMenuItem[] = [
  { key: 'PROFILE', label: 'ViewProfiles', icon: 'VIEW_PROFILE', open: (navigation) => openRoute(navigation, 'SELECT_PROFILE') },
  { key: 'MY_SUBMISSION', label: 'MyeArrivalndeclarations', icon: 'MY_ARRIVAL', open: openList('ARRIVAL_TAB', 'MyeArrivalndeclarations', true) },
  { key: 'MY_VISA', label: 'Myvisaapplications', icon: 'ICON_VISA', open: openList('VISA_TAB', 'Myvisaapplications', true) },
  { key: 'UPDATE_E_ARRIVAL', label: 'updateEArrival', icon: 'MY_VISA', open: (navigation) => onCreateArrival(ADD_MENU.UPDATE_ARRIVAL, navigation) },
  { key: 'CHECK_VISA', label: 'Checkvisaconfirmation', icon: 'CHECK_VISA', open: (navigation) => openRoute(navigation, 'CHECK_VISA') },
  { key: 'INDIVIDUAL_SUBMISSIONS', label: 'Individualsubmissions', icon: 'INDIVIDUAL', open: openList('ARRIVAL_TAB', 'Individualsubmissions') },
];

/** "e-Arrival" is one word, so no line may end at its hyphen. */
const HYPHEN = /(?<=\be)-(?=[A-Z])/;

/** The row of shortcuts at the top of home. The tab "Menu" belongs to another feature, `menu_tab`. */
export function HomeMenu() {
  const navigation = useNavigation<Navigation>();
  // One width style for all tiles, placed after `styles.tile` so that it wins where both set the
  // same property.
  const width = useWordsWidth(96);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {HOME_MENUS.map(({ key, label, icon, open }) => (
        <PressableScale
          key={key}
          accessibilityLabel={oneLine(strings(label))}
          onPress={() => checkValidAuth(navigation) && open(navigation)}
          style={[styles.tile, width]}
        >
          <Picture alt="" source={IMAGES[icon]} contentFit="contain" style={styles.icon} />
          <Text weight="semi" style={styles.label}>
            {oneLine(strings(label)).replace(HYPHEN, '-\u2060')}
          </Text>
        </PressableScale>
      ))}
    </ScrollView>
  );
}

/**
 * The row may grow to the width of the screen and the tiles share what is left over. On a narrow
 * screen the tiles keep their width and the row scrolls.
 */
const styles = StyleSheet.create({
  // On a wide screen the tiles fill the row.
  row: { flexGrow: 1, gap: 8, paddingTop: 16, paddingHorizontal: 12 },
  tile: {
    ...STYLES.shadow_facebook,
    alignItems: 'center',
    flexGrow: 1,
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 4,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
  icon: { width: 36, height: 36 },
  label: { fontSize: THEME.FONT_S, textAlign: 'center' },
});
