import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, type Page } from '@playwright/test';

/*
 * A first sign-in and the download after it take longer than most of what journeys are about. So a guest of each edition
 * signs in once, before all journeys. A journey then begins with what the server and the guest's browser have kept:
 * `signInAsGuest` opens the app in this state. Only journeys about signing in press the buttons themselves.
 */

export type Place = 'KH' | 'CN';

/**
 * What a browser keeps for the app: the values of the local storage, and the files of the database as data URLs. The files are packed, because they take
 * long on their way into the browser.
 */
interface Kept {
  origin: string;
  values: Record<string, string>;
  files: Record<string, string>;
}

/** The journeys run in other processes, which get this variable. */
const folder = () => process.env.EARLIER_VISITS!;
const browserFile = (place: Place) => join(folder(), `${place}.json`);

/** Where the server of the earlier visits has its data. */
export const serverFolder = () => join(folder(), 'server');

/** Makes room for the earlier visits. The returned function deletes them. */
export function createVisits(): () => void {
  process.env.EARLIER_VISITS = mkdtempSync(join(tmpdir(), 'orvanta-visits-'));
  return () => rmSync(folder(), { recursive: true, force: true });
}

/** A page of the same site that doesn't start the app. */
const QUIET_PAGE = '/cdn-cgi/trace';

/** Signs in a new guest with the app's own buttons, and waits until the first download is there. */
export async function signInByHand(page: Page) {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press('Sign In');
  await press('Sign in as Guest');
  // The app leaves out the screen for the first synchronisation when that was quicker than the sign-in.
  await page.waitForURL(/(SYNC_SCREEN|APP_TAB)$/);
  if (page.url().endsWith('SYNC_SCREEN')) await press('Continue');
  await page.waitForURL(/APP_TAB$/);
  // The guest is then signed in to the services of both editions.
  await page.waitForFunction(() => ['tokens', 'firebase:authUser'].every((start) => Object.keys(localStorage).some((name) => name.startsWith(start))));
}

/** Whether the app is writing nothing: while a transaction lasts, a file holds its journal. */
const isAtRest = async (): Promise<boolean> => {
  const directory = await (await navigator.storage.getDirectory()).getDirectoryHandle('expo-sqlite');
  for await (const entry of directory.values()) {
    const file = await (entry as FileSystemFileHandle).getFile();
    if ((await file.slice(0, 512).text()).includes('-journal')) return false;
  }
  return true;
};

/** Waits until the app has written nothing for two seconds. A copy from the middle of a transaction would be a broken database. */
async function waitForRest(page: Page): Promise<void> {
  for (let quiet = 0; quiet < 10; await page.waitForTimeout(200)) {
    // The browser refuses to read a file that changes meanwhile.
    quiet = (await page.evaluate(isAtRest).catch(() => false)) ? quiet + 1 : 0;
  }
}

/** What the browser has. Runs in a page. */
const readKept = async (): Promise<Kept> => {
  const toAddress = (file: Blob) =>
    new Promise<string>((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(reader.result as string);
      reader.onerror = () => reject(reader.error!);
      reader.readAsDataURL(file);
    });
  const directory = await (await navigator.storage.getDirectory()).getDirectoryHandle('expo-sqlite');
  const files: Kept['files'] = {};
  for await (const entry of directory.values()) {
    const file = await (entry as FileSystemFileHandle).getFile();
    files[entry.name] = await toAddress(await new Response(file.stream().pipeThrough(new CompressionStream('gzip'))).blob());
  }
  return { origin: location.origin, values: Object.fromEntries(Object.entries(localStorage)) as Kept['values'], files };
};

/** Ends a visit, and keeps what its browser has. */
export async function keepVisit(page: Page, place: Place): Promise<void> {
  await expect(async () => {
    await waitForRest(page);
    await page.goto(QUIET_PAGE);
    const isWhole = await page.evaluate(isAtRest);
    if (!isWhole) await page.goto('/');
    expect(isWhole).toBe(true);
    writeFileSync(browserFile(place), JSON.stringify(await page.evaluate(readKept)));
  }).toPass({ timeout: 120_000 });
}

/** Gives a new server's folder the records that the guests know. */
export const copyServerData = (dataFolder: string) => cpSync(serverFolder(), dataFolder, { recursive: true });

/** Opens the app in a browser where the guest of an edition has been before. */
export async function openAsGuest(page: Page, place: Place): Promise<void> {
  await page.goto(QUIET_PAGE);
  const text = readFileSync(browserFile(place), 'utf8');
  const { origin } = JSON.parse(text) as Kept;
  const kept = JSON.parse(text.replaceAll(origin, new URL(page.url()).origin)) as Kept;
  await page.evaluate(async ({ values, files }) => {
    const directory = await (await navigator.storage.getDirectory()).getDirectoryHandle('expo-sqlite', { create: true });
    for (const [name, address] of Object.entries(files)) {
      const file = await (await directory.getFileHandle(name, { create: true })).createWritable();
      await (await fetch(address)).body!.pipeThrough(new DecompressionStream('gzip')).pipeTo(file);
    }
    for (const [name, value] of Object.entries(values)) localStorage.setItem(name, value);
  }, kept);
  // A journey may cut the connection next. Then the app must have the program of its database, which it fetches last.
  const program = page.waitForResponse(/wa-sqlite.*\.wasm$/);
  // In the history the app takes the place of the quiet page.
  await page.evaluate(() => location.replace('/'));
  await (await program).finished();
}
