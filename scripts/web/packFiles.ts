import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

const PACKABLE = /\.(css|html|js|json|svg|wasm)$/;

/** Compresses files as much as possible, and stores the results beside them as `<file>.br`. So the server needn't compress them for each request. */
export async function packFiles(webFolder: string): Promise<void> {
  const names = readdirSync(webFolder, { recursive: true, encoding: 'utf8' }).filter((name) => PACKABLE.test(name));
  const pack = async (path: string) => writeFile(`${path}.br`, await promisify(brotliCompress)(await readFile(path)));
  await Promise.all(names.map((name) => pack(join(webFolder, name))));
}
