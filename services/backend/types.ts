import type { BuildServices } from '@/shared/domain/saves/buildServices';
import type { VisaBuildServices } from '@/shared/domain/applications/visaBuild';
import type { Edition } from '@/shared/domain/edition';
import type { PassportTypeObj, VisaTerm } from '@/shared/domain/records/references';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';

/** Where saves write to. The profiles are those of the account that saves. */
export type SavedCollection = 'cam_arrival_movement' | 'cam_visa_online_movement' | 'profiles' | 'invoice' | 'notifications';

/** A record or a part of one: the fields that it names are set as a whole, the stored record keeps its others. */
export interface RecordWrite {
  collection: SavedCollection;
  record: Record<string, unknown> & { key: string };
}

export interface ListRequest {
  listType?: ListDataType;
  /** The parent's key, the travel mode's, or that of the wanted default record. */
  selectedKey?: string | null;
  orderByField?: string;
  searchText?: string;
  /** The last record of the page before. */
  pageParam?: ReferenceOption | null;
}

export interface ListPage<Row = ReferenceOption> {
  results: Row[];
  /** Where the next page begins; null on the last one. */
  next: Row | null;
}

/** Calls back with an answer as it is now, and after every change. Gives the function that ends it. */
export type Live<Answer> = (listener: (answer: Answer) => void, onError: (error: unknown) => void) => () => void;

/**
 * What several features need of a server, for one person. Each edition has its own form of it.
 * Every wait ends: a call rejects when the server refuses or doesn't answer in time. What one
 * feature alone asks for stands with that feature, see `askServer`.
 */
export interface Backend extends VisaBuildServices, BuildServices {
  edition: Edition;
  /** Whose server it is: the key under which the person's records are kept, the empty text for nobody. */
  account: string;

  /** Done when the server has confirmed every record. Saving the same records again makes no double. */
  save: (writes: readonly RecordWrite[]) => Promise<void>;

  getVisaByKey: (key: string) => Promise<VisaMovement | null>;
  fetchProfileByKey: (key: string) => Promise<Profile | null>;

  fetchDataSelector: (request: ListRequest) => Promise<ListPage>;
  /** The record with which a form fills a field that is still empty. */
  fetchDefaultData: (request: Pick<ListRequest, 'listType' | 'selectedKey'>) => Promise<ReferenceOption | null>;
  fetchVisaTermConditions: () => Promise<VisaTerm[]>;
  fetchPassportType: () => Promise<PassportTypeObj[]>;
}
