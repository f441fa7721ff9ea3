import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ch } from '../../shared/i18n/texts/ch';
import { en } from '../../shared/i18n/texts/en';
import { es } from '../../shared/i18n/texts/es';
import { fr } from '../../shared/i18n/texts/fr';
import { japan } from '../../shared/i18n/texts/japan';
import { kh } from '../../shared/i18n/texts/kh';
import { korea } from '../../shared/i18n/texts/korea';
import { thai } from '../../shared/i18n/texts/thai';
import { viet } from '../../shared/i18n/texts/viet';
import { USED_SIGNS } from './cutSigns';

const LOGO = 'assets/pictures/logo/orvanta_white.svg';
const RESTART = 'scripts/web/restart.js';
const STYLE = `
#first-picture{display:flex;flex:1;flex-direction:column;align-items:center;justify-content:center;background:#fff;font:16px/1.5 system-ui,sans-serif;text-align:center}
#first-picture p{max-width:320px;margin:24px}
#first-picture button{min-height:48px;padding:0 32px;border:0;border-radius:24px;background:#1a73e8;color:#fff;font:inherit;font-weight:600}`;
const LANGUAGES = { en, kh, ch, japan, korea, thai, viet, fr, es };
/** The script with the code that several late parts share (`platform/lateScripts.web.ts`). */
const SHARED = /<script src="([^"]+\/__common-[^"]+)" defer><\/script>/;
const SCRIPT = /<script src="[^"]+" defer><\/script>/g;

/** Replaces the first `found` by `text`, and fails when the exported page doesn't contain it. */
function put(page: string, found: string, text: string): string {
  if (!page.includes(found)) throw new Error(`The exported page has no ${found}`);
  return page.replace(found, () => text);
}

/** Changes the exported page: it shows a picture before any script has loaded, and the browser fetches everything for the first screen at once. */
export function writeFirstPage(webFolder: string): void {
  const file = join(webFolder, 'index.html');
  let page = readFileSync(file, 'utf8');
  const head = readdirSync(join(webFolder, 'assets', USED_SIGNS))
    .filter((name) => name.endsWith('.woff2'))
    .map((name) => `<link rel="preload" as="font" type="font/woff2" crossorigin href="/assets/${USED_SIGNS}/${name}">`);
  page = page.replace(SHARED, (_script, address: string) => {
    head.push(`<meta name="shared-script" content="${address}">`);
    return '';
  });
  const texts = Object.entries(LANGUAGES).map(([code, { checkInternetCon, Refresh }]) => [code, [checkInternetCon, Refresh]]);
  head.push(`<style>${STYLE}</style><script>const TEXTS = ${JSON.stringify(Object.fromEntries(texts))};\n${readFileSync(RESTART, 'utf8')}</script>`);
  // In the head of the page, the browser finds the scripts earlier. They still run only after the whole page was read.
  page = page.replaceAll(SCRIPT, (script) => {
    head.push(script);
    return '';
  });

  const logo = put(readFileSync(LOGO, 'utf8').trim(), '<svg ', '<svg role="img" aria-label="Orvanta" style="width:150px;height:150px" ');
  page = put(page, '<title>', `${head.join('')}<title>`);
  page = put(page, '<body>', '<body style="margin:0">');
  page = put(page, '<div id="root"></div>', `<div id="root"><div id="first-picture">${logo}</div></div>`);
  writeFileSync(file, page);
}
