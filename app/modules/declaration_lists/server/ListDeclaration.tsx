/*
 * Connects a route to the shared list screen: the route's parameters become props, and goBack
 * comes last so that no parameter can replace it.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ListDeclarationScreen } from './ListDeclarationScreen';

/** The route "LIST_DECLARATION". */
export function ListDeclaration() {
  const { goBack } = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'LIST_DECLARATION'>>();
  return <ListDeclarationScreen {...params} goBack={goBack} />;
}
