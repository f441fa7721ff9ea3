import type { AttachmentFile } from '@/shared/domain/records/files';
import { UnsentFiles } from '@/shared/domain/forms/saveRefusal';
import { getBackend } from '../backend';
import { tellRecordsSaved } from '../backend/events';
import { storeRecords, writeTo } from './storeRecords';

interface DocumentsOutcome {
  isSaved: boolean;
  /** Those that didn't go up. */
  failed: AttachmentFile[];
}

/** Replaces the supporting documents of an application by those of these that have gone up. When none has, the stored ones stay as they are. */
export async function uploadVisaDocumentFiles(key: string, files: readonly (AttachmentFile | null | undefined)[]): Promise<DocumentsOutcome> {
  const present = files.filter((file) => file != null);
  let failed: AttachmentFile[] = [];
  const isSaved = await storeRecords(getBackend(), async ({ account, serverTimestamp, uploadMultiFile }) => {
    const uploaded = await uploadMultiFile(present);
    failed = present.filter((_, index) => !uploaded[index]);
    if (failed.length > 0 && failed.length === present.length) throw new UnsentFiles(failed);
    const refOtherDocumentsFiles = uploaded.filter((file) => file !== null);
    return [writeTo('cam_visa_online_movement')({ key, refOtherDocumentsFiles, updated_by: account, updated_at: serverTimestamp() })];
  });
  return { isSaved, failed };
}

/** Brings the records of an application, and of the declaration that it belongs to, into the local tables: the server has changed them. */
export async function refreshApplication(visaHeaderKey: string, arrivalHeaderKey?: string | null): Promise<void> {
  const { account, getVisaByHeaderKey, getArrivalsByHeaderKey } = await getBackend();
  const [visas, arrivals] = await Promise.all([getVisaByHeaderKey(visaHeaderKey), arrivalHeaderKey ? getArrivalsByHeaderKey(arrivalHeaderKey) : []]);
  await tellRecordsSaved([...visas.map(writeTo('cam_visa_online_movement')), ...arrivals.map(writeTo('cam_arrival_movement'))], account);
}
