import { appendToFile, deleteFile, moveFile, readFileSize } from './files';

interface DownloadOptions {
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** Both numbers are in bytes; the total is 0 while it is unknown. */
  onProgress?: (received: number, total: number) => void;
}

/** In bytes. Each portion is written as soon as it has arrived, so that little is lost when the app ends. */
const PORTION = 512 * 1024;

const running = new Map<string, Promise<void>>();

/**
 * Fetches an address into a file. An earlier attempt's part lies beside the file and
 * isn't fetched again. Two calls for the same path share one download.
 */
export function downloadFile(address: string, path: string, options: DownloadOptions = {}): Promise<void> {
  const shared = running.get(path);
  if (shared) return shared;
  const download = fetchInto(address, path, options).finally(() => running.delete(path));
  running.set(path, download);
  return download;
}

/** How many bytes of the file an earlier attempt has fetched. */
const checkExistTempFile = async (path: string): Promise<number> => (await readFileSize(tempFile(path))) ?? 0;

const tempFile = (path: string) => `${path}.download`;

async function fetchInto(address: string, path: string, { headers, signal, onProgress }: DownloadOptions): Promise<void> {
  const part = tempFile(path);
  let received = await checkExistTempFile(path);
  const answer = await fetch(address, {
    // The rest must fit the bytes that are kept, so it may be neither compressed nor completed by the cache.
    headers: { ...headers, 'Accept-Encoding': 'identity', ...(received > 0 && { Range: `bytes=${received}-` }) },
    cache: 'no-store',
    signal,
  });
  const [, start, size] = /^bytes (\d+)-\d+\/(\d+)/.exec(answer.headers.get('Content-Range') ?? '') ?? [];

  const isWhole = answer.status === 200;
  const continues = answer.status === 206 && (start === undefined || Number(start) === received);
  if (!isWhole && !continues) {
    await answer.body?.cancel();
    // The server doesn't have the rest that was asked for, so the file has changed and is fetched from its beginning.
    if (received === 0 || ![206, 416].includes(answer.status)) throw new Error(`The download was answered with status ${answer.status}`);
    await deleteFile(part);
    return fetchInto(address, path, { headers, signal, onProgress });
  }
  if (isWhole) {
    await deleteFile(part);
    received = 0;
  }

  const total = Number(size ?? answer.headers.get('Content-Length')) || 0;
  await receive(answer, part, (length) => {
    received += length;
    onProgress?.(received, total);
  });
  if (received < total) throw new Error('The download broke off');
  await moveFile(part, path);
}

/** Appends the body to the file. What arrived before a failure is kept too. */
async function receive(answer: Response, part: string, count: (length: number) => void): Promise<void> {
  const portion = new Uint8Array(PORTION);
  let filled = 0;
  const keep = async () => {
    await appendToFile(part, portion.subarray(0, filled));
    filled = 0;
  };

  const reader = answer.body?.getReader();
  try {
    for (let next = await reader?.read(); next?.value; next = await reader?.read()) {
      const { value } = next;
      if (filled + value.length > PORTION) await keep();
      if (value.length > PORTION) {
        await appendToFile(part, value);
      } else {
        portion.set(value, filled);
        filled += value.length;
      }
      count(value.length);
    }
  } finally {
    await keep();
  }
}
