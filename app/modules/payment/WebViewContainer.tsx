import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useTermsLink, WebViewScreen } from '@/app/modules/web';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { Checkout } from './Checkout';

/** The route "WEB_VIEW": shows a web page, or the page where a bill is paid. */
export function WebViewContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'WEB_VIEW'>>();
  const { goBack } = useNavigation<Navigation>();
  const terms = useTermsLink();
  return 'invoiceKey' in params ? <Checkout bill={params} /> : <WebViewScreen {...params} link={params.link ?? terms} close={goBack} />;
}
