/*
 * Signs a browser in by a code that a phone scans. The page keeps no state of its own: it derives
 * the code from the session key and the server's secret, and looks on each load for a token stored
 * under that key. Until a fitting one is there, the page reloads itself with the same key.
 */
import { createHmac, randomUUID } from 'node:crypto';
import encodeQR from 'qr';
import { readToken } from '../accounts/token';
import type { RequestHandler, ServerContext } from '../context';
import { Html, html, sendPage } from './html';

const host = process.env.EXPO_PUBLIC_PORTAL_LOGIN_HOST ?? 'portal.orvanta.example';
const REFRESH_SECONDS = 2;

const styles = `
  .code { width: min(100%, 280px); margin: 0 auto; }
  .code svg { display: block; width: 100%; height: auto; }
`;

/**
 * Takes the place of the operator's web portal: shows a code until somebody has scanned the
 * code with the app, then that person's name. "?session=…" names the sign-in for which the page waits.
 */
export const portal =
  ({ documents, secret }: ServerContext): RequestHandler =>
  (_request, response, { searchParams }) => {
    // A missing or malformed key is replaced by a new UUID, whose 36 characters fit the same
    // pattern, so the next reload keeps it.
    const key = searchParams.get('session')?.match(/^[\w-]{8,64}$/)?.[0] ?? randomUUID();
    const validator = createHmac('sha256', secret).update(key).digest('hex').slice(0, 16);
    const expected = `${key}_${validator}`;
    const { token } = documents.get(`sessions/${key}`) ?? {};
    const stored = typeof token === 'string' ? token : '';
    const end = stored.lastIndexOf(':');
    // The stored text is the expected code, a colon and an account token. Comparing the first part
    // ties the token to this session; an empty text matches nothing and leads to the code again.
    const account = stored.slice(0, end) === expected ? readToken(stored.slice(end + 1), secret)?.sub : undefined;
    if (account) {
      const name = documents.get(`e_form_users/${account}`)?.fullName || 'Guest';
      sendPage(
        response,
        'Web portal',
        html`<h1>Welcome</h1>
          <dl class="card">
            <dt>Signed in as</dt>
            <dd id="name">${name}</dd>
            <dt>Account</dt>
            <dd id="account">${account}</dd>
          </dl>`,
      );
      return true;
    }
    // The address carries the key, because a reload without it would start another session and
    // change the code.
    response.setHeader('Refresh', `${REFRESH_SECONDS}; url=/portal?session=${key}`);
    const code = encodeQR(`ng://${host}/token?${expected}`, 'svg', { ecc: 'medium', border: 2 });
    const content = html`<h1>Web portal</h1>
      <div class="card code" id="code">${new Html(code)}</div>
      <p>Open Orvanta on your phone, press the scan button on its first page, and hold the phone before this code.</p>`;
    sendPage(response, 'Web portal', content, { styles });
    return true;
  };
