import type { GlyphName } from '@/shared/domain/menus';
import type { AttachmentFile } from '../domain/records/files';
import type { ListDataType, ReferenceOption } from '../domain/forms/referenceLists';

/** The attachment picker. With `cb` the first file that is picked is the answer; else the person may select several. */
export interface AttachmentRouteParams {
  title?: string;
  /** Photos only. */
  disable_files?: boolean;
  /** The tab that shows first. */
  initial?: 'GALLERY' | 'FILES' | null;
  cb?: (file: AttachmentFile) => void;
  onSave?: (files: AttachmentFile[]) => void;
  /** These two take the selection instead of `onSave`: photos and documents apart. */
  onSaveImages?: (files: AttachmentFile[]) => void;
  onSaveFiles?: (files: AttachmentFile[]) => void;
  /** What is selected can't be taken back. */
  disable_remove?: boolean;
}

/** Which list of records a picker shows, and how. */
interface RecordListParams {
  listType: ListDataType;
  /** The name of the list in the language in force. */
  title?: string;
  /** The field by which the records are sorted. */
  orderByField?: string;
  /** The key of a record in another list, to which this one is narrowed. */
  selectedKey?: string | null;
  /** The sign before each record, or the record's first letter, or nothing. */
  icon?: GlyphName;
  useLetterAvatar?: boolean;
  noAvatar?: boolean;
}

/** Asks for one record. The answer is the event "event.selectedItem" with this `field`. */
export interface DataSelectorParams extends RecordListParams {
  field?: string;
  /** Tells cached lists apart. */
  params?: unknown;
  /** Records that stand before the list's own. */
  additionalOptions?: readonly ReferenceOption[];
  /** Called with the record as the list has it. */
  callback?: (listType: ListDataType, record: ReferenceOption) => void;
  isNationality?: boolean;
}

/** Asks for several records, and calls back with those that were ticked. */
export interface MultiDataSelectorParams extends RecordListParams {
  /** Keys of records that were chosen before. */
  selectedKeys?: readonly string[];
  callbackMultiItem: (listType: ListDataType, records: ReferenceOption[]) => void;
}
