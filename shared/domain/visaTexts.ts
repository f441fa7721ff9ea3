/*
 * Writes how long a visa lets its holder stay and for how many entries it is valid.
 */
import { strings } from '@/shared/i18n/catalogue';
import type { VisaTypeObj } from './records/references';

type Nothing = null | undefined;

/**
 * Only the key 2 means several entries; a missing type or any other key reads as a single entry.
 */
export const entriesText = (visaType: Pick<VisaTypeObj, 'entry_type'> | Nothing): string =>
  strings(visaType?.entry_type?.key === 2 ? 'multipleEntry' : 'singleEntry');

/** "30 Day (Single Entry)"; a visa K has no limit. */
export function visaStay(visaType: VisaTypeObj | Nothing): string {
  const entries = entriesText(visaType);
  if (visaType?.code === 'K') return entries;
  // Empty parts drop out, so without a limit and its unit only the entries in brackets remain.
  return [visaType?.limit_duration_of_stay, visaType?.limit_duration_of_stay_type?.name, `(${entries})`].filter(Boolean).join(' ');
}
