import { E_FORM_TYPE } from '@/shared/domain/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, VISA_STATUS_OBJ } from '@/shared/domain/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/alerts';
import { getBackend } from '../backend';
import type { Backend, SavedCollection } from '../backend/types';
import { useDataStore } from './listStore';
import { storeRecords, writeTo } from './storeRecords';

/**
 * Marks records as deleted; nothing is ever removed. True when the server has
 * confirmed it, undefined when another deletion is still running.
 */
async function markDeleted(
  collection: SavedCollection,
  findKeys: (backend: Backend) => readonly string[] | Promise<readonly string[]>,
): Promise<boolean | undefined> {
  const { processing, action } = useDataStore.getState();
  if (processing) return undefined;
  action.setProcessing(true);
  try {
    return await storeRecords(
      getBackend(),
      async (backend) => {
        const marks = { isDeleted: true, status: VISA_STATUS_OBJ.DELETED, updated_at: backend.serverTimestamp(), updated_by: backend.account };
        return [...new Set(await findKeys(backend))].map((key) => writeTo(collection)({ key, ...marks }));
      },
      { isPulled: false },
    );
  } finally {
    action.setProcessing(false);
  }
}

/** One traveller's row, with its header unless others travel in the same group. */
const rowAndHeader = ({ key, headerKey, type }: Pick<ArrivalMovement, 'key' | 'headerKey' | 'type'>) =>
  headerKey && isOneOf(type, E_FORM_TYPE.INDIVIDUAL) ? [key, headerKey] : [key];

export const deleteArrival = (row: ArrivalMovement) => markDeleted('cam_arrival_movement', () => rowAndHeader(row));

/** A whole declaration: the header and every traveller. */
export const deleteArrivalByHeader = ({ key, headerKey }: Pick<ArrivalMovement, 'key' | 'headerKey'>) =>
  markDeleted('cam_arrival_movement', async ({ getArrivalsByHeaderKey }) => {
    const rows = await getArrivalsByHeaderKey(headerKey || key);
    return [key, ...rows.map((row) => row.key)];
  });

/** A declaration's header alone: the records of its travellers keep their state. */
export const deleteSubmission = (headerKey: string) => markDeleted('cam_arrival_movement', () => [headerKey]);

export const deleteVisaOnline = (row: VisaMovement) => markDeleted('cam_visa_online_movement', () => rowAndHeader(row));

export const removeProfiles = (keys: readonly string[]) => markDeleted('profiles', () => keys);

/** Asks first, and says when the declaration is still there afterwards. */
export function onDeleteArrival(row: ArrivalMovement): void {
  const remove = async () => {
    const isDone = await (row.isHeader ? deleteArrivalByHeader(row) : deleteArrival(row));
    if (isDone === false) showAlert(strings('failedToSave'), strings('checkInternetCon'), [{ text: strings('ok') }]);
  };
  showAlert(strings('confirm'), strings('areYouSureToDelete'), [
    { text: strings('Cancel'), style: 'cancel' },
    { text: strings('Delete'), style: 'destructive', onPress: () => void remove() },
  ]);
}
