import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { afterAll, beforeAll } from 'vitest';
import { toPlain } from '../documents/plain';
import type { PlainRecord, WireFields } from '../documents/types';
import type { SeedName } from '../seed/load';
import { startServer, type RunningServer } from '../server';

/** Starts a separate server for the tests of one file, with its data in a temporary folder. */
export function testServer(seed: SeedName = 'empty', webFolder?: string) {
  const dataFolder = mkdtempSync(join(tmpdir(), 'orvanta-'));
  let running: RunningServer;
  const start = async () => {
    running = await startServer({
      port: running ? Number(new URL(running.url).port) : 0,
      dataFolder,
      seed,
      ...(webFolder && { webFolder }),
    });
  };
  beforeAll(start);
  afterAll(async () => {
    await running.close();
    rmSync(dataFolder, { recursive: true, force: true });
  });

  const address = (path: string) => new URL(path, running.url).href;
  const ask = async (method: string, path: string, { token, body, headers }: { token?: string; body?: unknown; headers?: Record<string, string> } = {}) => {
    const response = await fetch(address(path), {
      method,
      headers: {
        ...(token && { Authorization: `Bearer ${token}` }),
        ...(body !== undefined && { 'Content-Type': 'application/json' }),
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    return { status: response.status, headers: response.headers, text, json: () => JSON.parse(text) as never };
  };
  return {
    address,
    ask,
    /** The records that have this text in a field, from all collections of this name. The access rules don't apply. */
    findRecords: async (collectionId: string, fieldPath: string, stringValue: string): Promise<PlainRecord[]> => {
      const where = { fieldFilter: { field: { fieldPath }, op: 'EQUAL', value: { stringValue } } };
      const place = '/v1/projects/demo-orvanta/databases/(default)/documents:runQuery';
      const answer = await ask('POST', place, { token: 'owner', body: { structuredQuery: { from: [{ collectionId, allDescendants: true }], where } } });
      return (answer.json() as { document?: { fields: WireFields } }[]).flatMap(({ document }) => (document ? [toPlain(document.fields)] : []));
    },
    restart: async () => {
      await running.close();
      // Gives clients in this process the time to notice that their connections have ended.
      await setTimeout(20);
      await start();
    },
    /** Signs in a new guest over the REST service. */
    guest: async () => {
      const { data } = (await ask('POST', '/api/auth/guest_login', { body: {} })).json() as {
        data: { localId: string; idToken: string; refreshToken: string };
      };
      return { id: data.localId, token: data.idToken, refreshToken: data.refreshToken };
    },
  };
}
