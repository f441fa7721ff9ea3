import { openArrivalForm } from '@/app/modules/saved_forms';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { isReady } from '@/shared/domain/travellers/groupTravellers';
import { strings } from '@/shared/i18n/catalogue';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { pickPresent } from '@/shared/utilities/fields';

/** Opens a declaration: the page with the QR code when it was handed in, else its form. The page of a group opens at the traveller whose row this is. */
export function onArrivalCard(row: ArrivalMovement, navigation: RouteOpener): void {
  const { key, headerKey, isHeader, isKhmerCitizen, status } = row;
  if (isReady(row) || isOneOf(status, STATUS_OBJ_V2.IN_REVIEW)) {
    const title = `${strings('Submission')} (${strings(isKhmerCitizen ? 'khmerCitizen' : 'ForeignerCitien')})`;
    openRoute(navigation, 'DETAIL_SUMMIT_INFO', { title, selectedSubmissionKey: headerKey || key, travellerKey: isHeader ? undefined : key });
  } else openArrivalForm(row, navigation);
}

/**
 * Opens a declaration that a search by the traveller has found. If it belongs to another account, the search tells only that it exists, and the
 * traveller's telephone number is needed to open it.
 */
export function onFoundArrival(row: ArrivalMovement, navigation: RouteOpener): void {
  if (row.created_by) onArrivalCard(row, navigation);
  else openRoute(navigation, 'EDIT_ARRIVAL_FORM', pickPresent(row, 'passportNumber', 'nationality'));
}
