import type { GlyphName } from '@/shared/domain/menus';
import type { AttachmentFile } from '../domain/records/files';
import type { ListDataType, ReferenceOption } from '../domain/forms/referenceLists';

/** The attachment picker. With `cb` the first chosen file is the answer; otherwise the person can select several files. */
export interface AttachmentRouteParams {
  title?: string;
  /** Offers only photos. */
  disable_files?: boolean;
  /** The tab that is open at first. */
  initial?: 'GALLERY' | 'FILES' | null;
  cb?: (file: AttachmentFile) => void;
  onSave?: (files: AttachmentFile[]) => void;
  /** These two functions replace `onSave` and receive photos and documents separately. */
  onSaveImages?: (files: AttachmentFile[]) => void;
  onSaveFiles?: (files: AttachmentFile[]) => void;
  /** Whether selected files can't be removed from the selection. */
  disable_remove?: boolean;
}

/** The list of records that a picker shows, and its appearance. */
interface RecordListParams {
  listType: ListDataType;
  /** The name of the list in the language in force. */
  title?: string;
  /** The field by which the records are sorted. */
  orderByField?: string;
  /** The key of a record in another list. Only records that belong to it are shown, for instance the districts of a province. */
  selectedKey?: string | null;
  /** The icon before each record. With `useLetterAvatar` the record's first letter stands there, with `noAvatar` nothing. */
  icon?: GlyphName;
  useLetterAvatar?: boolean;
  noAvatar?: boolean;
}

/** Asks for one record. The answer is the event "event.selectedItem" with this `field`. */
export interface DataSelectorParams extends RecordListParams {
  field?: string;
  /** Keeps cached lists with different parameters apart. */
  params?: unknown;
  /** Records that are shown before those of the list. */
  additionalOptions?: readonly ReferenceOption[];
  /** Called with the whole record, as the list has it. */
  callback?: (listType: ListDataType, record: ReferenceOption) => void;
  isNationality?: boolean;
}

/** Asks for several records, and returns the ticked ones. */
export interface MultiDataSelectorParams extends RecordListParams {
  /** The keys of records that were chosen earlier. */
  selectedKeys?: readonly string[];
  callbackMultiItem: (listType: ListDataType, records: ReferenceOption[]) => void;
}
