/*
 * Shows the valid declarations that a traveller already has, and asks whether one of them will do.
 * The rows come from the caller and are drawn as they are, without a query. The action in the
 * header closes the screen, and the button at the bottom goes on to a new declaration.
 */
import { StyleSheet, View } from 'react-native';
import { useDataStore } from '@/services/records/listStore';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { strings } from '@/shared/i18n/catalogue';
import { AbsoluteLoading } from '@/shared/ui/screen/AbsoluteLoading';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { MyFlashList } from '@/shared/ui/lists/MyFlashList';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { ArrivalCard } from './cards/ArrivalCard';

interface ListExistArrivalScreenProps {
  exist_movements: readonly ArrivalMovement[];
  /** Continues with a new declaration. */
  onSave: () => void;
  /**
   * Leaves without beginning a new declaration.
   */
  onClose: () => void;
}

export const ListExistArrivalScreen = ({ exist_movements, onSave, onClose }: ListExistArrivalScreenProps) => (
  <View style={STYLES.containerPrimary}>
    <ArrowBackHeader isNotSafe title={strings('yourValidArrival')} rightText={strings('cancel')} onRightPress={onClose} />
    <ExistArrivalList exist_movements={exist_movements} />
    <ActivityButton mainButtonLabel={strings('submitNewArrival')} onSave={onSave} />
  </View>
);

/**
 * A component of its own, so that a change of the processing flag redraws the list but not the
 * header and the button.
 */
function ExistArrivalList({ exist_movements }: Pick<ListExistArrivalScreenProps, 'exist_movements'>) {
  const isDeleting = useDataStore(({ processing }) => processing);
  // The list is ready from the start, as its rows are passed in. With no rows the question above
  // them is left out too.
  return (
    <View style={STYLES.flx1}>
      <MyFlashList
        state="ready"
        data={exist_movements}
        renderItem={({ item }) => <ArrivalCard item={item} is_modal disable3dots />}
        ListHeaderComponent={
          exist_movements.length ? (
            <View style={styles.question}>
              <Text weight="semi" style={styles.text}>
                {strings('useValidArrival')}
              </Text>
              <Text style={styles.text}>{strings('pleaseChooseOne')}</Text>
            </View>
          ) : null
        }
        ListFooterComponent={<View style={STYLES.fake} />}
      />
      {isDeleting && <AbsoluteLoading />}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { padding: 16, paddingBottom: 0 },
  text: { fontSize: THEME.FONT_H6 },
});
