import { logFailure } from '@/platform/logFailure';
import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import { mapStateToArrival } from '@/shared/domain/declarations/arrivalRecords';
import type { FormRows, FormSave, SavedForm } from '@/shared/domain/saves/formSave';
import { needsCheckout } from '@/shared/domain/bills/invoices';
import type { VisaRecordSet } from '@/shared/domain/applications/visaBuild';
import { mapStateToVisaOnline } from '@/shared/domain/applications/visaRecords';
import type { Nothing, ServerTimeMarker } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getBackend } from '../backend';
import type { Backend, RecordWrite } from '../backend/types';
import { isCounterDevice, isCountersForm } from '../session/counter';
import { useAuthStore } from '../session/store';
import { removalsOfDrafts } from './draftsBegunElsewhere';
import { arrivalWrites, visaWrites } from './recordWrites';
import { storeRecords } from './storeRecords';

type Circumstances = 'edition' | 'uid' | 'config' | 'isCounter';

/** What a form must say to be saved: its values, and the rows of its last save. This module adds the account and the edition. */
export type SaveRequest = Omit<FormSave, Circumstances>;

const circumstances = ({ edition, account }: Backend, form: FormSave['form']): Pick<FormSave, Circumstances> => ({
  edition,
  uid: account,
  config: useAuthStore.getState().config,
  isCounter: isCountersForm(form),
});

interface SaveOutcome<Records> {
  /** The server has confirmed all records. */
  isSaved: boolean;
  /** Null when the records could not be built, because a file or an answer of the server was missing. */
  records: Records | null;
  /** Why the records could not be built. */
  error?: unknown;
  /** The rows to pass to the form's next save, also after a failure: with them, the next save writes the same records again. */
  rows: FormRows;
}

/**
 * Saves a form. `onMade` gets the rows before they are sent, because the person may have
 * left the form when the server answers.
 */
export type SaveForm<Records extends SavedForm> = (request: SaveRequest, onMade?: (rows: FormRows) => void) => Promise<SaveOutcome<Records>>;

const saveForm =
  <Records extends SavedForm>(
    build: (save: FormSave, backend: Backend) => Promise<Records>,
    writesOf: (records: Records, marker: ServerTimeMarker, save: FormSave) => RecordWrite[],
    /** The application of each traveller. */
    applicationsOf: (records: Records) => readonly (VisaMovement | Nothing)[],
  ): SaveForm<Records> =>
  async (request, onMade) => {
    let backend: Backend;
    let save: FormSave;
    let records: Records;
    try {
      backend = await getBackend();
      save = { ...request, ...circumstances(backend, request.form) };
      records = await build(save, backend);
    } catch (error) {
      logFailure('The records could not be made', error);
      const { form: _form, typed: _typed, isFinal: _isFinal, ...rows } = request;
      return { isSaved: false, records: null, error, rows };
    }
    onMade?.(records.retry);
    // After this save comes the next step of the form, or the checkout.
    const isOnTheWay = !request.isFinal || needsCheckout(records.invoiceMovement);
    // A record that was handed in is shown next. The synchronisation would bring it too late, and it would still look like a draft.
    // A counter keeps no records on the device.
    const isPulled = backend.edition === 'global' && (isOnTheWay || isCounterDevice());
    const findRemovals = () => removalsOfDrafts(applicationsOf(records), request.isFinal, backend);
    const [isSaved, removals] = await Promise.all([
      storeRecords(backend, ({ serverTimestamp }) => writesOf(records, serverTimestamp(), save), { isPulled, isOnTheWay }),
      request.isFinal || records.invoiceMovement ? findRemovals() : [],
    ]);
    if (isSaved && removals.length > 0) {
      // Another phone may have confirmed its draft in the same moment. Only what is read after this save tells.
      const present = await findRemovals();
      await storeRecords(backend, () => present, { isPulled, isOnTheWay });
    }
    return { isSaved, records, rows: isSaved ? records.next : records.retry };
  };

/** Saves the declaration of one traveller, or of a group when the form has members. */
export const saveArrival = saveForm<ArrivalMovementSet>(mapStateToArrival, arrivalWrites, ({ visaDetail, memberDetails = [] }) => [
  visaDetail,
  ...memberDetails.map(({ visa_member }) => visa_member),
]);

/** Saves the visa application of one traveller or of a group. */
export const saveVisaOnline = saveForm<VisaRecordSet>(mapStateToVisaOnline, visaWrites, ({ visaDetail, memberDetails = [] }) => [visaDetail, ...memberDetails]);
