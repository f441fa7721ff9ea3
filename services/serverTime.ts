import { useEffect, useState } from 'react';
import { subscribeAppState } from '@/platform/appState';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { toDateKey } from '@/shared/utilities/dates';
import { openCloud } from './cloud';
import { reasonOf } from './reasonOf';

const LIMIT = 3_000;
const LOOK_AGAIN = 60_000;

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

/** Calls back when the device's calendar turns a page, also where that was slept through. Gives the function that ends it. */
function onNewDay(listener: () => void): () => void {
  let day = toDateKey();
  const look = () => {
    if (toDateKey() === day) return;
    day = toDateKey();
    listener();
  };
  const timer = setInterval(look, LOOK_AGAIN);
  const stop = subscribeAppState(look);
  return () => {
    clearInterval(timer);
    stop();
  };
}

/** The device's time at first, then the server's, which a screen that stays open asks for again on the next day. With the flag its day key. */
export function useGetServerTime(asDateKey: true): number;
export function useGetServerTime(asDateKey?: false): Date;
export function useGetServerTime(asDateKey = false): Date | number {
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    let isGone = false;
    const ask = () =>
      void getServerTime().then((answer) => {
        if (!isGone) setTime(answer);
      });
    ask();
    const stop = onNewDay(ask);
    return () => {
      isGone = true;
      stop();
    };
  }, []);
  return asDateKey ? (toDateKey(time) as number) : time;
}
