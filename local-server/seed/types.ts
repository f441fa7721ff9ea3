import type { PlainRecord } from '../documents/types';

/**
 * Documents of one collection. Each needs a `key`, which is also its id.
 * The loader adds `created_at` and a distinct `updated_at` where they are missing.
 */
export interface SeedCollection {
  collection: string;
  documents: (PlainRecord & { key: string })[];
}
