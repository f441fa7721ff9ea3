import type { StoredDocument } from './types';

export interface SortOrder {
  /** Equal orders have the same id. */
  id: string;
  /** A document without one of the ordered fields is not in the list. */
  includes(document: StoredDocument): boolean;
  /** Never 0 for two different documents. */
  compare(left: StoredDocument, right: StoredDocument): number;
}

/** The first place in a sorted list at which `isBefore` is false. */
export function placeAfter(documents: readonly StoredDocument[], isBefore: (document: StoredDocument) => boolean): number {
  let low = 0;
  let high = documents.length;
  while (low < high) {
    const middle = (low + high) >>> 1;
    if (isBefore(documents[middle]!)) low = middle + 1;
    else high = middle;
  }
  return low;
}

const mostLists = 20;

/** The documents by id, and in the sorted lists for which somebody has asked. */
export class Collection {
  private readonly documents = new Map<string, StoredDocument>();
  private readonly lists = new Map<string, { order: SortOrder; sorted: StoredDocument[] }>();

  get size(): number {
    return this.documents.size;
  }

  get(id: string): StoredDocument | undefined {
    return this.documents.get(id);
  }

  all(): Iterable<StoredDocument> {
    return this.documents.values();
  }

  set(id: string, after: StoredDocument | undefined): void {
    const before = this.documents.get(id);
    if (after) this.documents.set(id, after);
    else this.documents.delete(id);
    for (const { order, sorted } of this.lists.values()) {
      const placeOf = (document: StoredDocument) => placeAfter(sorted, (other) => order.compare(other, document) < 0);
      if (before && order.includes(before)) sorted.splice(placeOf(before), 1);
      if (after && order.includes(after)) sorted.splice(placeOf(after), 0, after);
    }
  }

  inOrder(order: SortOrder): readonly StoredDocument[] {
    const known = this.lists.get(order.id);
    if (known) return known.sorted;
    const sorted = [...this.documents.values()].filter((document) => order.includes(document)).sort((left, right) => order.compare(left, right));
    const [oldest] = this.lists.keys();
    if (this.lists.size === mostLists && oldest) this.lists.delete(oldest);
    this.lists.set(order.id, { order, sorted });
    return sorted;
  }
}
