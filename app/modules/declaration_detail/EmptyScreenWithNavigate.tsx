/*
 * Shows a header with the title from the route above a fixed "no data" message. It reads no
 * records, so the route parameters are its only input.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';
import { STYLES } from '@/shared/ui/theme/styles';

/** The route "EMPTY": a title, a way back, and nothing to show. */
export function EmptyScreenWithNavigate() {
  // The route can be opened without parameters, so `params` is read with `?.` and the header then
  // gets no title.
  const { params } = useRoute<RouteProp<RouteParameters, 'EMPTY'>>();
  const { goBack } = useNavigation<Navigation>();
  return (
    <View style={STYLES.containerPrimary}>
      <ArrowBackHeader title={params?.title} goBack={goBack} />
      <EmptyScreen noBackground absoluteCenter title={strings('NoData')} />
    </View>
  );
}
