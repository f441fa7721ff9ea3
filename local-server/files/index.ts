/*
 * Answers requests for stored files: a POST goes to receiveUpload, and other methods look up the
 * file, check the caller's rights, then delete it, send its bytes or describe it as JSON. The
 * handler returns false for a path that isn't its own, and true once it has answered. A single
 * store and a single set of running uploads serve all requests.
 */
import { isShownType } from '@/platform/shownTypes';
import { accountOf } from '../accounts/token';
import type { ServiceFactory } from '../context';
import { sendJson } from '../http/exchange';
import { sendFile } from '../http/sendFile';
import { resourceOf } from './resource';
import { ResumableUploads } from './resumable';
import { FileStore } from './store';
import { readThumbnailName, thumbnailPath } from './thumbnails';
import { receiveUpload } from './uploads';

/**
 * The file storage: "/v0/b/<bucket>/o/<name as one encoded part>". The owner may read, replace
 * and delete a file. Others may read the file if they know the token in its address.
 */
export const createFiles: ServiceFactory = (context) => {
  const files = new FileStore(context);
  const uploads = new ResumableUploads(files);

  return {
    handle: async (request, response, url) => {
      // The name is decoded only after this match, so "photo%2Fx1.jpg" is one part. It may be
      // absent, because uploads name their file in the query.
      const [, bucket, encodedName = ''] = /^\/v0\/b\/([^/]+)\/o(?:\/(.+))?$/.exec(url.pathname) ?? [];
      if (!bucket) return false;
      const refuse = (status: number, message: string) => {
        sendJson(response, status, { error: { code: status, message } });
        return true;
      };
      const account = accountOf(request, context.secret);
      if (request.method === 'POST') {
        if (!account) return refuse(401, 'Sign in first.');
        await receiveUpload(request, response, { url, bucket, account, files, uploads });
        return true;
      }

      const name = decodeURIComponent(encodedName);
      const thumbnail = readThumbnailName(name);
      // A thumbnail has no row of its own. Its original's owner and token decide who may see it.
      const file = files.find(thumbnail?.original ?? name);
      if (!file) return refuse(404, 'No such file.');
      const isDownload = url.searchParams.get('alt') === 'media';
      const knowsToken = isDownload && url.searchParams.get('token') === file.token;
      if (file.owner !== account && !knowsToken) return refuse(account ? 403 : 401, 'Permission denied.');
      if (request.method === 'DELETE') {
        // The token can carry a DELETE with "alt=media" past the check above, so ownership is
        // asked again. For a thumbnail, `file` is the original, which must not be removed in its
        // place.
        if (file.owner !== account || thumbnail) return refuse(403, 'Permission denied.');
        await files.remove(file);
        response.writeHead(204).end();
      } else if (isDownload) {
        const { contentType } = resourceOf(file, bucket);
        const isShown = isShownType(contentType);
        response.setHeader('Content-Type', isShown ? contentType : 'application/octet-stream');
        // Uploaded pages and drawings may hold scripts. Shown from this address, those would run with the app's own rights.
        if (!isShown) response.setHeader('Content-Disposition', 'attachment');
        response.setHeader('X-Content-Type-Options', 'nosniff');
        await sendFile(request, response, thumbnail ? await thumbnailPath(files, file, thumbnail.size) : files.pathOf(file.id));
      } else {
        // The requested name replaces the stored one, so that a thumbnail isn't described under
        // its original's name.
        sendJson(response, 200, { ...resourceOf(file, bucket), name });
      }
      return true;
    },
  };
};
