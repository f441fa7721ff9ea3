import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

/** A run in the background draws no screen, and a slow start shall not hold up the rest. */
const LIMIT = 2_000;

let tell = () => {};
const drawn = new Promise<void>((resolve) => {
  tell = resolve;
});

/** Says that the person has something to touch. */
export const firstScreenDrawn = () => tell();

/** What is heavy and can wait a moment begins after this. */
export const afterFirstScreen = (): Promise<void> => raceTimeOut(drawn, LIMIT).catch(() => {});
