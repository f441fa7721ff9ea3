import { connectInBrowser } from './databaseInBrowser';
import { DatabaseFiles } from './databaseFiles';
import { inOrder } from './databaseQueue';
import type { Answer, Question } from './databaseInWorker';

/** Browsers let only workers write to files synchronously, as SQLite does. The worker's name is the name of its database. */
const file = inOrder(() => connectInBrowser(self.name, (engine) => DatabaseFiles.open(engine)));

const answer = (message: Answer) => self.postMessage(message);

self.onmessage = ({ data: { id, call } }: MessageEvent<Question>) => {
  const work: Promise<unknown> = 'read' in call ? file.read(call.read) : file.write(call.write);
  work.then(
    (result) => answer({ id, result }),
    (error: unknown) => answer({ id, error: String(error) }),
  );
};
