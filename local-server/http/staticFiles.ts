/*
 * Answers GET and HEAD requests with files from one folder. The path of a request is resolved
 * inside that folder, and the file found there gets headers for type, caching and identity. It
 * then leaves as an empty 304, as its Brotli neighbour on the disk, as gzip from memory, or
 * unchanged. When the handler gives false, it has sent nothing.
 */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { Service } from '../context';
import { sendText } from './exchange';
import { sendFile } from './sendFile';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.wasm': 'application/wasm',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.webm': 'video/webm',
  '.mp3': 'audio/mpeg',
  '.pdf': 'application/pdf',
  '.gz': 'application/octet-stream',
};

/**
 * This is tested against the content type, not the file name. WOFF fonts, photos and videos stay
 * out, because their formats are compressed already.
 */
const compressible = /^(text|font\/[ot]tf|image\/svg|application\/(json|wasm))/;
/** The export puts a hash of the content into the names of these files, so a name always stands for the same content. */
const lasting = /\.[0-9a-f]{32}\.\w+$|-[0-9a-f]{32}\.\w+$/;

interface Found {
  path: string;
  tag: string;
}

/**
 * A folder or a failing lookup counts as no file. The tag joins size and time of change in base
 * 36, so 1000 bytes give a tag that starts with "rs-".
 */
async function find(path: string): Promise<Found | undefined> {
  const state = await stat(path).catch(() => undefined);
  return state?.isFile() ? { path, tag: `"${state.size.toString(36)}-${state.mtimeMs.toString(36)}"` } : undefined;
}

/** Serves the exported web app. An address without a file belongs to one of the app's screens, and gets the app's page. */
export function createStaticFiles(folder: string): Service {
  const root = resolve(folder);
  const zipped = new Map<string, Promise<Buffer>>();

  /** Browsers accept the build's Brotli files only over HTTPS or from their own machine. Phones in the same network get gzip. */
  function zip({ path, tag }: Found): Promise<Buffer> {
    // The tag is part of the name, so a changed file is packed anew instead of being served from
    // the old entry.
    const name = `${tag} ${path}`;
    const content = zipped.get(name) ?? readFile(path).then(promisify(gzip));
    // The promise is stored before the packing ends, so requests that arrive meanwhile share the
    // same work.
    zipped.set(name, content);
    return content;
  }

  async function send(request: IncomingMessage, response: ServerResponse, file: Found): Promise<void> {
    const type = types[extname(file.path).toLowerCase()] ?? 'application/octet-stream';
    response.setHeader('Content-Type', type);
    response.setHeader('Cache-Control', lasting.test(file.path) ? 'public, max-age=31536000, immutable' : 'no-cache');
    response.setHeader('ETag', file.tag);
    response.setHeader('X-Content-Type-Options', 'nosniff');
    if (request.headers['if-none-match'] === file.tag) {
      response.writeHead(304).end();
      return;
    }
    if (!compressible.test(type)) return sendFile(request, response, file.path);
    // Appended rather than set, because allowOrigin may already have put "Origin" into this
    // header.
    response.appendHeader('Vary', 'Accept-Encoding');
    const accepted = String(request.headers['accept-encoding'] ?? '');
    const packed = accepted.includes('br') ? await find(`${file.path}.br`) : undefined;
    if (packed) {
      response.setHeader('Content-Encoding', 'br');
      // The type set above stays that of the original file, while length and ranges are those of
      // the packed one.
      return sendFile(request, response, packed.path);
    }
    if (!accepted.includes('gzip')) return sendFile(request, response, file.path);
    const content = await zip(file);
    response.writeHead(200, { 'Content-Encoding': 'gzip', 'Content-Length': content.length }).end(request.method === 'HEAD' ? undefined : content);
  }

  return {
    handle: async (request, response, { pathname }) => {
      if (request.method !== 'GET' && request.method !== 'HEAD') return false;
      const path = join(root, decodeURIComponent(pathname));
      // Joining has resolved any ".." by now, so a path that leads out of the folder shows here.
      // The separator matters: without it, "/srv/web-old" would pass as part of "/srv/web".
      if (path !== root && !path.startsWith(root + sep)) return false;
      // "/visa/12" has no extension and gets index.html if no such file exists. A missing
      // "/app.js" gives false instead, so a script never receives a page.
      const isScreen = extname(pathname) === '';
      const file = (await find(path)) ?? (isScreen ? await find(join(root, 'index.html')) : undefined);
      if (file) await send(request, response, file);
      else if (isScreen) sendText(response, 404, `There is no web application in "${folder}" yet.\n`);
      return file !== undefined || isScreen;
    },
  };
}
