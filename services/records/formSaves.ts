import { logFailure } from '@/platform/logFailure';
import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import { mapStateToArrival } from '@/shared/domain/declarations/arrivalRecords';
import type { FormRows, FormSave, SavedForm } from '@/shared/domain/saves/formSave';
import { mapToGroupArrival } from '@/shared/domain/declarations/groupArrival';
import { splitMembers } from '@/shared/domain/groups/groupMembers';
import { needsCheckout } from '@/shared/domain/bills/invoices';
import type { VisaRecordSet } from '@/shared/domain/applications/visaBuild';
import { mapStateToVisaOnline } from '@/shared/domain/applications/visaRecords';
import type { Edition } from '@/shared/domain/edition';
import type { ServerTimeMarker } from '@/shared/domain/records/values';
import { getBackend } from '../backend';
import type { Backend, RecordWrite } from '../backend/types';
import { isCounterDevice, isCountersForm } from '../session/counter';
import { useAuthStore } from '../session/store';
import { arrivalWrites, visaWrites } from './recordWrites';
import { storeRecords } from './storeRecords';

type Circumstances = 'edition' | 'uid' | 'config' | 'isCounter';

/** What a form says of a save: its values, and the rows of the save before. Who saves, and where, is known here. */
export type SaveRequest = Omit<FormSave, Circumstances>;

const circumstances = ({ edition, account }: Backend, form: FormSave['form']): Pick<FormSave, Circumstances> => ({
  edition,
  uid: account,
  config: useAuthStore.getState().config,
  isCounter: isCountersForm(form),
});

interface SaveOutcome<Records> {
  /** The server has everything. */
  isSaved: boolean;
  /** Null when not even the records could be made, as a file or an answer was missing. */
  records: Records | null;
  /** Why that was so. */
  error?: unknown;
  /** The rows that the form's next save gets, after a failure too: so that one writes the same records again. */
  rows: FormRows;
}

/**
 * Saves a form. `onMade` hears of the rows before they are written, as nobody
 * may be there any more when the server answers.
 */
export type SaveForm<Records extends SavedForm> = (request: SaveRequest, onMade?: (rows: FormRows) => void) => Promise<SaveOutcome<Records>>;

const saveForm =
  <Records extends SavedForm>(
    build: (save: FormSave, backend: Backend) => Promise<Records>,
    writesOf: (records: Records, marker: ServerTimeMarker, edition: Edition) => RecordWrite[],
  ): SaveForm<Records> =>
  async (request, onMade) => {
    let backend: Backend;
    let records: Records;
    try {
      backend = await getBackend();
      records = await build({ ...request, ...circumstances(backend, request.form) }, backend);
    } catch (error) {
      logFailure('The records could not be made', error);
      const { form: _form, isFinal: _isFinal, ...rows } = request;
      return { isSaved: false, records: null, error, rows };
    }
    onMade?.(records.retry);
    // The form or the checkout comes next.
    const isOnTheWay = !request.isFinal || needsCheckout(records.invoiceMovement);
    // What was handed in is shown next: it must not read as a draft until the synchronisation has heard of it. A counter keeps nobody's records.
    const isPulled = backend.edition === 'global' && (isOnTheWay || isCounterDevice());
    const isSaved = await storeRecords(backend, ({ edition, serverTimestamp }) => writesOf(records, serverTimestamp(), edition), { isPulled, isOnTheWay });
    return { isSaved, records, rows: isSaved ? records.next : records.retry };
  };

/** Saves a declaration: one traveller's, or a group's when it has members. */
export const saveArrival = saveForm<ArrivalMovementSet>(
  (save, backend) => (splitMembers(save).members.length > 0 ? mapToGroupArrival : mapStateToArrival)(save, backend),
  arrivalWrites,
);

/** Saves a visa application, one traveller's or a group's. */
export const saveVisaOnline = saveForm<VisaRecordSet>(mapStateToVisaOnline, visaWrites);
