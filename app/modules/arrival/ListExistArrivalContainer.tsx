/*
 * Offers the declarations handed over by the route as cards, with a button below for beginning
 * another one instead. Cancel merely goes back, whereas the button goes back and then runs the
 * callback from the route. The list is given as ready from the start because its data arrive with
 * the navigation and are not queried here. An overlay covers the list, but not the header or the
 * button, while a deletion is being processed.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useListArrival } from '@/services/records/listStore';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { AbsoluteLoading } from '@/shared/ui/AbsoluteLoading';
import { ActivityButton } from '@/shared/ui/ActivityButton';
import { ArrowBackHeader } from '@/shared/ui/ArrowBackHeader';
import { MyFlashList } from '@/shared/ui/MyFlashList';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { ArrivalCard } from './ArrivalCard';

/** The route "LIST_EXIST_ARRIVAL": a traveller's declarations that still hold, before another one is begun. */
export function ListExistArrivalContainer() {
  const { goBack } = useNavigation<Navigation>();
  // Unlike in ListDeclaration there is no fallback, so whoever opens this route has to pass
  // parameters with exist_movements; cb may be left out.
  const { exist_movements, cb } = useRoute<RouteProp<RouteParameters, 'LIST_EXIST_ARRIVAL'>>().params;
  const isDeleting = useListArrival(({ processing }) => processing);
  // The list closes first: going back takes away whatever is in front.
  const submitNew = () => {
    goBack();
    // Without a callback the button does no more than close the list.
    cb?.();
  };
  return (
    <View style={STYLES.containerPrimary}>
      <ArrowBackHeader isNotSafe title={strings('yourValidArrival')} rightText={strings('cancel')} onRightPress={goBack} />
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
      <ActivityButton mainButtonLabel={strings('submitNewArrival')} onSave={submitNew} />
    </View>
  );
}

/**
 * The later paddingBottom overrides padding on that side: 16 at the top, left and right, 0 at the
 * bottom.
 */
const styles = StyleSheet.create({
  question: { padding: 16, paddingBottom: 0 },
  text: { fontSize: THEME.FONT_H6 },
});
