import { settings } from '@/platform/settings';
import { NOTIFY_TYPE_OBJ } from '@/shared/domain/notices';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { pageKey } from '@/shared/utilities/dates';
import { generateKeywords } from '@/shared/utilities/keywords';

/**
 * Tells the officers of an application for which nobody pays in the form. The notice has the key of the
 * invoice, so a repeated save creates no second notice.
 */
export function officersNotice(row: VisaMovement, { key, created_at }: Invoice) {
  const name = fullName(row);
  return {
    key,
    created_at,
    created_by: row.updated_by,
    date_key: row.date_key,
    page_key: pageKey(),
    keyword: generateKeywords(['']),
    title: 'Dravelin',
    body: `${name} (${row.passportNumber ?? ''}) has paid for Dravelin with total amount of ${row.total_amount ?? 0} USD`,
    file: null,
    parentKey: null,
    detailKey: row.key,
    headerKey: row.headerKey,
    transactionKey: key,
    notifyTo: [settings.officersAccount],
    type: { key: 'DEVAV', text: 'DEVAV' },
    doc_type: VISA_STATUS_OBJ.REVIEW,
    notify_type: NOTIFY_TYPE_OBJ.eArrival,
    notifyBy: { key: row.updated_by ?? null, displayName: name || null },
  };
}
