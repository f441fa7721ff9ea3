import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { runExpo } from '../webBuild';
import { Phone } from './phone';

const folder = mkdtempSync(join(tmpdir(), 'orvanta-phones-'));
beforeAll(() => void runExpo(['export', '--platform', 'android', '--platform', 'ios', '--no-bytecode', '--no-minify', '--output-dir', folder]));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

/** Native parts that only some screens need. Asked for while the application starts, they would hold it up. */
const LATER = /camera|picker|maps|share|video|webview|location/i;

describe.each(['android', 'ios'] as const)('on %s', (platform) => {
  it('the application starts with its tabs, and needs nothing of a browser', async () => {
    const scripts = join(folder, '_expo/static/js', platform);
    const phone = new Phone(platform, readFileSync(join(scripts, readdirSync(scripts)[0]!), 'utf8'));
    await vi.waitFor(() => expect([...phone.texts]).toEqual(expect.arrayContaining(['Home', 'Menu'])), 5_000);
    expect(phone.crashes).toEqual([]);
    expect([...phone.asked].filter((name) => LATER.test(name))).toEqual([]);
    expect(phone.missingNames()).toEqual([]);
    phone.switchOff();
  });
});
