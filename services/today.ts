import { useMemo, useSyncExternalStore } from 'react';
import { subscribeAppState } from '@/platform/appState';
import { doreduruDay } from '@/shared/domain/doreduruDay';
import type { DayKey } from '@/shared/domain/records/values';
import { numberToDate, toDateKey, toDayMoment } from '@/shared/utilities/dates';
import { certainTime, followServerTime, getServerTime, presentTime } from './serverTime';

/** The day that it is in Doreduru now. Whatever asks for today on a journey asks here: phones may be on the time of home, or wrong. */
export const today = (): Date => doreduruDay(presentTime());

export const todayKey = (): DayKey => toDateKey(today())!;

const LOOK_AGAIN = 60_000;

function followDay(listener: () => void): () => void {
  const ask = () => void getServerTime();
  ask();
  const timer = setInterval(listener, LOOK_AGAIN);
  // Meanwhile somebody may have changed the device's clock.
  const ends = [subscribeAppState((state) => state === 'active' && ask()), followServerTime(listener)];
  return () => {
    clearInterval(timer);
    ends.forEach((end) => end());
  };
}

/** The key of today in a screen, which learns of the next day while it is open. */
export const useTodayKey = (): DayKey => useSyncExternalStore(followDay, todayKey);

const useDay = (key: DayKey): Date => useMemo(() => toDayMoment(numberToDate(key)!), [key]);

/** The same as a date. */
export const useToday = (): Date => useDay(useTodayKey());

const certainKey = (): DayKey => toDateKey(doreduruDay(certainTime()))!;

/**
 * The day that it is at least. Whoever sets their device's date by hand on the way, without
 * a connection, still has a code that holds: no declaration is over before this day says so.
 */
export const useCertainDay = (): Date => useDay(useSyncExternalStore(followDay, certainKey));
