/*
 * Checks how the place and address of the device are read from trace services, with `fetch`
 * replaced so that no request goes out. `serve` decides what the services answer from then on, so
 * a test calls it before it asks, and again for other answers.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { settings } from '@/platform/settings';
import { useAuthStore } from '@/services/session/store';
import { setEdition } from '@/shared/edition';
import { getDeviceInfo, getRegion, tryURLsInParallel } from '@/uncalled/services/device';
import { getIsGlobalVersion, getPublicIpAddress, parseTrace } from './probe';

/** Sets up one service for each answer; a number is the HTTP status with which the service fails. */
function serve(...answers: (string | number)[]) {
  settings.traceServices = settings.addressServices = answers.map((_, at) => `https://trace-${at}.example`);
  vi.stubGlobal('fetch', async (address: string) => {
    const answer = answers[Number(/\d+/.exec(address)?.[0])]!;
    return typeof answer === 'number' ? new Response('', { status: answer }) : new Response(answer, { headers: { date: 'Tue, 05 Mar 2024 10:00:00 GMT' } });
  });
}
afterEach(() => vi.unstubAllGlobals());

it('reads the lines of an answer', () => {
  // A second `=` cuts the value, so `b=2=3` gives 2, and the later `a` replaces the earlier one.
  expect(parseTrace(' a=1\nb=2=3\nplain\na=4\n')).toEqual({ a: '4', b: '2', plain: undefined });
});

it('finds the place and the address of the device by the first service that knows them', async () => {
  for (const [trace, isGlobal] of [
    ['loc=CN', false],
    ['loc=KH', true],
  ] as const) {
    // The sign-in page and `ip=1` arrive with a good status but have no `loc`, so they count as
    // failures like 500 and 404.
    serve(500, 404, '<html>\n<a href="/login?to=1">Welcome to our Wi-Fi</a>', 'ip=1', trace);
    expect(await getIsGlobalVersion(), trace).toBe(isGlobal);
  }
  serve(500, 'ip=203.0.113.10\nloc=KH');
  expect(await getPublicIpAddress()).toEqual({ ip: { ip: '203.0.113.10', loc: 'KH' }, ipDate: new Date('2024-03-05T10:00:00Z') });
  expect(await tryURLsInParallel()).toEqual({ ip: '203.0.113.10', loc: 'KH' });

  await getRegion();
  expect(useAuthStore.getState()).toMatchObject({ region: { loc: 'KH' }, isCn: false });

  serve(500, 404, '<html>', 'ip=1');
  // When every service fails, this call rejects, while the next one turns the same failure into
  // nulls.
  await expect(getIsGlobalVersion()).rejects.toThrow();
  expect(await getPublicIpAddress()).toEqual({ ip: null, ipDate: null });
});

it('knows the installation by one id, in both editions', async () => {
  serve('ip=203.0.113.10\nloc=KH');
  setEdition('global');
  const { key, ip } = await getDeviceInfo();
  expect([key, ip]).toEqual([expect.stringMatching(/^\w{20}$/), { ip: '203.0.113.10', loc: 'KH' }]);
  setEdition('mainland');
  // The key is the stored one from the first call. The mainland edition gives the answer's text
  // unparsed.
  expect(await getDeviceInfo()).toMatchObject({ key, ip: 'ip=203.0.113.10\nloc=KH', isDelete: false });
});
