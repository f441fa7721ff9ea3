import { useEffect, useState } from 'react';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { toDateKey } from '@/shared/utilities/dates';
import { openCloud } from './cloud';
import { reasonOf } from './reasonOf';

const LIMIT = 3_000;

async function askCloud(): Promise<Date> {
  const { databaseRef, databaseTimestamp, getValue, realtimeDatabase, setValue } = await openCloud();
  const clock = databaseRef(realtimeDatabase, 'current_time');
  await setValue(clock, databaseTimestamp());
  return new Date((await getValue(clock)).val() as number);
}

/** A clock that nobody moves by changing the phone's date. Without a quick answer the device's own time. */
export const getServerTime = (): Promise<Date> =>
  raceTimeOut(askCloud(), LIMIT).catch((error: unknown) => {
    console.warn('The clock of the device stands in for the server:', reasonOf(error));
    return new Date();
  });

/** The device's time at first, then the server's. With the flag its day key. */
export function useGetServerTime(asDateKey: true): number;
export function useGetServerTime(asDateKey?: false): Date;
export function useGetServerTime(asDateKey = false): Date | number {
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    let isGone = false;
    void getServerTime().then((answer) => {
      if (!isGone) setTime(answer);
    });
    return () => {
      isGone = true;
    };
  }, []);
  return asDateKey ? (toDateKey(time) as number) : time;
}
