import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const SOURCE = 'scripts/offline/serviceWorker.js';

/** There are hundreds of these files, and each person needs only a few. So the browser keeps only those that it has shown. */
const KEPT_WHEN_SHOWN = /flag-icons|noto-sans/;
/** The files without which no screen opens. */
const SCRIPT = /\.(js|wasm)$/;

const filesIn = (webFolder: string, folder: string) =>
  readdirSync(join(webFolder, folder), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => join(parentPath, name).slice(webFolder.length).replaceAll('\\', '/'));

const digest = (path: string) => `sha256-${createHash('sha256').update(readFileSync(path)).digest('base64')}`;

/**
 * Adds the service worker, with which a browser can start the exported app without a connection. The page gets
 * the digests of its scripts, so that browsers refuse damaged ones. Its last line names all other scripts.
 */
export function writeServiceWorker(webFolder: string) {
  const names = ['_expo', 'assets']
    .flatMap((folder) => filesIn(webFolder, folder))
    .filter((file) => !KEPT_WHEN_SHOWN.test(file))
    .sort();
  const files = Object.fromEntries(names.map((name) => [name, digest(join(webFolder, name))]));
  const scripts = Object.fromEntries(Object.entries(files).filter(([name]) => SCRIPT.test(name)));

  const pageFile = join(webFolder, 'index.html');
  const exported = readFileSync(pageFile, 'utf8').trimEnd();
  const page = `${exported.replaceAll(/<script src="([^"]+)"/g, (tag, name: string) => `${tag} integrity="${files[name]}"`)}\n<!--scripts ${JSON.stringify(scripts)}-->\n`;
  writeFileSync(pageFile, page);

  const build = createHash('sha256')
    .update(page + names.join())
    .digest('hex');
  const lines = Object.entries({ BUILD: build, PAGE: page, FILES: files }).map(([name, value]) => `const ${name} = ${JSON.stringify(value)};\n`);
  lines.push(`const KEPT_WHEN_SHOWN = ${KEPT_WHEN_SHOWN};\n`);
  writeFileSync(join(webFolder, 'service-worker.js'), lines.join('') + readFileSync(SOURCE, 'utf8'));
}
