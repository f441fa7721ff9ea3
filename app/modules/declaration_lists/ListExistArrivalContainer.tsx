import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ListExistArrivalScreen } from './ListExistArrivalScreen';

/** The route "LIST_EXIST_ARRIVAL": shows a traveller's valid declarations before another one is begun. */
export function ListExistArrivalContainer() {
  const { goBack } = useNavigation<Navigation>();
  const { exist_movements, cb } = useRoute<RouteProp<RouteParameters, 'LIST_EXIST_ARRIVAL'>>().params;
  // The list closes first, since going back always closes the screen in front.
  const submitNew = () => {
    goBack();
    cb?.();
  };
  return <ListExistArrivalScreen exist_movements={exist_movements} onSave={submitNew} onClose={goBack} />;
}
