import type { ArrivalMovementSet, ArrivalSave } from '@/shared/domain/builders/arrivalBuild';
import { mapStateToArrival } from '@/shared/domain/builders/arrivalRecords';
import { mapToGroupArrival } from '@/shared/domain/builders/groupArrival';
import { mapMemberToState } from '@/shared/domain/builders/groupMembers';
import type { VisaRecordSet, VisaSave } from '@/shared/domain/builders/visaBuild';
import { mapStateToVisaOnline } from '@/shared/domain/builders/visaRecords';
import { getBackend } from '../backend';
import type { Backend } from '../backend/types';
import { reasonOf } from '../reasonOf';
import { isAtCounter } from '../session/counter';
import { useAuthStore } from '../session/store';
import { arrivalWrites, type RemovedMember, visaWrites } from './recordWrites';
import { storeRecords } from './storeRecords';

type Circumstances = 'edition' | 'uid' | 'config' | 'isCounter';

/** What a form says of a save; who saves, and where, is known here. */
export type ArrivalFormSave = Omit<ArrivalSave, Circumstances>;
export type VisaFormSave = Omit<VisaSave, Circumstances>;

const circumstances = ({ edition, account }: Backend): Pick<ArrivalSave, Circumstances> => ({
  edition,
  uid: account,
  config: useAuthStore.getState().config,
  isCounter: isAtCounter(),
});

export interface SaveOutcome<Records, FormSave> {
  /** The server has everything. */
  isSaved: boolean;
  /** Null when not even the records could be made, as a file or an answer was missing. */
  records: Records | null;
  /** To lay over what the form gives for its next save, after a failure too: so that one writes the same records again. */
  next: Partial<FormSave>;
}

const failed = (error: unknown) => {
  console.warn('The records could not be made:', reasonOf(error));
  return { isSaved: false, records: null, next: {} };
};

/**
 * Saves a declaration's form: one traveller's, or a group's when it has members.
 * `onMade` hears of the records before they are written, as nobody may be there
 * any more when the server answers.
 */
export async function saveArrivalForm(
  form: ArrivalFormSave,
  removed: readonly RemovedMember[] = [],
  onMade?: (records: ArrivalMovementSet) => void,
): Promise<SaveOutcome<ArrivalMovementSet, ArrivalFormSave>> {
  let backend: Backend;
  let records: ArrivalMovementSet;
  try {
    backend = await getBackend();
    records = await (form.groupMembers.length > 0 ? mapToGroupArrival : mapStateToArrival)({ ...form, ...circumstances(backend) }, backend);
  } catch (error) {
    return failed(error);
  }
  onMade?.(records);
  if (!(await saveArrival(records, removed, !form.isFinal, backend))) return { isSaved: false, records, next: records.retry };

  const { arrivalHeader, arrivalDetail, visaHeader, visaDetail, memberDetails } = records;
  const groupMembers = mapMemberToState(memberDetails, backend.edition);
  return { isSaved: true, records, next: { arrivalHeader, arrivalDetail, visaHeader, visaDetail, groupMembers, invoiceKey: records.invoiceMovement?.key } };
}

/** Saves a visa application's form. */
export async function saveVisaForm(form: VisaFormSave, removed: readonly { key: string }[] = []): Promise<SaveOutcome<VisaRecordSet, VisaFormSave>> {
  let backend: Backend;
  let records: VisaRecordSet;
  try {
    backend = await getBackend();
    records = await mapStateToVisaOnline({ ...form, ...circumstances(backend) }, backend);
  } catch (error) {
    return failed(error);
  }
  if (!(await saveVisaOnline(records, removed, !form.isFinal, backend))) return { isSaved: false, records, next: records.retry };

  const { headerMovement, detailMovement = null, memberDetails = [] } = records;
  return { isSaved: true, records, next: { header: headerMovement, detail: detailMovement, groupMembers: memberDetails, invoiceKey: records.invoiceMovement?.key } };
}

/** Stores the records of a declaration. True when the server has confirmed all of them. */
export const saveArrival = (
  records: ArrivalMovementSet,
  removed: readonly RemovedMember[] = [],
  isDraft = false,
  server: Backend | Promise<Backend> = getBackend(),
): Promise<boolean> => storeRecords(server, ({ edition, serverTimestamp }) => arrivalWrites(records, removed, serverTimestamp(), edition), { isDraft });

/** Stores the records of a visa application. True when the server has confirmed all of them. */
export const saveVisaOnline = (
  records: VisaRecordSet,
  removed: readonly { key: string }[] = [],
  isDraft = false,
  server: Backend | Promise<Backend> = getBackend(),
): Promise<boolean> => storeRecords(server, ({ edition, serverTimestamp }) => visaWrites(records, removed, serverTimestamp(), edition), { isDraft });
