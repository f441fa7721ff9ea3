/*
 * Translates between the protocol's JSON and the store's own shapes. Incoming writes become a
 * path, a condition, a change, a mask and transforms; stored documents and outcomes become
 * answers. Input that can't be understood is thrown as a `DocumentError`, which the streams catch
 * and pass to `wireError` for the reply.
 */
import { DocumentError } from '../documents/errors';
import { parseFieldPath } from '../documents/fieldPaths';
import { relativePath } from '../documents/filters';
import { readTime } from '../documents/time';
import type { StoredDocument, WireFields, WireValue } from '../documents/types';
import type { DocumentWrite, FieldTransform, WriteOutcome } from '../documents/writes';

/** "projects/<project>/databases/(default)": in the protocol, the name of every document begins with the database's name. */
export type DatabaseName = string;

export const documentName = (database: DatabaseName, path: string): string => `${database}/documents/${path}`;

export function wireDocument(database: DatabaseName, { path, fields, createTime, updateTime }: StoredDocument) {
  return { name: documentName(database, path), fields, createTime, updateTime };
}

interface WireTransform {
  fieldPath: string;
  setToServerValue?: 'REQUEST_TIME';
  increment?: WireValue;
  appendMissingElements?: { values?: WireValue[] };
  removeAllFromArray?: { values?: WireValue[] };
}

export interface WireWrite {
  update?: { name: string; fields?: WireFields };
  updateMask?: { fieldPaths?: string[] };
  updateTransforms?: WireTransform[];
  delete?: string;
  verify?: string;
  currentDocument?: { exists?: boolean; updateTime?: string };
}

/**
 * The first form that is present wins, and a list without `values` counts as empty. A transform in
 * none of these forms fails the whole write instead of being skipped.
 */
function readTransform(transform: WireTransform): FieldTransform {
  const path = parseFieldPath(transform.fieldPath);
  if (transform.setToServerValue === 'REQUEST_TIME') return { path, serverTime: true };
  if (transform.increment) return { path, increment: transform.increment };
  if (transform.appendMissingElements) return { path, union: transform.appendMissingElements.values ?? [] };
  if (transform.removeAllFromArray) return { path, without: transform.removeAllFromArray.values ?? [] };
  throw new DocumentError('INVALID_ARGUMENT', `Unknown transform of "${transform.fieldPath}".`);
}

export function readWrite(write: WireWrite): DocumentWrite {
  const name = write.update?.name ?? write.delete ?? write.verify;
  if (!name) throw new DocumentError('INVALID_ARGUMENT', 'A write names no document.');
  const { exists, updateTime } = write.currentDocument ?? {};
  // An `update` without fields becomes an empty map, a `delete` becomes 'delete', and a `verify`
  // becomes 'check'. A missing mask stays undefined, while a mask without paths becomes an empty
  // list, so the store can tell them apart.
  return {
    path: relativePath(name),
    condition: { exists, updateTime: updateTime && readTime(updateTime) },
    change: write.update ? (write.update.fields ?? {}) : write.delete ? 'delete' : 'check',
    mask: write.updateMask && (write.updateMask.fieldPaths ?? []).map(parseFieldPath),
    transforms: write.updateTransforms?.map(readTransform),
  };
}

/**
 * All writes of one commit get the same time; `transformResults` is left out when there are none.
 */
export const writeResult = ({ transformResults }: WriteOutcome, updateTime: string) => ({
  updateTime,
  ...(transformResults.length ? { transformResults } : {}),
});

function knownFailure(error: unknown): DocumentError {
  if (error instanceof DocumentError) return error;
  // The error's own message would quote the request.
  if (error instanceof SyntaxError) return new DocumentError('INVALID_ARGUMENT', "The request can't be read.");
  // The client gets only a general message, so this log is the one place here that keeps the
  // cause.
  console.error(error);
  return new DocumentError('UNAVAILABLE', 'The server could not do this now.');
}

/** The protocol's form of a failure. An unexpected error is reported without its details, which don't help the caller. */
export function wireError(error: unknown) {
  // The two codes differ: the body carries the HTTP number as its `code`, while the outer `code`
  // goes into the cause when a listener is refused.
  const { code, http, status, message } = knownFailure(error);
  return { code, http, body: { error: { code: http, status, message } } };
}
