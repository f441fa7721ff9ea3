/*
 * Keeps one connection state for the page, fed by the browser's online and offline events and by a
 * repeated request to the reachability address. New states pass through `change`, which tells the
 * listeners, while `latestCheck` marks the one request whose answer still counts. The request
 * repeats only while somebody listens.
 */
import type { NetworkState } from './network.types';
import { settings } from './settings';

export type { NetworkState } from './network.types';

const CHECK_AGAIN = 60_000;
const CHECK_AGAIN_UNREACHABLE = 5_000;
const CHECK_LIMIT = 15_000;

const listeners = new Set<(state: NetworkState) => void>();
let state = connection(navigator.onLine);
let timer: ReturnType<typeof setTimeout> | undefined;
let latestCheck: Promise<void> | undefined;

/**
 * Without a connection, reachability is false at once; with one it starts as null, which makes
 * `readNetwork` wait for a check.
 */
function connection(isConnected: boolean): NetworkState {
  return { type: isConnected ? 'other' : 'none', isConnected, isReachable: isConnected ? null : false };
}

function change(next: NetworkState) {
  // `type` needs no comparison, because it changes only together with `isConnected`.
  if (next.isConnected === state.isConnected && next.isReachable === state.isReachable) return;
  state = next;
  listeners.forEach((listener) => listener(next));
}

/** Checks whether the operator's services answer. The check repeats as long as there are listeners. */
function check(): Promise<void> {
  clearTimeout(timer);
  const asked = fetch(settings.reachabilityUrl, { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(CHECK_LIMIT) })
    .then(
      ({ status }) => status === 204,
      () => false,
    )
    .then((isReachable) => {
      // The connection has changed since this check began: a later check gives the answer.
      if (asked !== latestCheck) return;
      if (state.isConnected) change({ ...state, isReachable });
      if (state.isConnected && listeners.size) timer = setTimeout(() => void check(), isReachable ? CHECK_AGAIN : CHECK_AGAIN_UNREACHABLE);
    });
  latestCheck = asked;
  return asked;
}

window.addEventListener('online', () => {
  change(connection(true));
  void check();
});
window.addEventListener('offline', () => {
  clearTimeout(timer);
  // A request still under way no longer matches, so its late answer is dropped.
  latestCheck = undefined;
  change(connection(false));
});

/** Calls back at once with the current state, then with every change. */
export function subscribeNetwork(listener: (state: NetworkState) => void): () => void {
  listeners.add(listener);
  listener(state);
  // Later listeners share the cycle that the first one started.
  if (listeners.size === 1 && state.isConnected) void check();
  return () => {
    listeners.delete(listener);
    if (!listeners.size) clearTimeout(timer);
  };
}

export async function readNetwork(): Promise<NetworkState> {
  if (state.isConnected && state.isReachable === null) await (latestCheck ?? check());
  return state;
}
