import type { AttachmentFile } from '@/shared/domain/records/files';
import { UnsentFiles } from '@/shared/domain/forms/saveRefusal';
import { getBackend } from '../backend';
import { tellRecordsSaved } from '../backend/events';
import type { RecordWrite } from '../backend/types';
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

/** The same text as long as none of these records has changed. */
const versionOf = (writes: readonly RecordWrite[]): string =>
  JSON.stringify(writes.map(({ record }) => JSON.stringify([record.key, record.updated_at])).sort());

/**
 * Call it when the server has changed an application: reads its records, and those of its declaration, into the local tables. The server may change
 * them again while they are on their way, and the synchronisation may be quicker: then older records would replace newer ones for good. So this reads
 * them again until they are the same.
 */
export async function refreshApplication(visaHeaderKey: string, arrivalHeaderKey?: string | null): Promise<void> {
  const { account, getVisaByHeaderKey, getArrivalsByHeaderKey } = await getBackend();
  const read = async () => {
    const [visas, arrivals] = await Promise.all([getVisaByHeaderKey(visaHeaderKey), arrivalHeaderKey ? getArrivalsByHeaderKey(arrivalHeaderKey) : []]);
    return [...visas.map(writeTo('cam_visa_online_movement')), ...arrivals.map(writeTo('cam_arrival_movement'))];
  };
  let told: readonly RecordWrite[] = [];
  for (let writes = await read(); versionOf(writes) !== versionOf(told); writes = await read()) {
    await tellRecordsSaved(writes, account);
    told = writes;
  }
}
