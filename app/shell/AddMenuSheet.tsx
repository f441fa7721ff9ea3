/*
 * Shows the entries of ADD_MENU as cards in a popup sheet. The owner of the ref opens the sheet;
 * this component closes it through the same ref, from the header or after a choice. A pressed card
 * passes its item to choose, which hands it on to onCreateArrival together with the navigation, so
 * what happens for each item is decided there and not here.
 */
import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ADD_MENU, type AddMenuItem, onCreateArrival } from '@/app/modules/start';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PopupModal, type PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { SheetHeader } from '@/shared/ui/headers/SheetHeader';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useSheetPlace } from '@/shared/ui/popups/useSheetPlace';

/**
 * Filtered once, when the module loads: a show value that changes later has no effect on the
 * sheet. The cards keep the order in which ADD_MENU lists its entries.
 */
const ITEMS: AddMenuItem[] = Object.values(ADD_MENU).filter(({ show }) => show);

/** Everything that a traveller can begin. The sheet opens with the add button of the tab bar. */
export function AddMenuSheet({ ref }: { ref: RefObject<PopupModalHandle | null> }) {
  const navigation = useNavigation<Navigation>();

  const choose = (item: AddMenuItem) => {
    // A choice doesn't close the sheet by itself. The tabs stay mounted below a screen that is
    // pushed over them, so without this call the sheet could still be open when the traveller
    // comes back.
    ref.current?.close();
    onCreateArrival(item, navigation, true);
  };

  // useSheetPlace is a hook although it is called within the markup, so no early return may be put
  // before this line.
  return (
    <PopupModal ref={ref} label="Orvanta" style={styles.sheet} containerStyle={useSheetPlace()}>
      <SheetHeader title="Orvanta" onClose={() => ref.current?.close()} />
      <ScrollView contentContainerStyle={styles.list}>
        {ITEMS.map((item) => (
          <Card key={item.key} item={item} onPress={() => choose(item)} />
        ))}
      </ScrollView>
    </PopupModal>
  );
}

/**
 * The name and the description are keys of the catalogue and are translated at each render. An
 * item without img gets no placeholder, so its texts begin at the padding of the card.
 */
function Card({ item, onPress }: { item: AddMenuItem; onPress: () => void }) {
  return (
    <PressableScale style={[styles.card, STYLES.shadow_facebook]} accessibilityRole="button" onPress={onPress}>
      {item.img && <Picture alt="" source={IMAGES[item.img]} style={styles.picture} />}
      <View style={styles.texts}>
        <Text weight="bold" style={styles.name}>
          {strings(item.name)}
        </Text>
        <Text style={styles.description}>{strings(item.description)}</Text>
      </View>
      <Glyph name="chevron-forward" size={THEME.FONT_H5} color={THEME.SUB_TEXT} />
    </PressableScale>
  );
}

/**
 * The texts take all the width that is left, which pushes the chevron to the right edge. Below the
 * last card there are 30 points of space: 15 from its margin and 15 from the padding of the list.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: THEME.BACKGROUND_PRIMARY },
  list: { paddingBottom: 15 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 15,
    marginHorizontal: 15,
    marginBottom: 15,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.WHITE,
  },
  picture: { width: 45, height: 45, marginRight: 12 },
  texts: { flex: 1 },
  name: { fontSize: THEME.FONT_H6, color: THEME.TEXT },
  description: { fontSize: THEME.FONT_P, color: THEME.SUB_TEXT, marginTop: 3 },
});
