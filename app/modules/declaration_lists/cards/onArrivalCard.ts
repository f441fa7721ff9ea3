import { unlessGroupsAreOff } from '@/services/session/gate';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { pickPresent } from '@/shared/utilities/fields';

/** The parameters with which a form finds a stored declaration. */
export const storedForm = ({ key, headerKey, visa_key }: ArrivalMovement) => ({ formKey: headerKey || key, visaKey: visa_key });

export const openGroupForm = (row: ArrivalMovement, navigation: RouteOpener): void =>
  unlessGroupsAreOff(() => openRoute(navigation, 'APPLY_GROUP_ARRIVAL', storedForm(row)));

/** Opens a declaration: the page with the QR code when it was handed in, else its form. */
export function onArrivalCard(row: ArrivalMovement, navigation: RouteOpener): void {
  const { key, headerKey, isKhmerCitizen, profile_key, groupLeader, status, type } = row;
  if (isOneOf(status, STATUS_OBJ_V2.ACTIVE, STATUS_OBJ_V2.IN_REVIEW)) {
    const title = `${strings('Submission')} (${strings(isKhmerCitizen ? 'khmerCitizen' : 'ForeignerCitien')})`;
    openRoute(navigation, 'DETAIL_SUMMIT_INFO', { title, selectedSubmissionKey: headerKey || key });
  } else if (isOneOf(type, E_FORM_TYPE.GROUP)) {
    openGroupForm(row, navigation);
  } else {
    openRoute(navigation, 'APPLY_ARRIVAL_FORM', { ...storedForm(row), selectedProfileKey: profile_key || groupLeader?.key });
  }
}

/**
 * Opens a declaration that a search by the traveller has found. If it belongs to another account, the search tells only that it exists, and the
 * traveller's telephone number is needed to open it.
 */
export function onFoundArrival(row: ArrivalMovement, navigation: RouteOpener): void {
  if (row.created_by) onArrivalCard(row, navigation);
  else openRoute(navigation, 'EDIT_ARRIVAL_FORM', pickPresent(row, 'passportNumber', 'nationality'));
}
