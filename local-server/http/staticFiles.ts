import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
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

const compressible = /^(text|font\/[ot]tf|image\/svg|application\/(json|wasm))/;
/** The export names these files after their content. */
const lasting = /\.[0-9a-f]{32}\.\w+$|-[0-9a-f]{32}\.\w+$/;

const compressors = {
  br: (content: Buffer) => promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (content: Buffer) => promisify(gzip)(content),
};

type Encoding = keyof typeof compressors;

function acceptedEncoding({ headers }: IncomingMessage): Encoding | undefined {
  const accepted = String(headers['accept-encoding'] ?? '');
  return accepted.includes('br') ? 'br' : accepted.includes('gzip') ? 'gzip' : undefined;
}

interface Found {
  path: string;
  tag: string;
}

async function find(path: string): Promise<Found | undefined> {
  const state = await stat(path).catch(() => undefined);
  return state?.isFile() ? { path, tag: `"${state.size.toString(36)}-${state.mtimeMs.toString(36)}"` } : undefined;
}

/** Serves the exported web application. Addresses without a file of their own belong to its screens. */
export function createStaticFiles(folder: string): Service {
  const root = resolve(folder);
  const compressed = new Map<string, Promise<Buffer>>();

  function compress({ path, tag }: Found, encoding: Encoding): Promise<Buffer> {
    const name = `${encoding} ${tag} ${path}`;
    const content = compressed.get(name) ?? readFile(path).then(compressors[encoding]);
    compressed.set(name, content);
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
    const encoding = compressible.test(type) ? acceptedEncoding(request) : undefined;
    if (encoding) {
      const content = await compress(file, encoding);
      response.appendHeader('Vary', 'Accept-Encoding');
      response.writeHead(200, { 'Content-Encoding': encoding, 'Content-Length': content.length }).end(request.method === 'HEAD' ? undefined : content);
      return;
    }
    await sendFile(request, response, file.path);
  }

  return {
    handle: async (request, response, { pathname }) => {
      if (request.method !== 'GET' && request.method !== 'HEAD') return false;
      const path = join(root, decodeURIComponent(pathname));
      if (path !== root && !path.startsWith(root + sep)) return false;
      const isScreen = extname(pathname) === '';
      const file = (await find(path)) ?? (isScreen ? await find(join(root, 'index.html')) : undefined);
      if (file) await send(request, response, file);
      else if (isScreen) sendText(response, 404, `There is no web application in "${folder}" yet.\n`);
      return file !== undefined || isScreen;
    },
  };
}
