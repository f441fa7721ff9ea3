import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import type { RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ADD_MENU, type AddMenuItem, onCreateArrival } from '@/app/modules/arrival';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { IMAGES } from '@/shared/ui/images';
import { useOrientation } from '@/shared/ui/OrientationProvider';
import { PopupModal, type PopupModalHandle } from '@/shared/ui/PopupModal';
import { PressableScale } from '@/shared/ui/PressableScale';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';

const ITEMS: AddMenuItem[] = Object.values(ADD_MENU).filter(({ show }) => show);

/** What a traveller can start from anywhere; opened by the tab bar's add button. */
export function AddMenuSheet({ ref }: { ref: RefObject<PopupModalHandle | null> }) {
  const navigation = useNavigation<Navigation>();
  const { isTablet, isFoldable, ipadPadding, foldPadding } = useOrientation();
  const centred = isTablet || isFoldable;

  const choose = (item: AddMenuItem) => {
    ref.current?.close();
    onCreateArrival(item, navigation, true);
  };

  return (
    <PopupModal
      ref={ref}
      style={styles.sheet}
      containerStyle={centred ? { justifyContent: 'center', paddingHorizontal: isTablet ? ipadPadding : foldPadding } : styles.atFoot}
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" weight="bold" style={styles.title}>
          Orvanta
        </Text>
        <PressableScale
          style={styles.close}
          accessibilityRole="button"
          accessibilityLabel={strings('cancel')}
          onPress={() => ref.current?.close()}
        >
          <Ionicons name="close" size={THEME.FONT_H4} color={THEME.TEXT} />
        </PressableScale>
      </View>
      <ScrollView contentContainerStyle={styles.list}>
        {ITEMS.map((item) => (
          <Card key={item.key} item={item} onPress={() => choose(item)} />
        ))}
      </ScrollView>
    </PopupModal>
  );
}

function Card({ item, onPress }: { item: AddMenuItem; onPress: () => void }) {
  return (
    <PressableScale style={[styles.card, STYLES.shadow_facebook]} accessibilityRole="button" onPress={onPress}>
      {item.img && <Image source={IMAGES[item.img]} style={styles.picture} />}
      <View style={styles.texts}>
        <Text weight="bold" style={styles.name}>{strings(item.name)}</Text>
        <Text style={styles.description}>{strings(item.description)}</Text>
      </View>
      <Ionicons name="chevron-forward" size={THEME.FONT_H5} color={THEME.SUB_TEXT} />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  atFoot: { justifyContent: 'flex-end' },
  sheet: { backgroundColor: THEME.BACKGROUND_PRIMARY },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 15 },
  title: { fontSize: THEME.FONT_H5, color: THEME.ACTIVE_LABEL },
  close: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', backgroundColor: THEME.BACKGROUND_BUTTON },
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
