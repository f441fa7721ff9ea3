import { isIOS } from '@/platform/device';
import { isCounterDevice } from '@/services/session/counter';
import type { Edition } from '@/shared/domain/edition';
import type { MrzData, MrzScanParams } from '@/shared/routeParameters/travellers';
import { type Navigation, openRoute, type RouteName, type RouteParameters } from '@/shared/routes';

/** Opens the next screen. An iPhone keeps the camera below it, other phones close it before. */
function goOn<Name extends RouteName>(navigation: Navigation, name: Name, params: RouteParameters[Name]) {
  if (!isIOS) navigation.goBack();
  openRoute(navigation, name, params);
}

/** To the screen that wants the reading. It gets everything that the camera was opened with. */
export function openWithReading(navigation: Navigation, params: MrzScanParams, mrzData: MrzData) {
  goOn(navigation, params.fromRoute ?? params.toRoute ?? 'NEW_PROFILE', { ...params, mrzData });
}

/** What can be done without the camera; a way that isn't offered is undefined. */
export function waysByHand(navigation: Navigation, params: MrzScanParams, edition: Edition) {
  const { toRoute = 'NEW_PROFILE', fromRoute, cardType, is_submit_visa, is_submit_arrival, enable_select_profile, disable_manual } = params;
  const isGlobal = edition === 'global';
  // There are no stored travellers at a counter, and the first one with a worn passport needs a way on.
  const isCounter = isCounterDevice();
  const isManualOff = isGlobal && disable_manual && !isCounter;
  return {
    onManual: fromRoute || isManualOff ? undefined : () => goOn(navigation, toRoute, params),
    onSelectProfile:
      isGlobal && enable_select_profile && !isCounter ? () => goOn(navigation, 'SELECT_PROFILE', { cardType, is_submit_visa, is_submit_arrival }) : undefined,
  };
}
