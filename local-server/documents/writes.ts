import { DocumentError } from './errors';
import { type FieldPath, fieldAt, withField } from './fieldPaths';
import { add, settleFields, settleValue } from './settle';
import type { StoredDocument, WireFields, WireValue } from './types';
import { equalValues } from './values';

/** A value that the server works out when it carries out the write. */
export type FieldTransform = { path: FieldPath } & ({ serverTime: true } | { increment: WireValue } | { union: WireValue[] } | { without: WireValue[] });

export interface DocumentWrite {
  path: string;
  /** If the condition isn't met, nothing of the batch is written. */
  condition?: { exists?: boolean; updateTime?: string };
  /** The new fields, "delete", or "check" for a document that a transaction has only read. */
  change: WireFields | 'delete' | 'check';
  /** With a mask only these fields are set, or removed where `change` has no value for them. */
  mask?: FieldPath[];
  transforms?: FieldTransform[];
}

function checkCondition({ path, condition }: DocumentWrite, document: StoredDocument | undefined): void {
  if (condition?.exists === true && !document) throw new DocumentError('NOT_FOUND', `No document to update: ${path}`);
  if (condition?.exists === false && document) throw new DocumentError('ALREADY_EXISTS', `Document already exists: ${path}`);
  if (condition?.updateTime && condition.updateTime !== document?.updateTime) {
    throw new DocumentError('FAILED_PRECONDITION', `The document has changed since it was read: ${path}`);
  }
}

const listOf = (value: WireValue | undefined): WireValue[] => (value && 'arrayValue' in value ? (value.arrayValue.values ?? []) : []);

function transformed(transform: FieldTransform, existing: WireValue | undefined, now: string): WireValue {
  if ('serverTime' in transform) return { timestampValue: now };
  if ('increment' in transform) return add(existing, settleValue(transform.increment, undefined, now));
  const values = listOf(existing);
  const named = ('union' in transform ? transform.union : transform.without).map((value) => settleValue(value, undefined, now));
  if ('without' in transform) return { arrayValue: { values: values.filter((value) => !named.some((gone) => equalValues(gone, value))) } };
  const added = named.filter((value, at) => ![...values, ...named.slice(0, at)].some((present) => equalValues(present, value)));
  return { arrayValue: { values: [...values, ...added] } };
}

export interface WriteOutcome {
  /** The document's fields afterwards; undefined when there is no document any more. */
  fields: WireFields | undefined;
  transformResults: WireValue[];
}

/** Works out one write without storing anything. `now` is the time that the server writes into documents. */
export function applyWrite(write: DocumentWrite, document: StoredDocument | undefined, now: string): WriteOutcome {
  checkCondition(write, document);
  if (write.change === 'check') return { fields: document?.fields, transformResults: [] };
  if (write.change === 'delete') return { fields: undefined, transformResults: [] };
  const { change, mask } = write;
  const written = mask ? mask.reduce((fields, path) => withField(fields, path, fieldAt(change, path)), document?.fields ?? {}) : change;
  let fields = settleFields(written, document?.fields, now);
  const transformResults: WireValue[] = [];
  for (const transform of write.transforms ?? []) {
    const value = transformed(transform, fieldAt(fields, transform.path), now);
    fields = withField(fields, transform.path, value);
    transformResults.push('serverTime' in transform || 'increment' in transform ? value : { nullValue: null });
  }
  return { fields, transformResults };
}
