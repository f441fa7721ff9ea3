import { useMemo, useSyncExternalStore } from 'react';
import { subscribeAppState } from '@/platform/appState';
import { doreduruDay } from '@/shared/domain/doreduruDay';
import type { DayKey } from '@/shared/domain/records/values';
import { numberToDate, toDateKey, toDayMoment } from '@/shared/utilities/dates';
import { certainTime, followServerTime, getServerTime, presentTime } from './serverTime';

/** Today's date in Doreduru. Everything about a journey must use this date: a phone may still show the time of its home, or a wrong one. */
export const today = (): Date => doreduruDay(presentTime());

export const todayKey = (): DayKey => toDateKey(today())!;

const LOOK_AGAIN = 60_000;

function followDay(listener: () => void): () => void {
  const ask = () => void getServerTime();
  ask();
  const timer = setInterval(listener, LOOK_AGAIN);
  // Somebody may have changed the device's clock while the app was in the background.
  const ends = [subscribeAppState((state) => state === 'active' && ask()), followServerTime(listener)];
  return () => {
    clearInterval(timer);
    ends.forEach((end) => end());
  };
}

/** The key of today's date. The component is drawn again when a new day begins. */
export const useTodayKey = (): DayKey => useSyncExternalStore(followDay, todayKey);

const useDay = (key: DayKey): Date => useMemo(() => toDayMoment(numberToDate(key)!), [key]);

/** Like `useTodayKey`, but gives a `Date`. */
export const useToday = (): Date => useDay(useTodayKey());

const certainKey = (): DayKey => toDateKey(doreduruDay(certainTime()))!;

/**
 * A day that has certainly been reached in Doreduru: today or earlier. Declarations expire by this day.
 * So a code stays valid when somebody sets a wrong date on their device while it has no connection.
 */
export const useCertainDay = (): Date => useDay(useSyncExternalStore(followDay, certainKey));
