import { createDecipheriv, createHash } from 'node:crypto';
import { readToken } from '../accounts/token';
import type { RequestHandler, ServerContext } from '../context';
import { html, sendPage } from './html';

/** Used where the configuration names no passphrase. */
const standardPassphrase = process.env.HOTLINE_KEY ?? '@vesper_mint';

/** Decrypts a Base64 text from the command `openssl enc`. With a wrong passphrase the result is undefined or, rarely, an unreadable text. */
export function decrypt(text: string, passphrase: string): string | undefined {
  const content = Buffer.from(text, 'base64');
  if (content.subarray(0, 8).toString('latin1') !== 'Salted__') return undefined;
  const salt = content.subarray(8, 16);
  const hash = (...parts: (Buffer | string)[]) => parts.reduce((sum, part) => sum.update(part), createHash('md5')).digest();
  const first = hash(passphrase, salt);
  const second = hash(first, passphrase, salt);
  const vector = hash(second, passphrase, salt);
  try {
    const decipher = createDecipheriv('aes-256-cbc', Buffer.concat([first, second]), vector);
    return decipher.update(content.subarray(16), undefined, 'utf8') + decipher.final('utf8');
  } catch {
    return undefined;
  }
}

const subjects = new Map([
  ['overview', 'Help Center'],
  ['feedback', 'File a Police Report'],
  ['complaint', 'File a Complaint'],
  ['question', 'Have a question?'],
]);

/**
 * Takes the place of the police hotline's web app, and shows what the app has told
 * the hotline about the caller: "?params=…&token=…&redirect=…".
 */
export const hotline =
  ({ documents, secret }: ServerContext): RequestHandler =>
  (_request, response, { searchParams }) => {
    const passphrase = (documents.get('settings/eform')?.hotline_key as string | undefined) || standardPassphrase;
    const params = searchParams.get('params');
    const identity = params === null ? 'none sent' : (decrypt(params, passphrase) ?? 'not readable');
    const account = readToken(searchParams.get('token') ?? '', secret)?.sub ?? 'not signed in';
    const subject = subjects.get(searchParams.get('redirect') ?? '') ?? 'Hotline';
    const content = html`<h1>${subject}</h1>
      <p>The hotline’s own pages open here. This is what they learn about you.</p>
      <dl class="card">
        <dt>Caller</dt>
        <dd id="identity">${identity}</dd>
        <dt>Account</dt>
        <dd id="account">${account}</dd>
        <dt>Page</dt>
        <dd id="redirect">${searchParams.get('redirect')}</dd>
      </dl>
      <p class="quiet">In danger, call the police.</p>`;
    sendPage(response, subject, content);
    return true;
  };
