import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, type Page, test as base } from '@playwright/test';
import { toFields } from '../local-server/documents/plain';
import { type RunningServer, startServer } from '../local-server/server';
import { copyServerData } from './earlierVisits';

/** Holds an answer until the test ends the faults. */
export const FOREVER = 3_600_000;

/** Steers the local server as a test needs it. */
export class Operator {
  constructor(
    readonly url: string,
    /** Ends the server, so that nobody answers any more. */
    readonly leave: () => Promise<void>,
  ) {}

  async call(path: string, body?: unknown, method = 'POST') {
    const answer = await fetch(this.url + path, {
      method,
      headers: { 'content-type': 'application/json', authorization: 'Bearer owner' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    return answer;
  }

  /** Sets the country in which the device seems to be. "CN" leads to the mainland edition. */
  place = (loc: string) => this.call('/local/trace', { loc });
  faults = (faults: { match: string; method?: string; status?: number; delayMs?: number; times?: number }[]) => this.call('/local/faults', faults);
  endFaults = () => this.call('/local/faults', undefined, 'DELETE');

  /** How many requests went to paths with this text. */
  async requests(text: string): Promise<number> {
    const requests = (await (await this.call('/local/requests', undefined, 'GET')).json()) as { path: string }[];
    return requests.filter(({ path }) => path.includes(text)).length;
  }

  /** Merges fields into a document. The access rules don't apply. */
  async set(path: string, record: Record<string, unknown>) {
    const mask = Object.keys(record).map((name) => `updateMask.fieldPaths=${encodeURIComponent(name)}`);
    await this.call(`/v1/projects/demo-orvanta/databases/(default)/documents/${path}?${mask.join('&')}`, { fields: toFields(record) }, 'PATCH');
  }
}

interface Fixtures {
  /** The folder with the web app that the server shows. */
  webFolder: string;
  operator: Operator;
}

/** Gives each test a separate server. Pages can reach nothing but this server. */
export const test = base.extend<Fixtures>({
  webFolder: [process.env.WEB_DIR ?? 'dist', { option: true }],
  operator: async ({ webFolder }, provide) => {
    const dataFolder = mkdtempSync(join(tmpdir(), 'orvanta-journey-'));
    copyServerData(dataFolder);
    const server: RunningServer = await startServer({ port: 0, dataFolder, webFolder });
    let closing: Promise<void> | undefined;
    const leave = () => (closing ??= server.close());
    await provide(new Operator(server.url, leave));
    await leave();
    rmSync(dataFolder, { recursive: true, force: true });
  },
  baseURL: ({ operator }, provide) => provide(operator.url),
});

/** The labels of the main tabs, from left to right. */
export const tabs = (page: Page) => page.getByRole('tab').allInnerTexts();

export { expect };
