import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEdition } from '@/services/edition/current';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { DayKey } from '@/shared/domain/records/values';
import type { Navigation } from '@/shared/routes';
import { PressableScale } from '@/shared/ui/PressableScale';
import { STYLES } from '@/shared/ui/styles';
import { ArrivalCardMenu } from './ArrivalCardMenu';
import { isExpired } from './cardFacts';
import { GlobalCardFace } from './GlobalCardFace';
import { MainlandCardFace } from './MainlandCardFace';
import { onArrivalCard } from './onArrivalCard';

interface ArrivalCardProps {
  item: ArrivalMovement;
  /** Whoever should have arrived before this day shows as expired. */
  expire_date_key?: DayKey;
  /** The card's screen closes before the declaration opens. */
  is_modal?: boolean;
  disable3dots?: boolean;
}

const FACES = { global: GlobalCardFace, mainland: MainlandCardFace };

/** One declaration, of a traveller or of a group: a touch opens it, and a menu says what else can be done. */
export const ArrivalCard = memo(({ item, expire_date_key, is_modal, disable3dots }: ArrivalCardProps) => {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  const Face = FACES[edition];
  const expired = edition === 'global' && isExpired(item, expire_date_key);
  const hasMenu = !disable3dots && (item.status?.key ?? 0) >= 1;

  const open = () => {
    if (is_modal) navigation.goBack();
    onArrivalCard(item, navigation);
  };

  return (
    <View style={styles.place}>
      <PressableScale onPress={open} style={styles.card}>
        <Face item={item} expired={expired} />
      </PressableScale>
      {hasMenu && (
        <View style={styles.menu}>
          <ArrivalCardMenu item={item} expired={expired} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  place: { marginTop: 12, marginHorizontal: 12 },
  card: { ...STYLES.card, marginHorizontal: 0 },
  // Beside the card, not in it: whoever can't see it finds two buttons.
  menu: { position: 'absolute', top: 0, right: 0 },
});
