import { logFailure } from '@/platform/logFailure';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

/** A run in the background draws no screen, and a slow start shall not hold up the rest. */
const LIMIT = 2_000;

let tell = () => {};
const drawn = new Promise<void>((resolve) => {
  tell = resolve;
});

/** Says that the person has something to touch. */
export const firstScreenDrawn = () => tell();

/** Resolves when the first screen is drawn: large work that can wait begins then. */
export const afterFirstScreen = (): Promise<void> => raceTimeOut(drawn, LIMIT).catch(() => {});

/** What the first screen still waits for. */
const coming = new Set<Promise<unknown>>();

/** The cloud is as large as what the first screen shows: side by side on a slow line, both would come late. */
export async function afterFirstParts(): Promise<void> {
  await afterFirstScreen();
  await raceTimeOut(Promise.all(coming), LIMIT).catch(() => {});
}

/** Browsers don't always know that a line was cut. */
const TRY_AGAIN = 5_000;

/** Fetches what the first screen can do without, once that is there; again and again where the line is bad. */
export function fetchLater<Part>(fetchPart: () => Promise<Part>): Promise<Part> {
  const part = keepFetching(fetchPart);
  coming.add(part);
  void part.then(() => coming.delete(part));
  return part;
}

async function keepFetching<Part>(fetchPart: () => Promise<Part>): Promise<Part> {
  await afterFirstScreen();
  for (;;) {
    try {
      return await fetchPart();
    } catch (error) {
      logFailure('Something that comes later is not here yet', error);
      await new Promise((resolve) => setTimeout(resolve, TRY_AGAIN));
    }
  }
}
