/*
 * Runs the real server in child processes, ends or obstructs them, and checks what is left on the
 * disk and what they print. `run` resolves both when a server is ready and when it gives up, so
 * the same helper serves successful and refused starts. The tests share one data folder and depend
 * on their order: the second damages the database that the first has filled.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { collection, disableNetwork, doc, enableNetwork, getDocsFromServer, onSnapshot, query, where, writeBatch } from 'firebase/firestore';
import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { newPerson } from './testing/person';

const main = fileURLToPath(new URL('main.ts', import.meta.url));
/**
 * `JSON.stringify` quotes the path so that backslashes in it survive as code. `run` waits for the
 * words "is ready" from this message.
 */
const program = `require(${JSON.stringify(main)}).runServer(() => console.log('The server is ready'))`;
const folder = mkdtempSync(join(tmpdir(), 'durability-'));
const dataFolder = join(folder, 'data');
const running = new Set<ChildProcess>();

// Leaves no server behind when a test fails halfway. Killing a child that has already ended does
// nothing.
afterEach(() => {
  for (const child of running) child.kill('SIGKILL');
});
afterAll(() => rmSync(folder, { recursive: true, force: true }));

async function freePort(): Promise<number> {
  // Port 0 lets the system choose a free port.
  const probe = createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port } = probe.address() as { port: number };
  probe.close();
  return port;
}

/** Starts the server in a separate process, and waits until the server is ready or has ended. */
async function run(port: number, data = dataFolder) {
  const child = spawn(process.execPath, ['--import', 'tsx', '--eval', program], {
    env: { ...process.env, PORT: String(port), DATA_DIR: data },
    stdio: 'pipe',
  });
  running.add(child);
  // Collected over all chunks, so the ready message is found even when it arrives in pieces.
  let output = '';
  const ready = new Promise((resolve) => {
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (text) => {
        output += String(text);
        if (output.includes('is ready')) resolve(undefined);
      });
    }
    // "close" comes after both streams have ended, so the output of a failed start is complete by
    // then.
    child.on('close', resolve);
  });
  await ready;
  return { child, output: () => output };
}

test('a killed server has every confirmed write, no half batch, and everyone still signed in', async () => {
  const port = await freePort();
  const first = await run(port);
  const person = await newPerson(`http://localhost:${port}`);
  const { uid } = person.user;
  const rows = collection(person.firestore, 'cam_arrival_movement');
  const own = query(rows, where('created_by', '==', uid));
  let shown = 0;
  onSnapshot(own, ({ size }) => {
    shown = size;
  });

  let confirmed = 0;
  const writes = Array.from({ length: 500 }, (_, at) => {
    const batch = writeBatch(person.firestore);
    // Both halves carry the same `pair`, which makes a batch that was stored only in part visible
    // later.
    for (const half of ['a', 'b']) batch.set(doc(rows, `${at}${half}`), { created_by: uid, pair: at });
    return batch.commit().then(() => {
      confirmed += 1;
      // Killed at the 200th confirmation, while other batches are still on their way.
      if (confirmed === 200) first.child.kill('SIGKILL');
    });
  });
  await once(first.child, 'close');
  const before = confirmed;
  // With all 500 confirmed, the kill would have come too late to test anything.
  expect(before).toBeLessThan(500);

  // Asked without the SDK, which would first send the writes that are left: this shows only what the killed server kept.
  await run(port);
  const owner = {
    method: 'POST',
    headers: { Authorization: 'Bearer owner' },
    body: JSON.stringify({ structuredQuery: { from: [{ collectionId: 'cam_arrival_movement' }] } }),
  };
  const answer = await fetch(`http://localhost:${port}/v1/projects/demo-orvanta/databases/(default)/documents:runQuery`, owner);
  const kept = ((await answer.json()) as { document: { fields: { pair: { integerValue: string } } } }[]).map(
    ({ document }) => document.fields.pair.integerValue,
  );
  // There may be more than the confirmed ones: a batch can be stored without its answer reaching
  // the client.
  expect(kept.length).toBeGreaterThanOrEqual(before * 2);
  // Each pair must occur twice. With 201 pairs and one half missing, 401 would stand against 402.
  expect(kept.length).toBe(new Set(kept).size * 2);

  // The SDK now sends the other writes as the same person. Reconnecting spares the seconds until the SDK tries again by itself.
  await disableNetwork(person.firestore);
  await enableNetwork(person.firestore);
  await Promise.all(writes);
  // Sending a stored batch again sets the same document names, so the total stays at 500 × 2.
  expect((await getDocsFromServer(own)).size).toBe(1000);
  await vi.waitFor(() => expect(shown).toBe(1000));
  // `true` forces a new token from the restarted server, which works only if it still knows the
  // sign-in.
  expect(await person.user.getIdToken(true)).toBeTruthy();
  await person.leave();
});

test("says in one line why it can't start, and leaves a damaged database as it is", async () => {
  const port = await freePort();
  const plainFile = join(folder, 'file');
  writeFileSync(plainFile, '');
  const { child } = await run(port);
  // The first server is still running: the cases meet its port, its data folder, and a plain file
  // in place of a folder.
  const taken = [
    { at: await run(port, join(folder, 'other')), says: `Port ${port} on` },
    { at: await run(await freePort()), says: 'Another local server' },
    { at: await run(await freePort(), plainFile), says: "can't be written" },
  ];
  child.kill('SIGTERM');
  // Waits for the end so that the server can't write to the file while it is being damaged.
  await once(child, 'close');

  const file = join(dataFolder, 'orvanta.sqlite');
  // `fill` throws if the file has fewer than 40,000 bytes, so this needs the documents of the
  // first test.
  const damaged = readFileSync(file).fill(7, 8192, 40_000);
  writeFileSync(file, damaged);
  for (const { at, says } of [...taken, { at: await run(port), says: "can't be read" }]) {
    expect(at.output()).toContain(says);
    expect(at.output().trim().split('\n')).toHaveLength(1);
    expect(at.child.exitCode).toBe(1);
  }
  // The refused start must neither repair nor replace the file.
  expect(readFileSync(file).equals(damaged)).toBe(true);
});
