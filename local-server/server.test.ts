/*
 * Checks a running server over real HTTP: the web files, the rights of the owner, the caching
 * headers and the calls under `/local/` that steer it. The web folder is filled while this module
 * loads, before the server starts in the hook of `testServer`. The tests share one server and its
 * data, so what one of them writes stays until the last test resets the records.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { brotliCompressSync } from 'node:zlib';
import { afterAll, expect, test } from 'vitest';
import { testServer } from './testing/testServer';

const folder = mkdtempSync(join(tmpdir(), 'server-'));
const webFolder = join(folder, 'web');
const script = 'console.log("ready");'.repeat(100);
mkdirSync(join(webFolder, 'assets'), { recursive: true });
writeFileSync(join(webFolder, 'index.html'), '<title>Orvanta</title>');
// Each digit equals its own offset, so the text of a partial answer shows which bytes were sent.
writeFileSync(join(webFolder, 'assets', 'film.0123456789abcdef0123456789abcdef.mp4'), '0123456789');
writeFileSync(join(webFolder, 'main.js'), script);
// Only a Brotli copy lies beside the script, so the server has to make the gzip answer itself.
writeFileSync(join(webFolder, 'main.js.br'), brotliCompressSync(script));
// Lies one level above the served folder, where a path with `..` would lead.
writeFileSync(join(folder, 'private.txt'), 'private');
afterAll(() => rmSync(folder, { recursive: true }));

const { address, ask, guest } = testServer('empty', webFolder);

const documents = '/v1/projects/demo-orvanta/databases/(default)/documents';
/**
 * `path` is appended as it is, so it can be a document such as `/c/t` or a call such as `:commit`.
 */
const asOwner = (method: string, path: string, body?: unknown, headers?: Record<string, string>) =>
  ask(method, `${documents}${path}`, { token: 'owner', body, headers });

test('serves the exported application', async () => {
  const main = await ask('GET', '/main.js', { headers: { 'Accept-Encoding': 'gzip, br' } });
  expect(['content-type', 'content-encoding', 'cache-control'].map((name) => main.headers.get(name))).toEqual([
    'text/javascript; charset=utf-8',
    'br',
    'no-cache',
  ]);
  // `fetch` has already unpacked the body, although the header still names the encoding.
  expect(main.text).toBe(script);
  const elsewhere = await ask('GET', '/main.js', { headers: { 'Accept-Encoding': 'gzip' } });
  expect([elsewhere.headers.get('content-encoding'), elsewhere.text]).toEqual(['gzip', script]);
  // `no-cache` lets a browser keep the script but makes it ask again each time; with the known
  // etag the answer is 304.
  expect((await ask('GET', '/main.js', { headers: { 'If-None-Match': main.headers.get('etag') ?? '' } })).status).toBe(304);

  const film = await ask('GET', '/assets/film.0123456789abcdef0123456789abcdef.mp4', { headers: { Range: 'bytes=4-' } });
  // The file has 10 bytes, so a range from 4 to the end covers offsets 4 to 9.
  expect([film.status, film.headers.get('content-range'), film.text]).toEqual([206, 'bytes 4-9/10', '456789']);
  expect(film.headers.get('cache-control')).toContain('immutable');

  // No file has this name, so the start page must answer, whereas a missing picture must give 404.
  expect((await ask('GET', '/VISA_DETAIL')).text).toContain('Orvanta');
  expect((await ask('GET', '/missing.png')).status).toBe(404);
  // With an encoded slash, `..%2Fprivate.txt` is one segment for the URL parser, which therefore
  // doesn't remove the dots before the server sees them.
  expect((await ask('GET', '/..%2Fprivate.txt')).text).not.toBe('private');
  // The last escape has one digit instead of two, so decoding it throws a `URIError`, which the
  // server answers with 400.
  expect((await ask('GET', '/%E0%A4%A')).status).toBe(400);
});

