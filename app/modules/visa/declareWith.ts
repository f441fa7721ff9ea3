import { openArrivalForm } from '@/app/modules/saved_forms';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Nothing } from '@/shared/domain/records/values';
import type { ApplyArrivalParams } from '@/shared/routeParameters/declarations';
import { openFromStart, type RouteOpener } from '@/shared/routes';

/** Leads from a visa to the traveller's declaration: continues the draft that was begun with the visa, or begins a declaration. */
export function declareWith(visa: Pick<ApplyArrivalParams, 'visaKey' | 'selectedProfileKey'>, draft: ArrivalMovement | Nothing, navigation: RouteOpener): void {
  if (!draft) return openFromStart(navigation, 'APPLY_ARRIVAL_FORM', visa);
  navigation.dispatch({ type: 'POP_TO_TOP' });
  openArrivalForm(draft, navigation);
}
