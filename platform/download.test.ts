/*
 * Tests `downloadFile` against a real HTTP server on a free local port. Each test puts its own
 * behaviour into `answer`. The server notes the Range header of each request in `ranges` first, so
 * a test can tell how often and from which byte the file was requested. Each test gets a new path,
 * so no kept part passes from one to the next.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeEach, expect, test } from 'vitest';
import { downloadFile } from './download';
import { appendToFile, fileAddress, readBlob, readFileSize } from './files';

/**
 * More than two portions of 512 KiB. The pattern repeats every 251 bytes, which doesn't divide the
 * portion size, so a portion in the wrong place changes the content.
 */
const content = Uint8Array.from({ length: 1_500_000 }, (_, index) => index % 251);

let ranges: (string | undefined)[] = [];
let answer: (request: IncomingMessage, response: ServerResponse, start: number) => void;
// A busy machine may use a connection again after many seconds.
const server = createServer({ keepAliveTimeout: 75_000 }, (request, response) => {
  ranges.push(request.headers.range);
  // "bytes=900000-" gives 900000; a request without the header gives 0.
  answer(request, response, Number(/\d+/.exec(request.headers.range ?? '')?.[0] ?? 0));
}).listen(0);
const address = () => `http://localhost:${(server.address() as AddressInfo).port}/a.pdf`;
afterAll(() => server.close());

const sendRest = (_request: IncomingMessage, response: ServerResponse, start: number) => {
  if (start >= content.length) return response.writeHead(416).end();
  // From byte 900,000 this sends status 206, a length of 600,000 and "bytes
  // 900000-1499999/1500000". From 0 it sends 200, and spreading the 0 adds no Content-Range.
  response.writeHead(start ? 206 : 200, {
    'Content-Length': content.length - start,
    ...(start && { 'Content-Range': `bytes ${start}-${content.length - 1}/${content.length}` }),
  });
  return response.end(content.subarray(start));
};
const sendWhole = (request: IncomingMessage, response: ServerResponse) => sendRest(request, response, 0);

let count = 0;
let path = '';
beforeEach(() => {
  path = `downloads/${(count += 1)}.pdf`;
  ranges = [];
});
const isComplete = async () => Buffer.from(await (await readBlob(await fileAddress(path))).arrayBuffer()).equals(content);

test('a broken-off download goes on where it ended', async () => {
  answer = (_request, response) => {
    response.writeHead(200, { 'Content-Length': content.length });
    // The pause lets the 900,000 bytes arrive before the connection ends, since the next request
    // must start exactly there.
    response.write(content.subarray(0, 900_000), () => setTimeout(() => response.destroy(), 50));
  };
  await expect(downloadFile(address(), path)).rejects.toThrow();
  expect(await readFileSize(path)).toBeUndefined();

  answer = sendRest;
  const progress: [number, number][] = [];
  // The second call finds the first still running and shares it, so `ranges` holds one request for
  // the broken attempt and one for both calls.
  await Promise.all([downloadFile(address(), path, { onProgress: (...step) => progress.push(step) }), downloadFile(address(), path)]);
  expect(ranges).toEqual([undefined, 'bytes=900000-']);
  expect(progress.at(-1)).toEqual([content.length, content.length]);
  expect(await isComplete()).toBe(true);
});

// The last number counts requests. An answer with status 200 replaces the kept 100 bytes at once.
// With 1,500,001 bytes kept the server answers 416, so the part is deleted and a second request
// starts from 0.
test.each([
  ['sends the whole file in answer to a range', 100, sendWhole, 1],
  ['has no more than was kept', content.length + 1, sendRest, 2],
])('the file is fetched anew when the server %s', async (_case, kept, send, requests) => {
  await appendToFile(`${path}.download`, new Uint8Array(kept));
  answer = send;
  await downloadFile(address(), path);
  expect(ranges).toHaveLength(requests);
  expect(await isComplete()).toBe(true);
});

test('an error page becomes no file, and what was kept stays', async () => {
  await appendToFile(`${path}.download`, content.subarray(0, 100));
  answer = (_request, response) => response.writeHead(503).end('Try later');
  await expect(downloadFile(address(), path)).rejects.toThrow('503');
  expect(await readFileSize(path)).toBeUndefined();
  expect(await readFileSize(`${path}.download`)).toBe(100);
});
