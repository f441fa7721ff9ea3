import { useIsOutdated } from '@/app/modules/record_cards';
import { useAuthStore } from '@/services/session/store';
import { useToday } from '@/services/today';
import { openingDay } from '@/shared/domain/declarations/arrivalDays';
import { availabilityOf, isStillGood } from '@/shared/domain/declarations/servingVisas';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { DayKey, Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { isGranted, isInReview } from '@/shared/domain/visas/visaProgress';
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

/** The traveller's row of a declaration that was begun with this application and isn't handed in yet. */
export const useDraftOf = (visaKey: string | Nothing): ArrivalMovement | null | undefined =>
  useRow(
    CamArrivalMovementDAO,
    visaKey
      ? {
          where: [
            ['visa_key', '=', visaKey],
            ['isHeader', '=', false],
            ['isDeleted', '!=', true],
            ['status_key', '=', STATUS_OBJ_V2.PENDING.key],
          ],
          orderBy: 'updated_at',
          descending: true,
        }
      : null,
  );

/**
 * Whether the traveller still has to declare the arrival for which they can use a visa, granted or in review, and the draft that they have begun with
 * it: undefined until that is read. The visa serves the next journey, and names the traveller's passport.
 */
export function useUndeclared(visa: VisaMovement): { isUndeclared: boolean; draft: ArrivalMovement | Nothing } {
  const { key, arrival_movement_key } = visa;
  const declaration = useRow(CamArrivalMovementDAO, arrival_movement_key ? { where: [['key', '=', arrival_movement_key]] } : null);
  const config = useAuthStore((state) => state.config);
  const today = useToday();
  const isOutdated = useIsOutdated(visa);
  const isUsable = (isInReview(visa) || isGranted(visa)) && !isOutdated;
  const isRead = !isUsable || declaration !== undefined;
  // A declaration that isn't on this device may be somebody else's.
  const availability = isUsable && isRead ? availabilityOf({ visa, declaration: declaration ?? undefined }, { day: null, today, config }) : null;
  const draft = useDraftOf(isStillGood(availability) ? key : null);
  return { isUndeclared: availability === 'free' || Boolean(draft), draft: isRead ? draft : undefined };
}
