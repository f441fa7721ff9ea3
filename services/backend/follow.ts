import { getBackend } from './index';
import type { Backend, Stop } from './types';

/** Starts a listener of the server. It can be stopped at any time, also before the server's script is there. */
export function follow(start: (backend: Backend) => Stop, onError: (error: unknown) => void): Stop {
  let stop = () => {};
  let isStopped = false;
  getBackend()
    .then((backend) => {
      if (!isStopped) stop = start(backend);
    })
    .catch(onError);
  return () => {
    isStopped = true;
    stop();
  };
}
