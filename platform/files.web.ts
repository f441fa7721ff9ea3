/*
 * Stores files by path through one shared connection, which is opened at the first use. Every
 * change passes through `write`, which waits until the transaction is complete and then drops the
 * addresses of the changed paths. So `fileAddress` can hand out the same address again until the
 * content changes.
 */
import { checkPath } from './filePath';

/**
 * The files lie as blobs in the browser's database, because some browsers and
 * pages without a secure address can't write to the browser's private file system.
 */
const STORE = 'files';

let opening: Promise<IDBDatabase> | undefined;

/** The addresses that were given for files; each is valid until its file changes. */
const addresses = new Map<string, string>();

const settle = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('The file cannot be reached'));
  });

function openDatabase(): Promise<IDBDatabase> {
  opening ??= (() => {
    const request = indexedDB.open('files', 1);
    // Runs when the browser has no such database yet. The store has no key of its own, so each
    // blob is put with its path as the key.
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    return settle(request);
  })();
  // A failed opening is forgotten, so the next call tries again; the present callers still get the
  // error.
  opening.catch(() => (opening = undefined));
  return opening;
}

async function read(path: string): Promise<Blob | undefined> {
  const database = await openDatabase();
  return settle<Blob | undefined>(database.transaction(STORE).objectStore(STORE).get(checkPath(path)));
}

/** Writes either all contents or none. A path with undefined content is deleted. */
async function write(contents: Record<string, Blob | undefined>): Promise<void> {
  const database = await openDatabase();
  // From here to the last request nothing may be awaited, because IndexedDB commits a transaction
  // that has no more requests.
  const transaction = database.transaction(STORE, 'readwrite');
  for (const [path, content] of Object.entries(contents)) {
    if (content) transaction.objectStore(STORE).put(content, checkPath(path));
    else transaction.objectStore(STORE).delete(checkPath(path));
  }
  // The success of a single request isn't enough: the transaction can still abort at the end, for
  // instance for lack of room. A failed request also arrives here, as it aborts the transaction.
  await new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error ?? new Error('The file cannot be written'));
  });
  // Only after the commit, so that a failed write leaves the old addresses working.
  for (const path of Object.keys(contents)) {
    URL.revokeObjectURL(addresses.get(path) ?? '');
    addresses.delete(path);
  }
}

async function demand(path: string): Promise<Blob> {
  const content = await read(path);
  if (!content) throw new Error('There is no such file');
  return content;
}

export const readFileSize = async (path: string): Promise<number | undefined> => (await read(path))?.size;

export async function appendToFile(path: string, bytes: Uint8Array): Promise<void> {
  // A blob can't grow, so a new one is made of the kept content and the bytes; a missing file
  // counts as empty.
  await write({ [path]: new Blob([(await read(path)) ?? '', bytes as Uint8Array<ArrayBuffer>]) });
}

export async function moveFile(from: string, to: string): Promise<void> {
  // Both changes share one transaction, so the file is never lost or doubled halfway. A missing
  // source throws before anything is written.
  await write({ [to]: await demand(from), [from]: undefined });
}

export const deleteFile = (path: string): Promise<void> => write({ [path]: undefined });

export async function deleteFolder(folder: string): Promise<void> {
  const database = await openDatabase();
  const paths = await settle(
    database
      .transaction(STORE)
      .objectStore(STORE)
      .getAllKeys(IDBKeyRange.bound(`${folder}/`, `${folder}/\uffff`)),
  );
  await write(Object.fromEntries((paths as string[]).map((path) => [path, undefined])));
}

export const keepFile = async (address: string, path: string): Promise<void> => write({ [path]: await readBlob(address) });

export async function fileAddress(path: string): Promise<string> {
  const address = addresses.get(path) ?? URL.createObjectURL(await demand(path));
  addresses.set(path, address);
  return address;
}

export async function readBlob(address: string): Promise<Blob> {
  const answer = await fetch(address);
  // `fetch` also resolves for a status such as 404, and without this check `keepFile` would store
  // the error page as the file.
  if (!answer.ok) throw new Error('The file cannot be fetched');
  const content = await answer.blob();
  // Some browsers say "text/plain" of content without a type.
  return answer.headers.get('Content-Type') ? content : content.slice(0, content.size, '');
}
