import { getBackend } from '@/services/backend';
import type { Backend, RecordWrite, SavedCollection } from '@/services/backend/types';
import { sayFailed } from '@/services/session/ended';
import { withdrawnBill } from '@/shared/domain/bills/invoices';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { isMemberHandedIn } from '@/shared/domain/groups/groupMembers';
import { groupState } from '@/shared/domain/groups/groupState';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { hasArrived, isOneOf, STATUS_OBJ_V2, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { type AlertButton, showAlert } from '@/shared/ui/popups/alerts';
import { useDataStore } from './listStore';
import { release } from './recordWrites';
import { storeRecords, writeTo } from './storeRecords';

interface Deletion {
  keys: readonly string[];
  /** Changes to other records that the deletion requires. */
  consequences?: readonly RecordWrite[];
}

export function deletionWrites(collection: SavedCollection, { keys, consequences = [] }: Deletion, backend: Backend): RecordWrite[] {
  const marks = { isDeleted: true, status: VISA_STATUS_OBJ.DELETED, updated_at: backend.serverTimestamp(), updated_by: backend.account };
  return [...[...new Set(keys)].map((key) => writeTo(collection)({ key, ...marks })), ...consequences];
}

/**
 * Marks records as deleted; they are never removed. Gives true when the server has confirmed
 * the deletion, undefined when another deletion is still running.
 */
export async function markDeleted(collection: SavedCollection, find: (backend: Backend) => Deletion | Promise<Deletion>): Promise<boolean | undefined> {
  const { processing, action } = useDataStore.getState();
  if (processing) return undefined;
  action.setProcessing(true);
  try {
    return await storeRecords(getBackend(), async (backend) => deletionWrites(collection, await find(backend), backend), { isPulled: false });
  } finally {
    action.setProcessing(false);
  }
}

/** The keys of a traveller's row and of its header. In a group the header stays, because the others need it. */
const rowAndHeader = ({ key, headerKey, type }: Pick<ArrivalMovement, 'key' | 'headerKey' | 'type'>) =>
  headerKey && isOneOf(type, E_FORM_TYPE.INDIVIDUAL) ? [key, headerKey] : [key];

/** Makes the visas of deleted rows free for another declaration. */
async function releaseVisas(rows: readonly ArrivalMovement[], { getVisaByKey, serverTimestamp }: Backend): Promise<RecordWrite[]> {
  const releases = rows.map(async ({ headerKey, visa_key }) => {
    const visa = visa_key ? await getVisaByKey(visa_key) : null;
    return visa && visa.arrival_header_key === headerKey ? release(visa.key, serverTimestamp()) : [];
  });
  return (await Promise.all(releases)).flat();
}

/**
 * Deletes a whole declaration: the header, and the rows of all travellers who haven't arrived with it. Whoever deletes a draft means only those who aren't
 * handed in yet. The others keep their codes, and the header follows them.
 */
export const deleteArrivalByHeader = ({ key, headerKey, status }: Pick<ArrivalMovement, 'key' | 'headerKey' | 'status'>) =>
  markDeleted('cam_arrival_movement', async (backend) => {
    const rows = (await backend.getArrivalsByHeaderKey(headerKey || key)).filter(({ isDeleted }) => !isDeleted);
    const isDraft = isOneOf(status, STATUS_OBJ_V2.PENDING);
    const kept = rows.filter((row) => isDraft && !row.isHeader && isMemberHandedIn({ arrivalStatus: row.status }));
    if (kept.length === 0) {
      const open = rows.filter((row) => !hasArrived(row));
      return { keys: [key, ...open.map((row) => row.key)], consequences: await releaseVisas(open, backend) };
    }
    const left = rows.filter((row) => !row.isHeader && !kept.includes(row));
    const progress = { status: groupState(kept.map((row) => row.status)), updated_at: backend.serverTimestamp(), updated_by: backend.account };
    const header = writeTo('cam_arrival_movement')({ key: headerKey || key, ...progress });
    return { keys: left.map((row) => row.key), consequences: [header, ...(await releaseVisas(left, backend))] };
  });

/** Deletes a traveller's row in a group, or the whole declaration of somebody who travels alone. */
export const deleteArrival = (row: ArrivalMovement) =>
  isOneOf(row.type, E_FORM_TYPE.INDIVIDUAL)
    ? deleteArrivalByHeader(row)
    : markDeleted('cam_arrival_movement', async (backend) => ({ keys: [row.key], consequences: await releaseVisas([row], backend) }));

/** The bill of one traveller's application. Whoever applies alone is on the bill of the application. */
export const fetchCurrentBill = ({ key, headerKey, invoice_id, type }: VisaMovement, { currentInvoice }: Backend): Promise<Invoice | null> => {
  const named = invoice_id ?? (isOneOf(type, E_FORM_TYPE.INDIVIDUAL) ? headerKey || key : null);
  return named ? currentInvoice(headerKey || key, named) : Promise.resolve(null);
};

/**
 * The deletion of one traveller's application, alone or in a group. Its bill is withdrawn, even when the checkout is open:
 * the others of a group confirm a new bill.
 */
export function deletionOfVisa(row: VisaMovement, bill: Invoice | null, { account, serverTimestamp }: Backend): Deletion {
  const withdrawn = withdrawnBill(bill, null, { marker: serverTimestamp(), uid: account });
  return { keys: rowAndHeader(row), consequences: withdrawn ? [writeTo('invoice')(withdrawn)] : [] };
}

export const deleteVisaOnline = (row: VisaMovement) =>
  markDeleted('cam_visa_online_movement', async (backend) => deletionOfVisa(row, await fetchCurrentBill(row, backend), backend));

export const removeProfiles = (keys: readonly string[]) => markDeleted('profiles', () => ({ keys }));

interface Question {
  title: TextKey;
  message: TextKey;
  consent: TextKey;
  style: AlertButton['style'];
}

const QUESTION: Question = { title: 'confirm', message: 'areYouSureToDelete', consent: 'Delete', style: 'destructive' };

/** Asks the person before a deletion, and tells them when it has failed. */
export function askToDelete(remove: () => Promise<boolean | undefined>, question: Partial<Question> = {}): void {
  const { title, message, consent, style } = { ...QUESTION, ...question };
  const removeNow = async () => {
    if ((await remove()) === false) sayFailed(strings('failedToSave'));
  };
  showAlert(strings(title), strings(message), [
    { text: strings('Cancel'), style: 'cancel' },
    { text: strings(consent), style, onPress: () => void removeNow() },
  ]);
}

export const onDeleteArrival = (row: ArrivalMovement): void => askToDelete(() => (row.isHeader ? deleteArrivalByHeader(row) : deleteArrival(row)));
