import type { AttachmentFile } from '@/shared/domain/records/files';
import type { ChatMessageRow } from '@/storage/tables/chatMessages';

/** Limits for messages from other devices, which could otherwise fill the memory. The app's own picker never takes more files. */
const MOST = 100;
const LONGEST = 4_000;

const TEXTS = ['key', 'downloadUrl', 'type', 'name', 'fileType', 'blurHash'] as const;
const NUMBERS = ['fileSize', 'width', 'height'] as const;

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

function read(file: Record<string, unknown>): AttachmentFile {
  const texts = TEXTS.flatMap((name) => (typeof file[name] === 'string' ? [[name, file[name].slice(0, LONGEST)]] : []));
  const numbers = NUMBERS.flatMap((name) => (typeof file[name] === 'number' ? [[name, file[name]]] : []));
  return { key: '', downloadUrl: '', ...Object.fromEntries([...texts, ...numbers]) };
}

/** The files of a message. Their records come from other devices, so values of a wrong type count as missing. */
export function shownFiles({ files }: Pick<ChatMessageRow, 'files'>): AttachmentFile[] {
  const list: unknown[] = Array.isArray(files) ? files : [];
  return list
    .slice(0, MOST)
    .filter(isRecord)
    .map((file) => ({ ...read(file), ...(isRecord(file.cover) && { cover: read(file.cover) }) }));
}
