import type { Edition } from '@/shared/domain/edition';
import { answerAlert, currentAlert } from '@/shared/ui/popups/alerts';
import { ACTS } from './acts';
import { BEGINNINGS } from './beginnings';
import { newHousehold, readRecords, type Server } from './household';
import { type Fault, findFaults } from './invariants';
import { isByOfficers } from './operatorActs';

export interface Walk {
  /** The acts that could be done. */
  acts: string[];
  /** The same acts, with the messages that the app showed. */
  told: string[];
  /** The rules that were broken after the last act. Empty after a walk without a fault. */
  faults: Fault[];
}

/** Continues until `next` returns no further act, or a rule is broken. */
export async function walk(server: Server, edition: Edition, next: () => string | undefined): Promise<Walk> {
  const household = await newHousehold(server, edition);
  await ACTS['visa T costs 30']![1](household);
  const done: Walk = { acts: [], told: [], faults: [] };
  for (let name = next(); name && done.faults.length === 0; name = next()) {
    const before = household.records;
    household.handedInKey = undefined;
    const answer = await ACTS[name]![1](household);
    if (answer === false) continue;
    for (let alert = currentAlert(); alert; alert = currentAlert()) answerAlert(alert);
    household.records = await readRecords(household);
    household.told.push(name.endsWith('be cut off') ? '' : answer);
    done.acts.push(name);
    done.told.push(answer ? `${name} ("${answer}")` : name);
    done.faults = findFaults(household, isByOfficers(name) ? household.records : before);
  }
  return done;
}

const DRAWN = Object.entries(ACTS).flatMap(([name, [often]]) => Array.from({ length: 10 * often }, () => name));

/** Returns the acts of a beginning and then this number of random acts, one at each call. The same seed always gives the same acts. */
export function randomActs(seed: number, count: number): () => string | undefined {
  const begin = inOrder(BEGINNINGS[seed % BEGINNINGS.length]!);
  let state = seed + 1;
  let left = count;
  return () => {
    const first = begin();
    if (first) return first;
    state = (state * 48_271) % 2_147_483_647;
    left -= 1;
    return left < 0 ? undefined : DRAWN[state % DRAWN.length];
  };
}

export function inOrder(acts: readonly string[]): () => string | undefined {
  const left = [...acts];
  return () => left.shift();
}

/** Finds the shortest walk to the same fault by leaving out as many acts as possible. */
export async function shorten(server: Server, edition: Edition, found: Walk): Promise<Walk> {
  const rule = found.faults[0]?.rule;
  let shortest = found;
  for (const size of [16, 8, 4, 2, 1]) {
    for (let place = 0; place < shortest.acts.length;) {
      const tried = await walk(server, edition, inOrder(shortest.acts.toSpliced(place, size)));
      if (tried.faults.some((fault) => fault.rule === rule)) shortest = tried;
      else place += Math.ceil(size / 2);
    }
  }
  return shortest;
}
