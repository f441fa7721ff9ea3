import type { SaveForm } from '@/services/records/formSaves';
import { isCounterDevice } from '@/services/session/counter';
import type { FormRows, SavedForm } from '@/shared/domain/saves/formSave';
import { answersOfOthers } from '@/shared/domain/saves/mergeAnswers';
import { findMember } from '@/shared/domain/groups/groupMembers';
import { isOtherGroup, mergeMembers } from '@/shared/domain/groups/mergeMembers';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { isFixed } from '@/shared/domain/applications/fixedVisa';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { SaveRefusal } from '@/shared/domain/forms/saveRefusal';
import { strings } from '@/shared/i18n/catalogue';
import { begunRows, endNewForm, type FormIdentity, formName, headerKeyOf, knownMembers, leaveToOwnForm, rememberRows } from './begun';
import { groupToRestore } from './storedRows';

/** The stored records that a form finds when it opens: none, its own, or the records of another form to copy. */
interface OpenedRecord {
  rows: FormRows | null;
  isOwn: boolean;
  /** Whether the officers have the record or have decided on it. */
  isHandedIn: boolean;
}

export interface FormSaverOptions<Records extends SavedForm> extends FormIdentity {
  /** Reads a stored record from the server; null if it was deleted, undefined if the server has never had it. */
  read: (headerKey: string) => Promise<FormRows | null | undefined>;
  /** Makes the form's first values. Members must be among them, but the keys of stored records needn't be. */
  open: (record: OpenedRecord) => Promise<FormValues>;
  save: SaveForm<Records>;
}

type Members = readonly GroupMember[];

/** The last save of each form, by the form's name. The form may be closed before the server answers. */
const saves = new Map<string, Promise<unknown>>();

const { ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED, REJECTED } = STATUS_OBJ_V2;

/**
 * Whether the officers have the record. Somebody may have joined a group after the officers received its application; such a group isn't completely
 * with them.
 */
function isWithOfficers({ arrivalHeader, visaHeader, groupMembers }: FormRows): boolean {
  if (arrivalHeader) return isOneOf(arrivalHeader.status, ACTIVE, ARRIVED, IN_REVIEW, SUBMITTED, REJECTED);
  return groupMembers ? groupMembers.every(({ visaStatus: status }) => isHandedIn({ status })) : isHandedIn(visaHeader);
}

/**
 * Reads and saves the records of one form. Even if the form is saved several times, interrupted, left and opened again on this device, there is only
 * one submission, one number and one bill. Add the result to the options of `useStepForm`; `rows` are the present records.
 */
export function createFormSaver<Records extends SavedForm>(options: FormSaverOptions<Records>) {
  const { kind, headerKey, isCopy, read, open, save } = options;
  const isNew = isCopy || !headerKey;
  // A counter keeps no drafts of the travellers who pass through it. A traveller's own phone in the airport's network does.
  const name = isCounterDevice() ? undefined : formName(options);
  /** What the next save has to write. After a failed save, this holds answers that the server may not have. */
  let rows: FormRows = {};
  /** The records whose answers the form has: as it has read them, or as the server last confirmed them. */
  let known: FormRows = {};
  /** The group as the last save sent it. That save may not have arrived. */
  let triedMembers: Members = [];
  let mergeTyped: ((stored: Members, typed: Members) => GroupMember[]) | undefined;

  const remember = (made: FormRows) => {
    if (name) rememberRows(name, made, known.groupMembers ?? []);
  };

  /**
   * What others have changed since the form has read or saved its records. Several people may fill in the same group, and a form may be open on two
   * devices. So nobody's save may undo the changes of others, or hand in members whom the person hasn't seen.
   */
  async function changesOfOthers(form: FormValues, isFinal: boolean, typed: readonly (keyof FormValues)[]): Promise<FormValues> {
    const key = headerKeyOf(rows);
    if (!key) return {};
    if (!form.members) {
      const present = await read(key);
      const answers = present ? answersOfOthers(known, present, typed) : {};
      // Nobody pays for a visa that they haven't seen.
      if (isFinal && answers.visaOption && !isFixed(present?.visaDetail)) throw new SaveRefusal(strings('visaPriceChanged'), () => answers);
      return answers;
    }
    const { groupMembers: confirmed = [] } = known;
    if (confirmed.length === 0) return {};
    const found = await read(key);
    // A correction of what the server has taken over has new keys. Nobody else knows these until a save arrives.
    if (found === undefined) return {};
    const present = found ?? (await groupToRestore(rows, confirmed));
    const stored = present.groupMembers;
    if (!stored) return {};
    const answers = answersOfOthers(known, present, typed);
    const tried = triedMembers;
    const hasArrived = !isOtherGroup(stored, tried);
    // A save that seemed to fail may have arrived. Then it tells who was in the group before, but not which answers the form has taken over.
    const former = hasArrived ? tried.map((member) => findMember(confirmed, member) ?? member) : confirmed;
    const merge = ({ members = [] }: FormValues) => ({ ...answers, members: mergeMembers(stored, members, former, tried) });
    rows = present;
    if (!hasArrived && isOtherGroup(stored, confirmed)) {
      known = present;
      throw new SaveRefusal(strings('groupChangedElsewhere'), merge);
    }
    return merge(form);
  }

  return {
    draftKey: name,
    rows: () => rows,
    /** Lays the members that were typed before the form was closed over the stored group; undefined for a new group. */
    mergeTyped: () => mergeTyped,

    load: async (): Promise<FormValues> => {
      // A save that is still running would overwrite newer answers, so this waits for it.
      if (name) await saves.get(name);
      const begun = (name && begunRows(name)) || {};
      const begunKey = isNew ? headerKeyOf(begun) : undefined;
      const [opened, former] = await Promise.all([headerKey ? read(headerKey) : null, begunKey ? read(begunKey) : undefined]);
      if (headerKey && !opened) throw new Error('The record is not there any more');

      const own = isNew ? former && !isWithOfficers(former) && former : opened;
      if (own) {
        rows = own;
        known = own;
        const before = name ? knownMembers(name) : [];
        mergeTyped = (stored, typed) => mergeMembers(stored, typed, before, begun.groupMembers);
        if (own.groupMembers) remember(rows);
      } else {
        if (begunKey && former) leaveToOwnForm(begunKey);
        // If a first save is still on its way or was lost, the next save writes the same records again.
        rows = former === undefined && isNew ? begun : {};
      }
      return open({ rows: own || opened || null, isOwn: Boolean(own), isHandedIn: Boolean(own) && isWithOfficers(rows) });
    },

    /** Null if the server doesn't have the records; the next save then writes the same ones. Rejects if the person has to do something first. */
    save: async (form: FormValues, isFinal: boolean, typed: readonly (keyof FormValues)[] = []): Promise<Records | null> => {
      const others = changesOfOthers(form, isFinal, typed);
      const saving = others.then((changes) => save({ ...rows, form: { ...form, ...changes }, typed, isFinal }, remember));
      if (name)
        saves.set(
          name,
          saving.catch(() => {}),
        );
      const outcome = await saving;
      if (outcome.error instanceof SaveRefusal) throw outcome.error;
      rows = outcome.rows;
      triedMembers = outcome.records?.values.members ?? [];
      if (!outcome.isSaved) return null;
      known = rows;
      remember(rows);
      if (isNew) endNewForm(kind);
      return outcome.records && { ...outcome.records, values: { ...(await others), ...outcome.records.values } };
    },
  };
}
