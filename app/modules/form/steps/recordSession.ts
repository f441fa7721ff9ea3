import type { SaveForm } from '@/services/records/formSaves';
import { isCounterDevice } from '@/services/session/counter';
import type { FormRows, GroupMember, SavedForm } from '@/shared/domain/builders/formSave';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses';
import { isHandedIn } from '@/shared/domain/visaProgress';
import type { FormValues } from '@/shared/domain/formValues';
import { UnsentFiles } from '@/shared/domain/unsentFiles';
import { begunRows, endNewForm, type FormIdentity, formName, headerKeyOf, rememberRows } from './begun';

/** What a form finds when it opens: nothing, its own records, or those of another one that is copied. */
export interface OpenedRecord {
  rows: FormRows | null;
  isOwn: boolean;
  /** Officers deal with it, or have decided. */
  isHandedIn: boolean;
}

export interface RecordSessionOptions<Records extends SavedForm> extends FormIdentity {
  /** Reads a stored record from the server: null when it is deleted, undefined when the server has never had it. */
  read: (headerKey: string) => Promise<FormRows | null | undefined>;
  /** What the form begins with. Members are among the values; the keys of stored records needn't be. */
  open: (record: OpenedRecord) => Promise<FormValues>;
  save: SaveForm<Records>;
}

/** The last save of each form, by its name. The form may be gone before the server answers. */
const saves = new Map<string, Promise<unknown>>();

const { ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED, REJECTED } = STATUS_OBJ_V2;

/** Whether a record is out of the traveller's hands. Somebody may have joined a group whose application the officers have. */
function isWithOfficers({ arrivalHeader, visaHeader, groupMembers }: FormRows): boolean {
  if (arrivalHeader) return isOneOf(arrivalHeader.status, ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED, REJECTED);
  return groupMembers ? groupMembers.every(({ visaStatus: status }) => isHandedIn({ status })) : isHandedIn(visaHeader);
}

/**
 * One opening of a form and the records that it makes. However often it is saved,
 * cut off, left and opened again on this device, there is one submission, one number
 * and one bill. Lay the result into the options of `useStepForm`; `rows` are the
 * records as they are now.
 */
export function createRecordSession<Records extends SavedForm>(options: RecordSessionOptions<Records>) {
  const { kind, headerKey, isCopy, read, open, save } = options;
  const isNew = isCopy || !headerKey;
  // A counter keeps nothing of the travellers who pass; a phone on the airport's network does.
  const name = isCounterDevice() ? undefined : formName(options);
  let rows: FormRows = {};
  let formerMembers: readonly GroupMember[] | undefined;

  return {
    draftKey: name,
    rows: () => rows,
    /** Who was in the stored group when this device last heard of it: what was typed since is about them. */
    formerMembers: () => formerMembers,

    load: async (): Promise<FormValues> => {
      // What is saved late would undo what is typed now.
      if (name) await saves.get(name);
      const begun = (name && begunRows(name)) || {};
      const begunKey = isNew ? headerKeyOf(begun) : undefined;
      const [opened, former] = await Promise.all([headerKey ? read(headerKey) : null, begunKey ? read(begunKey) : undefined]);
      if (headerKey && !opened) throw new Error('The record is not there any more');

      const own = isNew ? former && !isWithOfficers(former) && former : opened;
      if (own) {
        rows = own;
        formerMembers = begun.groupMembers ?? [];
        if (name && own.groupMembers) rememberRows(name, rows);
      } else {
        // A first save that is still on its way, or was lost, is made again with the next one.
        rows = former === undefined && isNew ? begun : {};
      }
      return open({ rows: own || opened || null, isOwn: Boolean(own), isHandedIn: Boolean(own) && isWithOfficers(rows) });
    },

    /** Null when the server hasn't got it; the next save then writes the same records. Rejects when files couldn't be sent, which it names. */
    save: async (form: FormValues, isFinal: boolean): Promise<Records | null> => {
      const saving = save({ ...rows, form, isFinal }, name ? (made) => rememberRows(name, made) : undefined);
      if (name) saves.set(name, saving);
      const outcome = await saving;
      if (outcome.error instanceof UnsentFiles) throw outcome.error;
      rows = outcome.rows;
      if (outcome.isSaved && name) rememberRows(name, rows);
      if (outcome.isSaved && isNew) endNewForm(kind);
      return outcome.isSaved ? outcome.records : null;
    },
  };
}
