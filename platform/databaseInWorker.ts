import type { Database, Statement, Write } from './database.types';

export type Call = { read: Statement } | { write: Write };

export interface Question {
  id: number;
  call: Call;
}

export interface Answer {
  id: number;
  result?: unknown;
  error?: string;
}

interface Waiting {
  call: Call;
  resolve: (result: never) => void;
  reject: (error: Error) => void;
}

const TRY_AGAIN = 2_000;

/**
 * A database whose file belongs to a worker. One message to the worker carries a whole
 * transaction: while a slow phone draws, every further message would have to wait for the page.
 */
export function openInWorker(name: string): Pick<Database, 'read' | 'write'> {
  const waiting = new Map<number, Waiting>();
  let worker = start();
  let count = 0;

  function start(): Worker {
    const started = new Worker(new URL('./databaseWorker', window.location.href), { name });
    started.onmessage = ({ data: { id, result, error } }: MessageEvent<Answer>) => {
      const entry = waiting.get(id);
      waiting.delete(id);
      if (error === undefined) entry?.resolve(result as never);
      else entry?.reject(new Error(error));
    };
    // The connection was lost while the worker's script was loading, or another tab still has the files.
    started.onerror = () => {
      started.terminate();
      setTimeout(() => {
        worker = start();
        waiting.forEach(({ call }, id) => ask(id, call));
      }, TRY_AGAIN);
    };
    return started;
  }

  const ask = (id: number, call: Call) => worker.postMessage({ id, call } satisfies Question);

  const answerTo = <Result>(call: Call) =>
    new Promise<Result>((resolve, reject) => {
      const id = (count += 1);
      waiting.set(id, { call, resolve, reject });
      ask(id, call);
    });

  return { read: (statement) => answerTo({ read: statement }), write: (write) => answerTo({ write }) };
}
