import { appendToFile, deleteFile, readFileSize } from '@/platform/files';
import { onFailureLogged } from '@/platform/logFailure';

const FILE = 'logs/background.txt';
const LARGEST = 200_000;

let writing: Promise<unknown> = Promise.resolve();

async function append(line: string) {
  if (((await readFileSize(FILE)) ?? 0) > LARGEST) await deleteFile(FILE);
  await appendToFile(FILE, new TextEncoder().encode(`${new Date().toISOString()} ${line}\n`));
}

const write = (line: string) => void (writing = writing.then(() => append(line)).catch(() => {}));

onFailureLogged(write);

/** Writes lines to the console and, for work that runs without a screen, to a file on the device. Never log personal data. */
export class Log {
  constructor(private readonly tag = '') {}

  debug(message: string, toFile = false): void {
    this.put(`${this.tag}: ${message}`, toFile);
  }

  /** Gives the current time. Pass it as `since` to a later call, which then logs how long the work has taken. */
  debugTime(message: string, since?: number, toFile = false): number {
    const time = Date.now();
    if (since === undefined) this.debug(message, toFile);
    else this.put(`${this.tag} [${time - since}ms]: ${message}`, toFile);
    return time;
  }

  private put(line: string, toFile: boolean): void {
    console.debug(line);
    if (toFile) write(line);
  }
}
