import { isDeepStrictEqual } from 'node:util';
import type { Condition } from './request';

/** Conditions on what a write changes. */

const isSame =
  (name: string): Condition =>
  ({ before, after }) =>
    isDeepStrictEqual(before?.[name], after?.[name]);

export const keeps =
  (...names: string[]): Condition =>
  (request) =>
    names.every((name) => isSame(name)(request));

/** The write doesn't delete the record, and changes no fields but these. */
export const onlyChanges =
  (...names: string[]): Condition =>
  (request) =>
    request.after !== undefined && Object.keys({ ...request.before, ...request.after }).every((name) => names.includes(name) || isSame(name)(request));
