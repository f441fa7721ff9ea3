import { isIOS } from '@/platform/device';
import { isCounterDevice } from '@/services/session/counter';
import type { Edition } from '@/shared/domain/edition';
import type { MrzData, MrzScanParams } from '@/shared/routeParameters/travellers';
import { type Navigation, openRoute, type RouteName, type RouteParameters } from '@/shared/routes';

/** Opens the next screen. On iPhones the camera stays open below that screen, on other phones it closes first. */
function goOn<Name extends RouteName>(navigation: Navigation, name: Name, params: RouteParameters[Name]) {
  if (!isIOS) navigation.goBack();
  openRoute(navigation, name, params);
}

/** Opens the screen that needs the result, with all parameters that the camera got. */
export function openWithReading(navigation: Navigation, params: MrzScanParams, mrzData: MrzData) {
  goOn(navigation, params.fromRoute ?? params.toRoute ?? 'NEW_PROFILE', { ...params, mrzData });
}

/** The ways to continue without the camera. A way that isn't offered is undefined. */
export function waysByHand(navigation: Navigation, params: MrzScanParams, edition: Edition) {
  const { toRoute = 'NEW_PROFILE', fromRoute, cardType, is_submit_visa, is_submit_arrival, enable_select_profile, disable_manual } = params;
  const isGlobal = edition === 'global';
  // A counter has no stored travellers, and somebody with a worn passport must be able to continue there.
  const isCounter = isCounterDevice();
  const isManualOff = isGlobal && disable_manual && !isCounter;
  return {
    onManual: fromRoute || isManualOff ? undefined : () => goOn(navigation, toRoute, params),
    onSelectProfile:
      isGlobal && enable_select_profile && !isCounter ? () => goOn(navigation, 'SELECT_PROFILE', { cardType, is_submit_visa, is_submit_arrival }) : undefined,
  };
}
