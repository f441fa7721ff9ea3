/*
 * Runs validateFilePath against a local server whose status the test changes and whose requests it
 * counts, then checks that local paths come back unchanged and that odd names stay inside their
 * folder.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, expect, test } from 'vitest';
import { createFilePath } from '@/services/personalFiles';
import { validateFilePath } from './localFiles';

let requests = 0;
let status = 503;
/**
 * Port 0 lets the system pick a free port, which the test reads back from the server's address.
 */
const server = createServer((_request, response) => {
  requests += 1;
  response.writeHead(status).end('content');
}).listen(0);
afterAll(() => server.close());

test('a file on the web is fetched once; a failed attempt leaves nothing behind', async () => {
  const address = `http://localhost:${(server.address() as AddressInfo).port}/a.pdf`;
  await expect(validateFilePath(address, 'k7a.pdf')).rejects.toThrow('503');
  status = 200;
  const local = await validateFilePath(address, 'k7a.pdf');
  expect(await (await fetch(local)).text()).toBe('content');
  expect(await validateFilePath(address, 'k7a.pdf')).toBe(local);
  // One request for the 503 and one for the success; the third call found the kept file.
  expect(requests).toBe(2);
});

test.each(['file:///tmp/a.pdf', '/data/a.pdf'])('%s is opened where it lies', async (path) => expect(await validateFilePath(path, 'key')).toBe(path));

// Spaces, dots and slashes become hyphens, then the ending is added again: "scan 1.pdf" gives
// "scan-1-pdf" and ".pdf".
test.each([
  ['scan 1.pdf', 'scan-1-pdf.pdf'],
  ['plain', 'plain'],
  ['../../a.p/../df', '------a-p----df.df'],
])('the name %s leads out of no folder', (name, file) => expect(createFilePath('FileDownloadURL', name)).toBe(`FileDownloadURL/${file}`));
