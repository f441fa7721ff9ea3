import { logFailure } from './logFailure';
import { subscribeNetwork } from './network';

const FIRST_PAUSE = 5_000;
const LONGEST_PAUSE = 600_000;

/** In milliseconds: so long after the last touch or download the connection counts as free. */
const QUIET = 2_000;

/**
 * Holds a lock while the page uses the connection. The service worker fetches its files only while
 * no page holds this lock, so that somebody who begins a form needn't wait for them. The returned
 * function releases the lock for good.
 */
function keepLineFree(): () => void {
  let release: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const letGo = () => {
    release?.();
    release = undefined;
  };
  const hold = () => {
    if (!release) {
      const quiet = new Promise<void>((resolve) => {
        release = resolve;
      });
      void navigator.locks?.request('busy line', { mode: 'shared' }, () => quiet);
    }
    clearTimeout(timer);
    timer = setTimeout(letGo, QUIET);
  };
  const downloads = new PerformanceObserver(hold);
  downloads.observe({ type: 'resource' });
  window.addEventListener('pointerdown', hold, true);
  hold();
  return () => {
    downloads.disconnect();
    window.removeEventListener('pointerdown', hold, true);
    clearTimeout(timer);
    letGo();
  };
}

const leavesState = (worker: ServiceWorker, state: ServiceWorkerState) =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (worker.state === state) return;
      worker.removeEventListener('statechange', check);
      resolve();
    };
    worker.addEventListener('statechange', check);
    check();
  });

/** Makes the browser fetch the newest build. True when all its files are kept. After a failure, the files that have arrived stay. */
async function keepNewestBuild(): Promise<boolean> {
  const known = await navigator.serviceWorker.getRegistration();
  const registration = known?.active ? known : await navigator.serviceWorker.register('/service-worker.js');
  if (known?.active) await known.update();
  const worker = registration.installing;
  if (!worker) return Boolean(registration.waiting ?? registration.active);
  const end = keepLineFree();
  await leavesState(worker, 'installing');
  end();
  return worker.state !== 'redundant';
}

const whenReachable = () =>
  new Promise<void>((resolve) => {
    const end = subscribeNetwork(({ isReachable }) => {
      if (!isReachable) return;
      resolve();
      // The first call may come before `end` has its value.
      queueMicrotask(() => end());
    });
  });

/**
 * Makes the browser keep the app's files, so that the app starts without a connection. When the
 * connection is lost meanwhile, the download continues as soon as there is one again. Does nothing
 * in development, because only an exported app has a service worker.
 */
export async function keepForOfflineStart(): Promise<void> {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  for (let pause = FIRST_PAUSE; ; pause = Math.min(pause * 2, LONGEST_PAUSE)) {
    const isDone = await keepNewestBuild().catch((error: unknown) => {
      logFailure('The application does not start without a connection yet', error);
      return false;
    });
    if (isDone) return;
    await new Promise((resolve) => setTimeout(resolve, pause));
    await whenReachable();
  }
}
