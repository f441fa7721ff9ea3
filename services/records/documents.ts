import type { AttachmentFile } from '@/shared/domain/records/files';
import { UnsentFiles } from '@/shared/domain/forms/saveRefusal';
import { getBackend } from '../backend';
import { tellRecordsSaved } from '../backend/events';
import { storeRecords, writeTo } from './storeRecords';

interface DocumentsOutcome {
  isSaved: boolean;
  /** The files that could not be uploaded. */
  failed: AttachmentFile[];
}

/** Uploads files and replaces an application's supporting documents with them. If no upload succeeds, the stored documents stay. */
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

/** Call it when the server has changed an application: reads its records, and those of its declaration, into the local tables. */
export async function refreshApplication(visaHeaderKey: string, arrivalHeaderKey?: string | null): Promise<void> {
  const { account, getVisaByHeaderKey, getArrivalsByHeaderKey } = await getBackend();
  const [visas, arrivals] = await Promise.all([getVisaByHeaderKey(visaHeaderKey), arrivalHeaderKey ? getArrivalsByHeaderKey(arrivalHeaderKey) : []]);
  await tellRecordsSaved([...visas.map(writeTo('cam_visa_online_movement')), ...arrivals.map(writeTo('cam_arrival_movement'))], account);
}
