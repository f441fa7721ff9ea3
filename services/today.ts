import { useMemo, useSyncExternalStore } from 'react';
import { subscribeAppState } from '@/platform/appState';
import { doreduruDay } from '@/shared/domain/doreduruDay';
import type { DayKey } from '@/shared/domain/records/values';
import { numberToDate, toDateKey, toDayMoment } from '@/shared/utilities/dates';
import { followServerTime, getServerTime, presentTime } from './serverTime';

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

/** The same as a date. */
export function useToday(): Date {
  const key = useTodayKey();
  return useMemo(() => toDayMoment(numberToDate(key)!), [key]);
}
