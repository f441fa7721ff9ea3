import type { RefObject } from 'react';
import type { View } from 'react-native';
import { getEdition } from '@/services/edition/current';
import { deleteVisaOnline } from '@/services/records/deletions';
import { E_FORM_TYPE } from '@/shared/domain/formChoices';
import type { SubmissionMenuRow } from '@/shared/domain/menus';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { showAlert } from '@/shared/ui/alerts';
import { shareView } from '@/shared/ui/shareView';

type Stack = Pick<Navigation, 'dispatch'>;

/** Opens an application: its detail when the officers have it, else its form. The flag begins a new application from a copy of it. */
export function onVisaCard(row: VisaMovement, navigation: Stack, is_copy?: boolean): void {
  const { REVIEW, GRANTED, REJECTED } = VISA_STATUS_OBJ;
  if (isOneOf(row.status, REVIEW, GRANTED, REJECTED)) return openRoute(navigation, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: row.key });

  const application = { visaHeaderKey: row.headerKey || row.key, selectedProfileKey: row.profile_key || row.groupLeader?.key };
  if (isOneOf(row.type, E_FORM_TYPE.GROUP)) openRoute(navigation, 'APPLY_GROUP_VISA_FORM', application);
  else openRoute(navigation, 'APPLY_VISA_FORM', { ...application, visaKey: row.key, is_copy });
}

/** Does what was chosen in the menu of an application. `card` is what is shared, as a picture. */
export function onVisaMenu({ key }: Pick<SubmissionMenuRow, 'key'>, row: VisaMovement, navigation: Stack, card?: RefObject<View | null>): void {
  if (key === 'EDIT') onVisaCard(row, navigation);
  else if (key === 'COPY') onVisaCard(row, navigation, true);
  else if (key === 'DELETE') onDeleteVisaOnline(row);
  else if (key === 'SHARE' && card) void shareView(card, getEdition() === 'global' ? 'Orvanta' : strings('dravelin'));
}

const QUESTION = {
  global: { title: 'confirm', consent: 'Delete', style: 'destructive' },
  mainland: { title: 'DeleteVisaOnline', consent: 'ok', style: 'default' },
} as const;

/** Asks first, and says when the application is still there afterwards. */
export function onDeleteVisaOnline(row: VisaMovement): void {
  const remove = async () => {
    if ((await deleteVisaOnline(row)) === false) showAlert(strings('failedToSave'), strings('checkInternetCon'));
  };
  const { title, consent, style } = QUESTION[getEdition()];
  showAlert(strings(title), strings('DeleteVisaOnlineDes'), [
    { text: strings('Cancel'), style: 'cancel' },
    { text: strings(consent), style, onPress: () => void remove() },
  ]);
}
