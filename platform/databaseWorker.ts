import { connectInBrowser } from './databaseInBrowser';
import { DatabaseFiles } from './databaseFiles';
import { inOrder } from './databaseQueue';
import type { Answer, Question } from './databaseInWorker';

/** Browsers let only workers write to files synchronously, as SQLite does. The worker's name is the name of its database. */
const file = inOrder(() => connectInBrowser(self.name, (engine) => DatabaseFiles.open(engine)));

const answer = (message: Answer) => self.postMessage(message);

/** The tab that had the files before hasn't let go of all of them yet. */
const isHeldElsewhere = (error: unknown) => String(error).startsWith('NoModificationAllowedError');

/** An error that nobody catches makes the page start a new worker and ask it again. Only the end of this worker frees those files that it has opened already. */
function giveUp(error: unknown) {
  setTimeout(() => {
    throw error;
  });
}

self.onmessage = ({ data: { id, call } }: MessageEvent<Question>) => {
  const work: Promise<unknown> = 'read' in call ? file.read(call.read) : file.write(call.write);
  work.then(
    (result) => answer({ id, result }),
    (error: unknown) => (isHeldElsewhere(error) ? giveUp(error) : answer({ id, error: String(error) })),
  );
};
