/*
 * Words a visa's length of stay and its price for display. The labelled text builds on the plain
 * one, so both are empty in the same cases.
 */
import type { StayLimit } from '@/shared/domain/records/references';
import { stayUnit } from '@/shared/domain/visas/stayLimits';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { type LanguageCode, langT } from '@/shared/i18n/languages';
import { toKhmerDigits } from '@/shared/utilities/khmerDigits';

/** "30 days"; empty for a stay without a limit. */
export function stayText(limit: StayLimit | null | undefined, language: LanguageCode): string {
  const length = limit?.limit_duration_of_stay;
  // A length of zero counts as no limit, just like a missing one.
  if (!length) return '';
  const unit = stayUnit(limit);
  // Only English takes a plural: 1 gets no "s", 30 does. Without a known unit, the limit's own
  // name is used.
  const word = `${unit ? strings(unit) : (limit.limit_duration_of_stay_type?.name ?? '')}${language === langT.en && length > 1 ? 's' : ''}`;
  return `${language === langT.kh ? toKhmerDigits(String(length)) : length} ${word}`;
}

/**
 * An empty stay is returned as it is, so the label never stands alone.
 */
export const lengthOfStay = (limit: StayLimit | null | undefined, language: LanguageCode): string => {
  const stay = stayText(limit, language);
  return stay && `${withColon(strings('lengthOfStay'))}${stay}`;
};

/** Amounts are shown as they are stored. */
export const dollars = (amount: number | string): string => `${amount} USD`;
