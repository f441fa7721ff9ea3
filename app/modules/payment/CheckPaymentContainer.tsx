/*
 * Reads the header key and the way back from the navigation and hands both to the screen, which
 * itself needs no knowledge of the route.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { CheckPaymentScreen } from './CheckPaymentScreen';

/** The route "CHECK_PAYMENT". */
export function CheckPaymentContainer() {
  const { visa_header_key } = useRoute<RouteProp<RouteParameters, 'CHECK_PAYMENT'>>().params;
  const { goBack } = useNavigation<Navigation>();
  return <CheckPaymentScreen visa_header_key={visa_header_key} goBack={goBack} />;
}
