import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { useTermsLink } from './useTermsLink';
import { WebDisplayScreen } from './WebDisplayScreen';

/** The route "WEB_DISPLAY": a web page over the present screen, such as the terms. */
export function WebDisplayContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'WEB_DISPLAY'>>();
  const { goBack } = useNavigation<Navigation>();
  const terms = useTermsLink();
  return <WebDisplayScreen {...params} link={params.link ?? terms} close={goBack} />;
}
