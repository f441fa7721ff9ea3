import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

const PACKABLE = /\.(css|html|js|json|svg|wasm)$/;

/** Packs what can get smaller beside itself, as `<file>.br`: once, and as well as can be. */
export async function packFiles(webFolder: string): Promise<void> {
  const names = readdirSync(webFolder, { recursive: true, encoding: 'utf8' }).filter((name) => PACKABLE.test(name));
  const pack = async (path: string) => writeFile(`${path}.br`, await promisify(brotliCompress)(await readFile(path)));
  await Promise.all(names.map((name) => pack(join(webFolder, name))));
}
