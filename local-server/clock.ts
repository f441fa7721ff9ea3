/** The time that the server tells the app. Tests may set another time. */
export interface Clock {
  now(): Date;
  set(time: Date | undefined): void;
}

/** A clock that never goes back by itself, even if the machine's clock does, nor behind `earliest`. From a time that was set, the clock runs on. */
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
