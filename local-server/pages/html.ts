import type { ServerResponse } from 'node:http';

/** A text that is HTML already. All other texts are escaped before they enter a page. */
export class Html {
  constructor(readonly text: string) {}
}

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

function write(value: unknown): string {
  if (value instanceof Html) return value.text;
  if (Array.isArray(value)) return value.map(write).join('');
  if (typeof value === 'string' || typeof value === 'number') return String(value).replace(/[&<>"']/g, (sign) => signs[sign]!);
  return '';
}

/** A template for HTML. Texts and numbers are escaped, the pieces of a list are joined, and other values, such as undefined, are left out. */
export const html = (pieces: TemplateStringsArray, ...values: unknown[]): Html => new Html(pieces.map((piece, at) => piece + write(values[at])).join(''));

const style = `
  :root { color: #202124; background: #f4f7f9; font: 16px/1.5 system-ui, -apple-system, 'Segoe UI', Roboto, 'Noto Sans Khmer', sans-serif; }
  * { box-sizing: border-box; }
  body { margin: 0 auto; max-width: 480px; min-height: 100vh; min-height: 100dvh; padding: 24px 16px; display: flex; flex-direction: column; gap: 16px; }
  h1 { font-size: 22px; line-height: 1.3; margin: 0; }
  h2 { font-size: 17px; margin: 0 0 4px; }
  p { margin: 0; }
  a { color: #1a73e8; }
  .quiet { color: #5f6368; font-size: 14px; }
  .card { background: #fff; border-radius: 16px; padding: 20px; }
  dl { margin: 0; display: grid; grid-template-columns: auto 1fr; gap: 12px 16px; }
  dt { color: #5f6368; }
  dd { margin: 0; text-align: right; font-weight: 600; overflow-wrap: anywhere; }
`;

/** Sends a page for a phone's web view. The page runs only the given script, and keeps its address, which may hold a token, from other sites. */
export function sendPage(response: ServerResponse, title: string, content: Html, { status = 200, styles = '', script = '' } = {}): void {
  const nonce = crypto.randomUUID();
  const page = html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
        <title>${title}</title>
        <link rel="icon" href="data:," />
        <style>${new Html(style + styles)}</style>
      </head>
      <body>
        ${content} ${new Html(script && `<script nonce="${nonce}">${script}</script>`)}
      </body>
    </html>`;
  response.setHeader(
    'Content-Security-Policy',
    `default-src 'none'; img-src 'self' data:; media-src 'self'; style-src 'unsafe-inline'; script-src 'nonce-${nonce}'; form-action 'self'; base-uri 'none'`,
  );
  response.setHeader('Referrer-Policy', 'no-referrer');
  response.writeHead(status, { 'Content-Type': 'text/html; charset=utf-8' }).end(page.text);
}
