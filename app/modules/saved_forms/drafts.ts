import { draftStore as drafts } from '@/services/keyValue';
import { forgetCopies, keepUnsent } from './draftFiles';

/** Keeps typed and unsaved answers on the device, in case the app ends before they are saved. */

const LIFETIME = 24 * 60 * 60 * 1000;

interface Draft {
  keptAt: number;
  values: object;
}

const WRITTEN_DATE = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;

const revive = (_name: string, value: unknown) => (typeof value === 'string' && WRITTEN_DATE.test(value) ? new Date(value) : value);

export function keepDraft(key: string, values: object): void {
  const kept = keepUnsent(values);
  if (Object.keys(kept).length === 0) drafts.remove(key);
  else drafts.set(key, JSON.stringify({ keptAt: Date.now(), values: kept } satisfies Draft));
}

/** The kept values of a form. `openUnsent` brings back their files. Also deletes old drafts to which nobody has returned. */
export function readDraft(key: string): object {
  const read = (name: string) => JSON.parse(drafts.getText(name) ?? '{}', revive) as Partial<Draft>;
  for (const name of drafts.keys()) {
    if (Date.now() - (read(name).keptAt ?? 0) > LIFETIME) drafts.remove(name);
  }
  if (drafts.keys().length === 0) forgetCopies();
  return read(key).values ?? {};
}

export const dropDraft = (key: string): void => drafts.remove(key);
