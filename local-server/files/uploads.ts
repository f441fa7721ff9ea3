/*
 * Takes in uploads, either whole in one multipart request or piece by piece. The first request of
 * either kind passes mayStore; a "start" then registers the upload and answers with an address
 * that holds its identifier. Requests to that address go to continueUpload, which appends pieces
 * in order until "finalize" enters the file in the store.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { readBody, sendJson } from '../http/exchange';
import { readJson } from '../http/readJson';
import { readMultipart } from './multipart';
import { readDetails, resourceOf } from './resource';
import type { ResumableUploads } from './resumable';
import type { FileStore } from './store';

const refuse = (response: ServerResponse, status: number, message: string) => sendJson(response, status, { error: { code: status, message } });

/**
 * A file belongs to the account that uploaded it. The picture "user/<account>" may only come
 * from that account. Thumbnails are made by the server, so nobody may upload them.
 */
export function mayStore(files: FileStore, name: string, account: string): boolean {
  const [folder, person] = name.split('/');
  const owner = files.find(name)?.owner;
  // A new name has no owner and is free to take. "a/thumbs/b" is refused, but "a/mythumbs/b" is
  // not, as "thumbs" must be a whole folder name.
  return name !== '' && !/(^|\/)thumbs\//.test(name) && (owner === undefined || owner === account) && (folder !== 'user' || person === account);
}

/** Handles one request of an upload. A file comes in a single request, or in pieces that are sent to the address in the first answer. */
export async function receiveUpload(
  request: IncomingMessage,
  response: ServerResponse,
  { url, bucket, account, files, uploads }: { url: URL; bucket: string; account: string; files: FileStore; uploads: ResumableUploads },
): Promise<void> {
  const { 'x-goog-upload-command': command = '', 'x-goog-upload-offset': offset, 'content-type': contentType = '' } = request.headers;
  const id = url.searchParams.get('upload_id');
  if (id) return continueUpload(id, String(command), Number(offset));

  // "/photo/x1.jpg" and "photo/x1.jpg" are the same file. A missing name becomes "", which
  // mayStore refuses.
  const name = url.searchParams.get('name')?.replace(/^\/+/, '') ?? '';
  if (!mayStore(files, name, account)) return refuse(response, 403, 'Permission denied.');
  if (command === 'start') {
    const started = await uploads.start(name, account, readDetails(await readJson(request)));
    // The name isn't repeated in this address, because the started upload remembers it along with
    // the owner and details.
    const address = new URL(`${url.pathname}?upload_id=${started}`, `http://${request.headers.host}`);
    return void response.writeHead(200, { 'X-Goog-Upload-Status': 'active', 'X-Goog-Upload-URL': address.href }).end();
  }
  const parts = readMultipart(await readBody(request), contentType);
  if (!parts) return refuse(response, 400, 'The upload has no two parts.');
  sendJson(response, 200, resourceOf(await files.save(name, account, parts.content, readDetails(parts.description)), bucket));

  async function continueUpload(upload: string, commands: string, start: number): Promise<void> {
    const piece = await readBody(request);
    // Looked up after the body has arrived. From here until append raises the size nothing is
    // awaited, so of two copies of a piece only the first matches the offset.
    const progress = uploads.progress(upload);
    if (!progress) return refuse(response, 404, 'No such upload.');
    if (commands === 'query') {
      const status = progress.finished ? 'final' : 'active';
      return void response.writeHead(200, { 'X-Goog-Upload-Status': status, 'X-Goog-Upload-Size-Received': progress.size }).end();
    }
    // With 500 bytes received, only offset 500 may follow. A missing offset is NaN, which equals
    // no size, so it is refused too, except for "cancel"; "query" was answered above.
    if (progress.finished || (commands !== 'cancel' && start !== progress.size)) return refuse(response, 400, 'The piece does not follow the last one.');
    if (commands === 'cancel') await uploads.cancel(upload);
    // One request may carry "upload, finalize", hence the search within the text. The piece must
    // be appended before finish closes the hash.
    if (commands.includes('upload')) await uploads.append(upload, piece);
    if (!commands.includes('finalize')) return void response.writeHead(200, { 'X-Goog-Upload-Status': 'active' }).end();
    response.setHeader('X-Goog-Upload-Status', 'final');
    sendJson(response, 200, resourceOf(await uploads.finish(upload), bucket));
  }
}
