/** What the app is told the time is; tests may set it. */
export interface Clock {
  now(): Date;
  set(time: Date | undefined): void;
}

/** A clock that never goes back by itself, not even behind `earliest`. A time that is set goes on from there. */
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
