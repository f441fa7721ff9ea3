import { unlessGroupsAreOff } from '@/services/session/gate';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { openRoute, type RouteOpener } from '@/shared/routes';
import { pickPresent } from '@/shared/utilities/fields';

/** What a form needs to find a declaration again. */
export const storedForm = ({ key, headerKey, visa_key }: ArrivalMovement) => ({ formKey: headerKey || key, visaKey: visa_key });

export const openGroupForm = (row: ArrivalMovement, navigation: RouteOpener): void =>
  unlessGroupsAreOff(() => openRoute(navigation, 'APPLY_GROUP_ARRIVAL', storedForm(row)));

/** Opens a declaration: its detail, with the QR code, once it is handed in, else its form. */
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

/** Opens a declaration that was found by its traveller. Of somebody else's no more is told than that it is there: it opens with the telephone number. */
export function onFoundArrival(row: ArrivalMovement, navigation: RouteOpener): void {
  if (row.created_by) onArrivalCard(row, navigation);
  else openRoute(navigation, 'EDIT_ARRIVAL_FORM', pickPresent(row, 'passportNumber', 'nationality'));
}
