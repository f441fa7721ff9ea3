import { useIsOutdated } from '@/app/modules/record_cards';
import { useAuthStore } from '@/services/session/store';
import { useToday, useTodayKey } from '@/services/today';
import { leavesFree, openingDay } from '@/shared/domain/declarations/arrivalDays';
import type { DayKey, Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { endsBefore, isGranted, isInReview } from '@/shared/domain/visas/visaProgress';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useLocalDateCode } from '@/shared/i18n/LanguageProvider';
import { numberToDate } from '@/shared/utilities/dates';
import { toFormDate } from '@/shared/utilities/dateTexts';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import { useRow } from '@/storage/useRows';

/** Whether and when a visa can be used for a new declaration. */

/** Tells from which day on an arrival on the day `entry` can be declared; null if that is possible today. */
export function useOpening(entry: DayKey | Nothing): string | null {
  const { code } = useLocalDateCode();
  const opening = openingDay(entry, useToday());
  const line = (label: string, day: Date | null) => withColon(label) + toFormDate(day, code);
  return opening && [line(strings('IntendedDateOfEntry'), numberToDate(entry)), line(strings('firstDayOfEArrival'), opening)].join('\n');
}

/**
 * Whether a visa, granted or in review, can be used for a new declaration: it names the traveller's passport and hasn't ended, and no declaration
 * uses it, or only one that leaves it free.
 */
export function useIsFree(visa: VisaMovement): boolean {
  const { key, arrival_movement_key } = visa;
  const declaration = useRow(CamArrivalMovementDAO, arrival_movement_key ? { where: [['key', '=', arrival_movement_key]] } : null);
  const config = useAuthStore((state) => state.config);
  const today = useToday();
  const isOutdated = useIsOutdated(visa);
  const isOver = endsBefore(visa, useTodayKey());
  const isValid = !isOutdated && !isOver && (isInReview(visa) || isGranted(visa));
  return isValid && (!arrival_movement_key || Boolean(declaration && leavesFree(declaration, key, today, config)));
}
