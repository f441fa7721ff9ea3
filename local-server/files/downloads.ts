import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { pipeline } from 'node:stream/promises';

/** The first and last byte that a Range header asks for; undefined for the whole, null when there are no such bytes. */
export function readRange(header: string | undefined, size: number): { start: number; end: number } | undefined | null {
  const match = /^bytes=(\d*)-(\d*)$/.exec(header ?? '');
  if (!match || (!match[1] && !match[2])) return undefined;
  const start = match[1] ? Number(match[1]) : Math.max(0, size - Number(match[2]));
  const end = match[1] && match[2] ? Math.min(Number(match[2]), size - 1) : size - 1;
  return start <= end ? { start, end } : null;
}

/** Sends a file of the disk, or the part that the request names. */
export async function sendFile(request: IncomingMessage, response: ServerResponse, path: string, contentType = 'application/octet-stream'): Promise<void> {
  const { size } = await stat(path);
  const range = readRange(request.headers.range, size);
  response.setHeader('Accept-Ranges', 'bytes');
  response.setHeader('Content-Type', contentType);
  response.setHeader('X-Content-Type-Options', 'nosniff');
  response.setHeader('Cache-Control', 'private, max-age=31536000, immutable');
  // An uploaded page or drawing must not act in the application's name.
  if (/html|xml|script/i.test(contentType)) response.setHeader('Content-Security-Policy', 'sandbox');
  if (range === null) return void response.writeHead(416, { 'Content-Range': `bytes */${size}` }).end();
  const { start, end } = range ?? { start: 0, end: size - 1 };
  if (range) response.setHeader('Content-Range', `bytes ${start}-${end}/${size}`);
  response.writeHead(range ? 206 : 200, { 'Content-Length': end - start + 1 });
  if (request.method === 'HEAD' || size === 0) return void response.end();
  // A client that goes away in the middle is nobody's fault.
  await pipeline(createReadStream(path, { start, end }), response).catch(() => response.destroy());
}
