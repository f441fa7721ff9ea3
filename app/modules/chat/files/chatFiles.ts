import { downloadFile } from '@/platform/download';
import { fileAddress, keepFile, readFileSize } from '@/platform/files';
import { FilenameType, writePersonalFile } from '@/services/personalFiles';
import { currentSession, type Session } from '@/services/session/current';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { wholeAddress } from '@/shared/ui/pictures/thumbnails';
import { checkUrl, splitExtension } from '@/shared/utilities/fileNames';
import { watchStandstill } from '@/shared/utilities/standstill';

/** Names from outside are cut to this length, since file systems refuse long names. */
const LONGEST = 60;

const safe = (text: string) => text.replace(/[^a-z\d]/gi, '-').slice(-LONGEST);

/** Where the device keeps a file of a message, whether it was sent or downloaded. */
export const getCachePathFile = (messageKey: string, { key, name, downloadUrl }: AttachmentFile): string =>
  `${FilenameType.ChatFiles}/${safe(messageKey)}_${safe(key || downloadUrl)}${splitExtension(name ?? '')
    .replace(/[^a-z\d.]/gi, '')
    .slice(0, 9)}`;

/** The address of a kept file; undefined when the device doesn't have the file. */
export const getCachedFile = async (path: string): Promise<string | undefined> => ((await readFileSize(path)) === undefined ? undefined : fileAddress(path));

/** Copies a file that was just chosen, since its own address may stop working when the app ends. */
export const keepChosenFile = (session: Session, address: string, path: string): Promise<string> =>
  writePersonalFile(session, path, () => keepFile(address, path));

/** A download that receives nothing for this time has failed. */
const STANDSTILL = 20_000;
const LARGEST = 200 * 1024 * 1024;

type OnProgress = (part: number) => void;

async function fetchFile(address: string, path: string, onProgress: OnProgress): Promise<void> {
  const stop = new AbortController();
  const watch = watchStandstill(STANDSTILL, () => stop.abort());
  try {
    await downloadFile(address, path, {
      signal: stop.signal,
      onProgress: (received, total) => {
        watch.moved();
        if (received > LARGEST) stop.abort();
        if (total > 0) onProgress(Math.min(1, received / total));
      },
    });
  } finally {
    watch.end();
  }
}

/** Files are downloaded one after the other, in the order of the taps. */
let last: Promise<unknown> = Promise.resolve();
const waiting = new Map<string, Promise<string>>();

/** The local address of a message's file. A file that isn't on the device is downloaded first. */
export function downloadFileToCache(messageKey: string, file: AttachmentFile, onProgress: OnProgress = () => {}): Promise<string> {
  const path = getCachePathFile(messageKey, file);
  const shared = waiting.get(path);
  if (shared) return shared;

  const session = currentSession();
  const previous = last;
  const bring = async () => {
    const kept = await getCachedFile(path);
    if (kept) return kept;
    const address = wholeAddress(file.downloadUrl);
    if (!checkUrl(address)) throw new Error('The file is not on this device');
    await previous.catch(() => {});
    session.check();
    return writePersonalFile(session, path, () => fetchFile(address, path, onProgress));
  };
  const download = bring().finally(() => waiting.delete(path));
  waiting.set(path, download);
  last = download;
  return download;
}
