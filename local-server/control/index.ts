/*
 * Answers calls under "/local/" that come from this machine and lets them steer the running
 * server. A call's method and path pick a function from a table, which checks its part of the
 * parsed JSON body and then acts on the server's context, a store or the given `reset`. What it
 * returns settles the answer: a text refuses the call with 400, an object is sent with 200, and
 * nothing becomes an empty object.
 */
import { AccountStore } from '../accounts/store';
import type { ServerContext, Service } from '../context';
import { FileStore } from '../files/store';
import { readText, sendJson, sendText } from '../http/exchange';
import { isFromThisMachine } from '../http/loopback';
import { decideApplication } from '../operator/decisions';
import { type OfficersWords, writeAsOfficer } from '../operator/messages';
import { sendPush } from '../push/messages';
import type { SeedName } from '../seed/load';
import type { Fault } from './faults';
import type { RequestLog } from './requests';

export interface Controls {
  requests: RequestLog;
  reset: (seed: SeedName) => void;
}

type Body = Record<string, unknown>;
type Answer = object | string | void;
/** Carries out one call. Gives the answer's body, or a text that says why the call is refused. */
type Control = (context: ServerContext, controls: Controls & { files: FileStore }, body: Body, url: URL) => Answer | Promise<Answer>;

/**
 * The keys are compared without conversion, so the number 20 grants, while the text "20" finds no
 * outcome and the call is refused.
 */
const outcomes = new Map<unknown, 'granted' | 'refused'>([
  [20, 'granted'],
  [10, 'refused'],
]);

const isText = (value: unknown): value is string => typeof value === 'string';

/** The calls with which tests and demonstrations steer the server. */
const controls = new Map<string, Control>([
  [
    'POST /local/clock',
    ({ clock }, _controls, { now }) => {
      // Without a text in "now", `clock.set` gets undefined instead of a time.
      const time = isText(now) ? new Date(now) : undefined;
      if (time && Number.isNaN(time.getTime())) return '"now" is no time.';
      clock.set(time);
    },
  ],
  [
    'POST /local/faults',
    ({ faults }, _controls, body) => {
      // An empty list passes this check and removes all faults, just as the DELETE call does.
      if (!Array.isArray(body) || !(body as Partial<Fault>[]).every(({ match }) => isText(match))) return 'The body is a list of faults, each with a "match".';
      faults.set(body as Fault[]);
    },
  ],
  ['DELETE /local/faults', ({ faults }) => faults.set([])],
  ['GET /local/requests', (_context, { requests }, _body, { searchParams }) => requests.since(Number(searchParams.get('since') ?? 0))],
  [
    'POST /local/trace',
    ({ whereabouts }, _controls, { loc, ip }) => {
      // A missing "loc" keeps the old value, but a missing "ip" clears it: after { loc: "FR" } the
      // place is "FR" and no address is set.
      if (isText(loc)) whereabouts.loc = loc;
      whereabouts.ip = isText(ip) ? ip : undefined;
    },
  ],
  [
    'POST /local/push',
    (context, _controls, { to, data }) => {
      if (!isText(to)) return '"to" names the topic.';
      sendPush(context, { to, data: (data ?? {}) as Record<string, string> });
    },
  ],
  ['DELETE /local/sessions', ({ database }, _controls, _body, { searchParams }) => new AccountStore(database).endSessions(searchParams.get('account') ?? '')],
  [
    'POST /local/operator',
    (context, _controls, { application, status }) => {
      const outcome = outcomes.get(status);
      if (!isText(application) || !outcome) return '"application" is a key, "status" 20 (granted) or 10 (refused).';
      if (!decideApplication(context, application, outcome)) return 'No such application is under review.';
    },
  ],
  [
    'POST /local/chat',
    async (context, { files }, { application, ...words }) => {
      if (!isText(application)) return '"application" is the key of a traveller\'s application.';
      if (!(await writeAsOfficer(context, files, application, words as OfficersWords))) return 'The application has no chat room.';
    },
  ],
  [
    'POST /local/reset',
    (_context, { reset }, { seed = 'demo' }) => {
      // The default "demo" only stands in for a missing seed; null is refused.
      if (seed !== 'demo' && seed !== 'empty') return '"seed" is "demo" or "empty".';
      reset(seed);
    },
  ],
]);

export function createControl(context: ServerContext, state: Controls): Service {
  const tools = { ...state, files: new FileStore(context) };
  return {
    handle: async (request, response, url) => {
      if (!url.pathname.startsWith('/local/')) return false;
      const control = controls.get(`${request.method} ${url.pathname}`);
      // This comes before the look at `control`, so callers from elsewhere get 403 whether or not
      // the call exists, and their body isn't read.
      if (!isFromThisMachine(request)) sendText(response, 403, 'Only for this machine.');
      else if (!control) sendText(response, 404, 'Unknown call.');
      else {
        // Calls without a body get an empty object, because the controls take their values
        // straight out of it.
        const body = JSON.parse((await readText(request)) || '{}') as Body;
        const answer = (await control(context, tools, body, url)) ?? {};
        // A control can't succeed with a text, since each text is sent as an error.
        if (isText(answer)) sendJson(response, 400, { error: answer });
        else sendJson(response, 200, answer);
      }
      return true;
    },
  };
}
