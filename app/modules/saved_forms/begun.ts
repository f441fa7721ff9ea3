import type { FormRows } from '@/shared/domain/saves/formSave';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import { comparedAnswers } from '@/shared/domain/groups/mergeMembers';
import { pickPresent } from '@/shared/utilities/fields';
import { dropDraft, keepDraft, readDraft } from './drafts';

/**
 * Remembers which records each form on this device has made. A form may end at any moment. Somebody who begins a form for the same traveller again
 * continues with the same records, and somebody who opens such a record from a list finds the unsaved answers.
 */

export interface FormIdentity {
  /** What the form makes, for instance a declaration or a group's application. */
  kind: string;
  /** The header's key, if the form opens a stored record. */
  headerKey?: string | null;
  /** Whether the form copies that record into a new one. */
  isCopy?: boolean;
  /** The traveller for whom the form makes a new record. */
  profileKey?: string | null;
}

interface Begun {
  rows?: FormRows;
  members?: readonly GroupMember[];
}

const begunBy = (name: string) => `begun:${name}`;
const formOf = (headerKey: string) => `form:${headerKey}`;
const openNow = (kind: string) => `open:${kind}`;

/**
 * The name of a form on this device. Forms for new groups all have the same name, since there is neither a record nor a traveller to tell them apart.
 * So only a group that was never stored comes back by this name; a stored group is opened from its list.
 */
export function formName({ kind, headerKey, isCopy, profileKey }: FormIdentity): string {
  if (headerKey || profileKey) {
    const { name } = (headerKey && !isCopy ? readDraft(formOf(headerKey)) : {}) as { name?: string };
    return name ?? [kind, isCopy && 'copy', headerKey, profileKey].filter(Boolean).join(':');
  }
  const { name: last } = readDraft(openNow(kind)) as { name?: string };
  if (last && Object.keys(readDraft(last)).length > 0) return last;
  const name = `${kind}:${Date.now()}`;
  keepDraft(openNow(kind), { name });
  return name;
}

/**
 * Call this function when a form begins another record for the same traveller. The earlier record then has a form of its own: what is typed for the next
 * journey doesn't belong there.
 */
export const leaveToOwnForm = (headerKey: string): void => dropDraft(formOf(headerKey));

/** Call this function when the form's records are stored: the next new form of this kind then makes other records. */
export const endNewForm = (kind: string): void => dropDraft(openNow(kind));

export const headerKeyOf = ({ arrivalHeader, visaHeader }: FormRows): string | undefined => (arrivalHeader ?? visaHeader)?.key;

/** The fields by which the next save recognises a record. */
const IDENTITY = [
  'key',
  'headerKey',
  'profile_key',
  'arrival_key',
  'visa_key',
  'arrival_header_key',
  'visaOption',
  'application_no',
  'application_date',
] as const;

const identityOf = <Row extends GroupMember>(row: Row | null | undefined) =>
  row && (pickPresent<GroupMember, (typeof IDENTITY)[number]>(row, ...IDENTITY) as Row);

/** The records that a form has made, with little more than their keys. A save that gets these records writes them again instead of making new ones. */
export const begunRows = (name: string): FormRows | undefined => (readDraft(begunBy(name)) as Begun).rows;

/** The members of a group as the server last confirmed them. Comparing with them shows what was typed since. */
export const knownMembers = (name: string): readonly GroupMember[] => (readDraft(begunBy(name)) as Begun).members ?? [];

/** Call this function before the records are written, since they may reach the server after the form has ended. */
export function rememberRows(name: string, made: FormRows, members: readonly GroupMember[]): void {
  const rows: FormRows = {
    arrivalHeader: identityOf(made.arrivalHeader),
    arrivalDetail: identityOf(made.arrivalDetail),
    visaHeader: identityOf(made.visaHeader),
    visaDetail: identityOf(made.visaDetail),
    groupMembers: made.groupMembers?.flatMap((member) => identityOf(member) ?? []),
  };
  keepDraft(begunBy(name), { rows, members: members.map(comparedAnswers) } satisfies Begun);
  keepDraft(formOf(headerKeyOf(made)!), { name });
}
