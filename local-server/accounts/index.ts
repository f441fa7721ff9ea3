/*
 * Puts the identity operations and token renewal behind HTTP. A POST to a known path gets a JSON
 * answer; for other requests the handler gives false, so that the next service can look. A refusal
 * becomes status 400 with its code as the message.
 */
import type { ServiceFactory } from '../context';
import { readText, sendJson } from '../http/exchange';
import { readJson } from '../http/readJson';
import { operations } from './identity';
import { IdentityError, renewSession } from './sessions';
import { AccountStore } from './store';

const operationPath = '/identitytoolkit.googleapis.com/v1/accounts:';
const renewalPath = '/securetoken.googleapis.com/v1/token';

/** Sign-in, accounts and the renewal of their tokens. */
export const createAccounts: ServiceFactory = (context) => {
  const accounts = new AccountStore(context.database);

  return {
    handle: async (request, response, { pathname }) => {
      if (request.method !== 'POST') return false;
      // "…/accounts:signUp" gives "signUp"; an unknown name gives undefined.
      const operation = pathname.startsWith(operationPath) ? operations.get(pathname.slice(operationPath.length)) : undefined;
      if (!operation && pathname !== renewalPath) return false;
      try {
        // Operations arrive as JSON, but renewals as a form.
        const answer = operation
          ? await operation(await readJson(request), accounts, context)
          : renewSession(accounts, new URLSearchParams(await readText(request)).get('refresh_token') ?? '', context);
        sendJson(response, 200, answer);
      } catch (error) {
        // Other errors are failures of the server, not refusals, so they go on to the caller.
        if (!(error instanceof IdentityError)) throw error;
        sendJson(response, 400, { error: { code: 400, message: error.message } });
      }
      return true;
    },
  };
};
