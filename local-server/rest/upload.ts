/*
 * Checks an upload in a fixed order before anything is saved: first that the text is a base64 data
 * URL, then that this account may use the name. Leading slashes are dropped from the name first,
 * so "/a.jpg" and "a.jpg" are one file, and the answer puts a single slash back.
 */
import type { ServerContext } from '../context';
import { DocumentError } from '../documents/errors';
import { addressOf } from '../files/resource';
import { FileStore } from '../files/store';
import { mayStore } from '../files/uploads';
import type { Endpoint } from './call';

/**
 * Captures the media type, such as "image/jpeg". `;base64,` must follow it directly, so a data URL
 * with further parameters does not match.
 */
const dataAddress = /^data:([\w.+/-]+);base64,/;

/** Stores a picture that comes as a data URL, and answers the description of the file that other records then contain. */
export function uploadEndpoint(context: ServerContext): Endpoint {
  // Created once for the endpoint and shared by its requests.
  const files = new FileStore(context);
  return async ({ account, body, origin }) => {
    const file = String(body.file as string);
    const path = String((body.path as { value?: string } | undefined)?.value ?? '').replace(/^\/+/, '');
    // Undefined when the text does not match, which also covers a request without a file.
    const contentType = dataAddress.exec(file)?.[1];
    if (!contentType) throw new DocumentError('INVALID_ARGUMENT', 'The file is no data address.');
    if (!mayStore(files, path, account)) throw new DocumentError('PERMISSION_DENIED', 'This name is taken or reserved.');
    const stored = await files.save(path, account, Buffer.from(file.replace(dataAddress, ''), 'base64'), { contentType });
    return {
      key: stored.id,
      downloadUrl: addressOf(stored, origin),
      fileSize: stored.size,
      fileType: contentType,
      filename: `/${path}`,
      name: path.slice(path.lastIndexOf('/') + 1),
      type: contentType.split('/')[0],
    };
  };
}
