import { draftStore as drafts } from '@/services/keyValue';
import { storedCopyOf } from '@/services/uploads';
import type { AttachmentFile } from '@/shared/domain/records/files';

/** What was typed and not saved, should the application end before it is. */

const LIFETIME = 24 * 60 * 60 * 1000;

interface Draft {
  keptAt: number;
  values: object;
}

const WRITTEN_DATE = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;

const revive = (_name: string, value: unknown) => (typeof value === 'string' && WRITTEN_DATE.test(value) ? new Date(value) : value);

const isFileOnDevice = (value: unknown): boolean => /^(?!https?:)/.test((value as { downloadUrl?: string } | null)?.downloadUrl ?? 'http:');

/**
 * A file that isn't uploaded yet may be gone when the application comes back, also one
 * of a member's. What holds it is kept without it, but for a field that is the file.
 */
function withoutUnsentFiles(value: unknown): unknown {
  if (isFileOnDevice(value)) return storedCopyOf(value as AttachmentFile);
  if (Array.isArray(value)) return value.map(withoutUnsentFiles).filter((entry) => entry !== undefined);
  if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
  const kept = Object.entries(value).map(([name, entry]) => [name, withoutUnsentFiles(entry)] as const);
  return Object.fromEntries(kept.filter(([, entry]) => entry !== undefined));
}

export function keepDraft(key: string, values: object): void {
  const kept = withoutUnsentFiles(values) as object;
  if (Object.keys(kept).length === 0) drafts.remove(key);
  else drafts.set(key, JSON.stringify({ keptAt: Date.now(), values: kept } satisfies Draft));
}

/** The kept values of the form; those that nobody came back for are forgotten. */
export function readDraft(key: string): object {
  const read = (name: string) => JSON.parse(drafts.getText(name) ?? '{}', revive) as Partial<Draft>;
  for (const name of drafts.keys()) {
    if (Date.now() - (read(name).keptAt ?? 0) > LIFETIME) drafts.remove(name);
  }
  return read(key).values ?? {};
}

export const dropDraft = (key: string): void => drafts.remove(key);
