import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { openRoute, type RouteOpener } from '@/shared/routes';

/** Begins another application for the same traveller, who may be a member of a group. Their earlier answers are filled in. */
export const onVisaCopy = ({ key, headerKey, profile_key }: VisaMovement, navigation: RouteOpener): void =>
  openRoute(navigation, 'APPLY_VISA_FORM', { is_copy: true, visaHeaderKey: headerKey || key, visaKey: key, selectedProfileKey: profile_key });

interface VisaOpening {
  /** The title of the application's page. */
  title?: string;
  /** Begins a new application as a copy of this one. */
  is_copy?: boolean;
}

/** Opens an application: its page when the officers have it, else its form. */
export function onVisaCard(row: VisaMovement, navigation: RouteOpener, { title, is_copy }: VisaOpening = {}): void {
  if (isHandedIn(row)) return openRoute(navigation, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: row.key, title });

  const application = { visaHeaderKey: row.headerKey || row.key, selectedProfileKey: row.profile_key || row.groupLeader?.key };
  if (isOneOf(row.type, E_FORM_TYPE.GROUP)) openRoute(navigation, 'APPLY_GROUP_VISA_FORM', application);
  else openRoute(navigation, 'APPLY_VISA_FORM', { ...application, is_copy });
}
