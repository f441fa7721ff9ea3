import { logFailure } from '@/platform/logFailure';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';

/** In milliseconds: nothing waits longer for the first screen. A run in the background draws none, and a slow start mustn't delay everything else. */
const LIMIT = 2_000;

let tell = () => {};
const drawn = new Promise<void>((resolve) => {
  tell = resolve;
});

/** Call it when the first screen is drawn, and the person can touch something. */
export const firstScreenDrawn = () => tell();

/** Resolves when the first screen is drawn. Start large work that can wait after this. */
export const afterFirstScreen = (): Promise<void> => raceTimeOut(drawn, LIMIT).catch(() => {});

/** Parts of the first screen that are still being fetched. */
const coming = new Set<Promise<unknown>>();

/**
 * Resolves when the parts of the first screen are there too. The cloud's script waits for this, because it is
 * as large as they are and would delay them on a slow connection.
 */
export async function afterFirstParts(): Promise<void> {
  await afterFirstScreen();
  await raceTimeOut(Promise.all(coming), LIMIT).catch(() => {});
}

/** In milliseconds. Browsers don't always notice that the connection is back, so this tries again at regular intervals. */
const TRY_AGAIN = 5_000;

/** Fetches something that the first screen can do without, after that screen is drawn. On a bad connection it tries again until it succeeds. */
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
