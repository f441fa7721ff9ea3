import type { IncomingMessage, ServerResponse } from 'node:http';
import { customToken } from '../accounts/sessions';
import { AccountStore } from '../accounts/store';
import { accountOf, readToken } from '../accounts/token';
import type { ServerContext, ServiceFactory } from '../context';
import { sendJson } from '../http/exchange';
import { readJson } from '../http/readJson';
import { findInvoice, isPaid, startReview } from '../operator/payments';

type CloudFunction = (request: IncomingMessage, response: ServerResponse, context: ServerContext) => Promise<void>;

/** Exchanges an access token of the REST service for a token with which the same account signs in to the SDK. */
const loginWithToken: CloudFunction = async (request, response, { secret, database }) => {
  const { token } = ((await readJson(request)).data ?? {}) as { token?: unknown };
  const account = typeof token === 'string' ? readToken(token, secret)?.sub : undefined;
  if (account && new AccountStore(database).hasSession(account)) return sendJson(response, 200, { result: customToken(account, secret) });
  sendJson(response, 401, { error: { status: 'UNAUTHENTICATED', message: 'The token is not valid.' } });
};

/** Checks the payment for a traveller who has paid but sees no change. The code 1 in the answer means that the invoice is paid. */
const onRequestCheckPaymentStatus: CloudFunction = async (request, response, context) => {
  const { invoice_id: key } = await readJson(request);
  const account = accountOf(request, context.secret);
  if (!account) return sendJson(response, 401, { code: 0, message: 'Sign in first.' });
  const invoice = typeof key === 'string' ? findInvoice(context, key, account) : undefined;
  if (!invoice) return sendJson(response, 404, { code: 0, message: 'No such invoice.' });
  if (!isPaid(invoice)) return sendJson(response, 200, { code: 2, message: 'The invoice is not paid.' });
  startReview(context, invoice.visaHeaderKey ?? '', invoice);
  sendJson(response, 200, { code: 1, message: 'The invoice is paid.' });
};

const functions = new Map(Object.entries({ loginWithToken, onRequestCheckPaymentStatus }));

/** Functions that are called by name: "/<project>/<region>/<name>". */
export const createFunctions: ServiceFactory = (context) => ({
  handle: async (request, response, { pathname }) => {
    const name = /^\/[\w-]+\/[\w-]+\/(\w+)$/.exec(pathname)?.[1] ?? '';
    const call = request.method === 'POST' ? functions.get(name) : undefined;
    if (!call) return false;
    await call(request, response, context);
    return true;
  },
});
