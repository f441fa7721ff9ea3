import type { BuildServices } from '@/shared/domain/saves/buildServices';
import type { VisaBuildServices } from '@/shared/domain/applications/visaBuild';
import type { Edition } from '@/shared/domain/edition';
import type { PassportTypeObj, VisaTerm } from '@/shared/domain/records/references';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { ListDataType, ReferenceOption } from '@/shared/domain/forms/referenceLists';

/** The collections to which saves write. Profiles are written to the account that saves. */
export type SavedCollection = 'cam_arrival_movement' | 'cam_visa_online_movement' | 'profiles' | 'invoice' | 'notifications';

/** A record or a part of it. Each field given here replaces the stored one; the stored record keeps all other fields. */
export interface RecordWrite {
  collection: SavedCollection;
  record: Record<string, unknown> & { key: string };
}

export interface ListRequest {
  listType?: ListDataType;
  /** The key chosen in another list, such as the province for districts; or the key of the wanted default record. */
  selectedKey?: string | null;
  orderByField?: string;
  searchText?: string;
  /** The last record of the previous page. */
  pageParam?: ReferenceOption | null;
}

export interface ListPage<Row = ReferenceOption> {
  results: Row[];
  /** The record after which the next page begins; null on the last page. */
  next: Row | null;
}

/** Calls back with the current answer, and again after every change. The returned function ends this. */
export type Live<Answer> = (listener: (answer: Answer) => void, onError: (error: unknown) => void) => () => void;

/**
 * All that several features need from a server, for one person. Each edition has its own form of this
 * interface. No call waits for ever: it rejects when the server refuses or doesn't answer in time. What
 * only one feature asks for is defined in that feature, see `askServer`.
 */
export interface Backend extends VisaBuildServices, BuildServices {
  edition: Edition;
  /** The key of the person for whom this server was opened; the empty text when nobody is signed in. */
  account: string;

  /** Resolves when the server has confirmed every record. Saving the same records again creates no duplicates. */
  save: (writes: readonly RecordWrite[]) => Promise<void>;

  getVisaByKey: (key: string) => Promise<VisaMovement | null>;
  fetchProfileByKey: (key: string) => Promise<Profile | null>;

  fetchDataSelector: (request: ListRequest) => Promise<ListPage>;
  /** The default record, with which a form fills an empty field. */
  fetchDefaultData: (request: Pick<ListRequest, 'listType' | 'selectedKey'>) => Promise<ReferenceOption | null>;
  fetchVisaTermConditions: () => Promise<VisaTerm[]>;
  fetchPassportType: () => Promise<PassportTypeObj[]>;
}
