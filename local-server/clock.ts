/** The time that the server tells the app. Tests may set another time. */
export interface Clock {
  now(): Date;
  set(time: Date | undefined): void;
}

/** This clock never goes back when the machine's clock does, and never behind `earliest`. When a time was set, the clock runs on from there. */
export function createClock(): Clock & { startFrom(earliest: Date): void } {
  let latest = 0;
  let shift: number | undefined;
  return {
    now: () => {
      if (shift !== undefined) return new Date(Date.now() + shift);
      latest = Math.max(latest, Date.now());
      return new Date(latest);
    },
    set: (time) => {
      shift = time && time.getTime() - Date.now();
    },
    startFrom: (earliest) => {
      latest = earliest.getTime();
    },
  };
}
