import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { USED_SIGNS } from './cutSigns';

const LOGO = 'assets/pictures/logo/orvanta_white.svg';
const SPLASH = 'display:flex;flex:1;align-items:center;justify-content:center;background:#fff';
const SCRIPT = /<script src="([^"]+)" defer><\/script>/g;

/** Replaces the first `found` by `text`, and says so when the exported page has none. */
function put(page: string, found: string, text: string): string {
  if (!page.includes(found)) throw new Error(`The exported page has no ${found}`);
  return page.replace(found, () => text);
}

/** Lets the exported page show its picture before any script is there, and ask at once for what the first screen needs. */
export function writeFirstPage(webFolder: string): void {
  const file = join(webFolder, 'index.html');
  const page = readFileSync(file, 'utf8');
  const scripts = [...page.matchAll(SCRIPT)].map(([, address]) => `<link rel="preload" as="script" href="${address}">`);
  const signs = readdirSync(join(webFolder, 'assets', USED_SIGNS))
    .filter((name) => name.endsWith('.woff2'))
    .map((name) => `<link rel="preload" as="font" type="font/woff2" crossorigin href="/assets/${USED_SIGNS}/${name}">`);
  const logo = put(readFileSync(LOGO, 'utf8').trim(), '<svg ', '<svg role="img" aria-label="Orvanta" style="width:150px;height:150px" ');
  const withSplash = put(put(page, '<body>', '<body style="margin:0">'), '<div id="root"></div>', `<div id="root"><div style="${SPLASH}">${logo}</div></div>`);
  writeFileSync(file, put(withSplash, '<title>', `${[...signs, ...scripts].join('')}<title>`));
}
