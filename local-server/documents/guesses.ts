import type { Clock } from '../clock';
import { dayKey } from '../days';
import type { Query } from './query';

/** Enough for somebody who mistypes, but too few to try out all days of birth. */
const MOST_OF_ONE_TRAVELLER = 20;
/** Enough for a guide who looks for everybody on a bus. */
const MOST_IN_ALL = 500;

const textAt = ({ named }: Query, path: string): string | undefined => {
  const value = named.get(path);
  return value && 'stringValue' in value ? value.stringValue : undefined;
};

/**
 * What stays the same while somebody tries out a traveller's other particulars. A visa's reference ends with the passport number and the country.
 * A telephone number counts only together with the name or the birthday, because a guide's number can stand for everybody on a bus.
 */
function travellersOf(query: Query): string[] {
  const passport = textAt(query, 'passportNumber') ?? textAt(query, 'unique_ref_id')?.split('_').at(-2);
  return passport ? [passport] : ['givenName', 'dob_key'].map((name) => JSON.stringify([textAt(query, 'phoneNumber'), name, query.named.get(name)]));
}

/**
 * Remembers the searches that found nothing. Somebody who knows some of a traveller's particulars could
 * try out the others, so an account may make only so many of these searches a day. A repeated search counts once.
 */
export class Guesses {
  private day = 0;
  private readonly byAccount = new Map<string, Map<string, readonly string[]>>();

  constructor(private readonly clock: Clock) {}

  /** Counts a search as a guess until `hit` tells that the search has found something. */
  begin(account: string, names: readonly string[], query: Query): { isOneTooMany: boolean; hit(): void } {
    const today = dayKey(this.clock.now());
    if (today !== this.day) this.byAccount.clear();
    this.day = today;

    const guesses = this.byAccount.get(account) ?? new Map<string, readonly string[]>();
    this.byAccount.set(account, guesses);
    const guess = JSON.stringify(names.map((name) => query.named.get(name)));
    const travellers = travellersOf(query);
    const isGuessedOften = (traveller: string) => [...guesses.values()].filter((one) => one.includes(traveller)).length >= MOST_OF_ONE_TRAVELLER;
    const isOneTooMany = !guesses.has(guess) && (travellers.some(isGuessedOften) || guesses.size >= MOST_IN_ALL);
    if (!isOneTooMany) guesses.set(guess, travellers);
    return { isOneTooMany, hit: () => guesses.delete(guess) };
  }
}
