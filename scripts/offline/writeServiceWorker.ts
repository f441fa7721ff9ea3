import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const SOURCE = 'scripts/offline/serviceWorker.js';

/** Hundreds of files, few of which anybody needs: the browser keeps those that it has shown. */
const KEPT_WHEN_SHOWN = /flag-icons|noto-sans/;

const filesIn = (webFolder: string, folder: string) =>
  readdirSync(join(webFolder, folder), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => join(parentPath, name).slice(webFolder.length).replaceAll('\\', '/'));

/** Adds what lets a browser start the exported app without a connection. */
export function writeServiceWorker(webFolder: string) {
  const page = readFileSync(join(webFolder, 'index.html'), 'utf8');
  const files = ['_expo', 'assets']
    .flatMap((folder) => filesIn(webFolder, folder))
    .filter((file) => !KEPT_WHEN_SHOWN.test(file))
    .sort();
  const build = createHash('sha256')
    .update(page + files.join())
    .digest('hex');
  const constants = Object.entries({ BUILD: build, PAGE: page, FILES: files }).map(([name, value]) => `const ${name} = ${JSON.stringify(value)};\n`);
  writeFileSync(join(webFolder, 'service-worker.js'), constants.join('') + readFileSync(SOURCE, 'utf8'));
}
