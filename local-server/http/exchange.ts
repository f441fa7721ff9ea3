/*
 * Gathers a request's body in memory up to a limit, and sends short text or JSON answers.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';

const largestBody = 64 * 1024 * 1024;

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    // The check comes before the part is kept. A body of exactly 64 MiB (67,108,864 bytes) passes,
    // and one byte more rejects the promise.
    if (size > largestBody) throw new Error('The request is too large.');
    parts.push(part);
  }
  return Buffer.concat(parts);
}

export const readText = async (request: IncomingMessage): Promise<string> => (await readBody(request)).toString('utf8');

export function sendText(response: ServerResponse, status: number, text: string, type = 'text/plain; charset=utf-8'): void {
  // The length is counted in bytes, not characters: "é" is one character but two bytes in UTF-8.
  response.writeHead(status, { 'Content-Type': type, 'Content-Length': Buffer.byteLength(text) }).end(text);
}

export const sendJson = (response: ServerResponse, status: number, body: unknown): void =>
  sendText(response, status, JSON.stringify(body), 'application/json; charset=utf-8');