test('obeys the owner and the steering calls from this machine only', async () => {
  await asOwner('PATCH', '/cam_arrival_movement/a', { fields: { key: { stringValue: 'a' }, n: { integerValue: '1' } } });
  // The mask names only `n`, so `key` must survive; without a mask, the update would replace the
  // whole document.
  await asOwner('PATCH', '/cam_arrival_movement/a?updateMask.fieldPaths=n', { fields: { n: { integerValue: '2' } } });
  expect((await asOwner('GET', '/cam_arrival_movement/a')).json()).toMatchObject({
    fields: { key: { stringValue: 'a' }, n: { integerValue: '2' } },
  });

  const elsewhere = { Origin: 'https://other.example' };
  expect((await asOwner('GET', '/cam_arrival_movement/a', undefined, elsewhere)).status).toBe(401);
  expect((await ask('GET', '/local/requests', { headers: elsewhere })).status).toBe(403);
  // Another site may let its own name lead to this machine.
  const status = await new Promise((resolve) => {
    // The request goes to the right address and has no `Origin`, so the `Host` header alone must
    // lead to the 403.
    request(address('/local/requests'), { headers: { Host: 'other.example' } }, (answer) => resolve(answer.resume().statusCode)).end();
  });
  expect(status).toBe(403);
});

test('no browser keeps what tells of people', async () => {
  const { token } = await guest();
  const channel = '/google.firestore.v1.Firestore/Listen/channel?VER=8';
  const opened = await ask('POST', channel, { token });
  // The answer to the opening call carries the session's id, which the stream and the closing call
  // must name.
  const session = /"c","([^"]+)"/.exec(opened.text)?.[1];
  // This request ends when the first messages have come.
  const stream = ask('GET', `${channel}&SID=${session}&RID=rpc&AID=0&CI=1`);
  await ask('POST', `${channel}&SID=${session}&TYPE=terminate`);
  const answers = [
    opened,
    await stream,
    await ask('GET', '/api/auth/get-server-timestamp', { token }),
    await asOwner('POST', ':runQuery', { structuredQuery: { from: [{ collectionId: 'users' }] } }),
  ];
  // The server sets `no-store` before a service runs, but a service may replace it; this notices
  // when one of these four answers loses it.
  expect(answers.map(({ status, headers }) => [status, headers.get('cache-control')])).toEqual(answers.map(() => [200, 'no-store']));
});

test('tests set the time, disturb answers and start afresh', async () => {
  const stamp = {
    writes: [
      {
        update: { name: 'projects/demo-orvanta/databases/(default)/documents/c/t' },
        updateTransforms: [{ fieldPath: 'at', setToServerValue: 'REQUEST_TIME' }],
      },
    ],
  };
  // One commit shows two times: the one written into the field `at`, and the commit time.
  const write = async () => {
    const answer: { writeResults: [{ transformResults: [{ timestampValue: string }] }]; commitTime: string } = (await asOwner('POST', ':commit', stamp)).json();
    return { at: answer.writeResults[0].transformResults[0].timestampValue, commit: answer.commitTime };
  };
  await ask('POST', '/local/clock', { body: { now: '2031-05-04T10:00:00Z' } });
  const future = await write();
  expect(future.at).toMatch(/^2031-05-04T10:00:0/);
  await ask('POST', '/local/clock', { body: {} });
  const present = await write();
  // Back in the present, `at` falls behind 2031, but commit times must keep rising even when the
  // clock goes back.
  expect(present.at < future.at && present.commit > future.commit).toBe(true);

  // The first fault is used up by one GET, hence 503 and then 200. Status 0 leaves a request
  // without an answer until the faults are deleted, which cuts it off.
  await ask('POST', '/local/faults', {
    body: [
      { method: 'GET', match: '/documents/c', status: 503, times: 1 },
      { match: '/never', status: 0 },
    ],
  });
  expect([(await asOwner('GET', '/c/t')).status, (await asOwner('GET', '/c/t')).status]).toEqual([503, 200]);
  const never = ask('GET', '/never').catch(() => 'cut off');
  expect(await Promise.race([never, setTimeout(100, 'waiting')])).toBe('waiting');
  await ask('DELETE', '/local/faults');
  expect(await never).toBe('cut off');
  const asked: { n: number; method: string; path: string }[] = (await ask('GET', '/local/requests?since=1')).json();
  // `since=1` leaves out the first request: of 10 noted requests 9 come back, and the last has `n`
  // 10. Calls under `/local/` aren't noted, so `/never` is still the last.
  expect(asked.at(-1)).toMatchObject({ n: asked.length + 1, method: 'GET', path: '/never' });

  expect((await ask('POST', '/local/reset', { body: { seed: 'demo' } })).status).toBe(200);
  expect((await asOwner('GET', '/c/t')).status).toBe(404);
  expect((await ask('GET', `${documents}/countries/FRA`)).status).toBe(200);
  // Even a reset must not take the commit time back.
  expect((await write()).commit > present.commit).toBe(true);
});
