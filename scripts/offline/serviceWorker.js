/* global BUILD, PAGE, FILES, KEPT_WHEN_SHOWN */
/**
 * Lets the web app start without a connection. The build adds some constants before this text: the
 * build's name, its page, and the files that every start may need, with their digests.
 *
 * The name of a file contains a digest of its content, so a kept file is never out of date. A new build
 * opens only if its page and all its scripts arrive within the times below. Otherwise the kept build
 * opens, which needs no connection. The new build replaces it when all its files are kept. The files of
 * the build before stay, because some pages may still use them.
 */
const SLOWEST_PAGE = 1_000;
const SLOWEST_SCRIPTS = 2_000;
const LONGEST_WAIT = 10_000;

/** The addresses of the app's screens begin with a capital letter. Other pages of the server don't belong to the app. */
const isScreen = ({ pathname }) => /^\/([A-Z]\w*)?$/.test(pathname);
const isBuildFile = ({ pathname }) => /^\/(_expo|assets)\/.*[.-][0-9a-f]{32}\.\w+$/.test(pathname);

const find = (file) => caches.match(file, { ignoreVary: true });

/**
 * Fetches a file and checks its digest, because a host may send an error page or half a file. The browser's
 * cache may contain such a file too, so the second try skips the cache.
 */
function fetchWhole(file, integrity, signal) {
  const fetchFrom = (cache) => fetch(file, { cache, integrity, signal });
  return fetchFrom('default').catch(() => fetchFrom('reload'));
}

/** Waits until no page holds the lock. Pages hold it while they load something for which a person waits. */
const lineIsFree = () => navigator.locks?.request('busy line', { signal: AbortSignal.timeout(LONGEST_WAIT) }, () => {}).catch(() => {});

async function keepBuild() {
  const cache = await caches.open(BUILD);
  const left = Object.keys(FILES);
  const keepNext = async () => {
    for (let file = left.shift(); file; file = left.shift()) {
      const known = await find(file);
      if (!known) await lineIsFree();
      await cache.put(file, known ?? (await fetchWhole(file, FILES[file])));
    }
  };
  // Only three files at a time, because a browser has few connections to a server, and the app needs some of them.
  await Promise.all([keepNext(), keepNext(), keepNext()]);
  await self.skipWaiting();
}

async function takeOver() {
  const others = (await caches.keys()).filter((name) => name !== BUILD);
  await Promise.all(others.slice(0, -1).map((name) => caches.delete(name)));
  await self.clients.claim();
}

async function keep(file, answer) {
  try {
    await (await caches.open(BUILD)).put(file, answer);
  } catch {
    // The device has no room to keep the file. It can still be used this time.
  }
}

async function openFile(request) {
  const known = await find(request);
  if (known) return known;
  const { pathname } = new URL(request.url);
  if (FILES[pathname]) return fetchWhole(pathname, FILES[pathname]);
  const answer = await fetch(request);
  const isPage = /html/.test(answer.headers.get('content-type'));
  // Any other unknown file belongs to another build, whose own service worker keeps it.
  if (KEPT_WHEN_SHOWN.test(pathname) && answer.status === 200 && !isPage) await keep(request, answer.clone());
  return answer;
}

/** Fetches and keeps the scripts that a page names in its last line. */
async function keepScriptsOf(page) {
  const signal = AbortSignal.timeout(SLOWEST_SCRIPTS);
  const [, scripts] = /<!--scripts (.*)-->\s*$/.exec(page);
  const keepScript = async ([file, integrity]) => {
    if (!(await find(file))) await keep(file, await fetchWhole(file, integrity, signal));
  };
  await Promise.all(Object.entries(JSON.parse(scripts)).map(keepScript));
  signal.throwIfAborted();
}

async function openScreen(request) {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), SLOWEST_PAGE);
  try {
    const answer = await fetch(request, { signal: patience.signal });
    const page = await answer.clone().text();
    // The page has arrived. If the time limit ran out now, the answer would break.
    clearTimeout(timer);
    if (page !== PAGE) await keepScriptsOf(page);
    return answer;
  } catch {
    return new Response(PAGE, { headers: { 'content-type': 'text/html; charset=utf-8' } });
  }
}

/** Opens the record of a pressed notice, in a page that is open already or otherwise in a new one. */
async function openNotice({ key = '' }) {
  const pages = await self.clients.matchAll({ type: 'window', includeUncontrolled: true });
  const page = pages.find(({ url }) => isScreen(new URL(url)));
  if (!page) return self.clients.openWindow(`/?notice=${encodeURIComponent(key)}`);
  page.postMessage({ notice: key });
  return page.focus();
}

self.addEventListener('install', (event) => event.waitUntil(keepBuild()));
self.addEventListener('activate', (event) => event.waitUntil(takeOver()));
self.addEventListener('fetch', (event) => {
  const { request } = event;
  const address = new URL(request.url);
  if (request.method !== 'GET' || address.origin !== location.origin) return;
  if (isBuildFile(address)) event.respondWith(openFile(request));
  else if (request.mode === 'navigate' && isScreen(address)) event.respondWith(openScreen(request));
});
self.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(openNotice(event.notification.data));
});
