/* global BUILD, PAGE, FILES */
/**
 * Lets the web app start without a connection. The build writes what it consists of
 * in front of this text: its name, its page, and the files that every start may need.
 *
 * Files are named after their content, so one that is kept is never out of date. The page
 * comes from the server as long as that answers. A new build takes over when it is here as
 * a whole; the files of the one before stay for pages that are still open.
 */
const SLOWEST_PAGE = 1_000;
const LONGEST_WAIT = 10_000;

/** The addresses of screens begin with a capital letter; other pages of the server are none of ours. */
const isScreen = ({ pathname }) => /^\/([A-Z]\w*)?$/.test(pathname);
const isBuildFile = ({ pathname }) => /^\/(_expo|assets)\/.*[.-][0-9a-f]{32}\.\w+$/.test(pathname);

const find = (file) => caches.match(file, { ignoreVary: true });

/** Pages hold the lock while they load something that a person waits for. */
const lineIsFree = () => navigator.locks?.request('busy line', { signal: AbortSignal.timeout(LONGEST_WAIT) }, () => {}).catch(() => {});

async function keepBuild() {
  const cache = await caches.open(BUILD);
  const left = [...FILES];
  const keepNext = async () => {
    for (let file = left.shift(); file; file = left.shift()) {
      const known = await find(file);
      if (!known) await lineIsFree();
      await (known ? cache.put(file, known) : cache.add(file));
    }
  };
  // Three at a time: a browser has few connections to a server, and the app needs some too.
  await Promise.all([keepNext(), keepNext(), keepNext()]);
  await self.skipWaiting();
}

async function takeOver() {
  const others = (await caches.keys()).filter((name) => name !== BUILD);
  await Promise.all(others.slice(0, -1).map((name) => caches.delete(name)));
  await self.clients.claim();
}

async function keep(request, answer) {
  try {
    await (await caches.open(BUILD)).put(request, answer);
  } catch {
    // The device has no room for it. It is there for this time.
  }
}

async function openFile(request) {
  const known = await find(request);
  if (known) return known;
  const answer = await fetch(request);
  if (answer.status === 200) await keep(request, answer.clone());
  return answer;
}

async function openScreen(request) {
  // After a start that failed the page itself may be out of date.
  const limit = new URL(request.url).searchParams.has('again') ? LONGEST_WAIT : SLOWEST_PAGE;
  const late = new Promise((resolve) => setTimeout(resolve, limit));
  const answer = await Promise.race([fetch(request), late]).catch(() => undefined);
  return answer?.ok ? answer : new Response(PAGE, { headers: { 'content-type': 'text/html; charset=utf-8' } });
}

/** Leads to what a pressed notice is about: on a page that is open, else on a new one. */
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
