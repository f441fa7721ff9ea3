import { randomBytes } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { DocumentError } from '../documents/errors';
import { readText, sendText } from '../http/exchange';
import { wireError } from './wire';

/** The server's side of a stream, which handles the client's messages. */
export interface Conversation {
  receive(message: unknown): void;
  close(): void;
}

/** Starts a conversation; `authorization` is the header that the client sent along. */
export type OpenConversation = (request: IncomingMessage, authorization: string | undefined, send: (message: unknown) => void) => Conversation;

const keepAliveMs = 30_000;
const abandonedMs = 60_000;
/** In characters. The client keeps the whole text of an answer in memory, so the server ends a long answer. The client then asks for the next one at once. */
const longestAnswer = 4_000_000;
/** In characters. A client can do nothing else while it reads a frame, so frames stay small. */
const usualFrame = 250_000;

/** A frame is the length of its text, a newline and the text. */
const frame = (text: string): string => `${text.length}\n${text}`;

interface NumberedMessage {
  id: number;
  text: string;
}

/** A client's session. The client's messages come in short requests; the server's messages leave in one long answer, the back channel. */
class Session {
  readonly id = randomBytes(16).toString('base64url');
  lastSeen = Date.now();
  private readonly conversation: Conversation;
  /** All messages that the client hasn't acknowledged, whether they were sent or not. */
  private outgoing: NumberedMessage[] = [];
  private lastId = 0;
  private sentId = 0;
  private received = 0;
  private flushing = false;
  private backChannel?: { response: ServerResponse; streaming: boolean; size: number };

  constructor(request: IncomingMessage, authorization: string | undefined, open: OpenConversation) {
    this.conversation = open(request, authorization, (message) => this.send(message));
  }

  private send(message: unknown): void {
    this.lastId += 1;
    this.outgoing.push({ id: this.lastId, text: JSON.stringify([this.lastId, [message]]) });
    if (this.flushing) return;
    // Messages that are sent in the same turn of the event loop share a frame.
    this.flushing = true;
    setImmediate(() => {
      this.flushing = false;
      this.flush();
    });
  }

  private flush(): void {
    const waiting = this.outgoing.filter(({ id }) => id > this.sentId);
    while (this.backChannel && waiting.length) {
      const texts: string[] = [];
      for (let size = 0; waiting.length && size < usualFrame; size += texts.at(-1)!.length) {
        const { id, text } = waiting.shift()!;
        texts.push(text);
        this.sentId = id;
      }
      const content = frame(`[${texts.join()}]`);
      this.backChannel.response.write(content);
      this.backChannel.size += content.length;
      this.lastSeen = Date.now();
      if (!this.backChannel.streaming || this.backChannel.size > longestAnswer) this.endBackChannel();
    }
  }

  private endBackChannel(): void {
    this.backChannel?.response.end();
    this.backChannel = undefined;
  }

  acknowledge(id: number): void {
    this.outgoing = this.outgoing.filter((message) => message.id > id);
  }

  openBackChannel(response: ServerResponse, acknowledged: number, streaming: boolean): void {
    this.endBackChannel();
    this.acknowledge(acknowledged);
    this.sentId = acknowledged;
    response.writeHead(200, { 'Content-Type': 'text/plain; charset=utf-8', 'X-Accel-Buffering': 'no' });
    this.backChannel = { response, streaming, size: 0 };
    response.on('close', () => {
      if (this.backChannel?.response === response) this.backChannel = undefined;
      this.lastSeen = Date.now();
    });
    // Without a first byte the client concludes that a proxy holds the answer back.
    if (streaming && !this.outgoing.length) this.send('noop');
    this.flush();
  }

  receive(form: URLSearchParams): void {
    this.lastSeen = Date.now();
    const first = Number(form.get('ofs') ?? 0);
    const count = Number(form.get('count') ?? 0);
    for (let at = 0; at < count; at += 1) {
      // A repeated request brings messages that were handled before.
      if (first + at < this.received) continue;
      this.received = first + at + 1;
      const text = form.get(`req${at}___data__`);
      if (text) this.conversation.receive(JSON.parse(text));
    }
  }

  /** Whether the back channel is open, the last message's number, and how many characters the client hasn't acknowledged. */
  state(): number[] {
    return [this.backChannel ? 1 : 0, this.lastId, this.outgoing.reduce((size, { text }) => size + text.length, 0)];
  }

  /** Shows the client that the connection still works. False when the client has been away for so long that the session can end. */
  keepAlive(now: number): boolean {
    if (this.backChannel) {
      if (now - this.lastSeen >= keepAliveMs) this.send('noop');
      return true;
    }
    return now - this.lastSeen < abandonedMs;
  }

  /** A client that gets a `reason` reconnects within a second. Without a reason the client may wait for fifteen seconds. */
  close(reason?: object): void {
    if (reason) {
      this.send(reason);
      this.flush();
    }
    this.endBackChannel();
    this.conversation.close();
  }
}

/** The client sends its own headers as lines of a text inside the first request. */
function authorizationIn(text: string | null): string | undefined {
  return /^Authorization:\s*(.+)$/im.exec(text ?? '')?.[1]?.trim();
}

/** Serves streams of one kind over the browser's channel protocol, version 8. */
export function createChannel(open: OpenConversation) {
  const sessions = new Map<string, Session>();

  function drop(session: Session, reason?: object): void {
    sessions.delete(session.id);
    session.close(reason);
  }

  const watch = setInterval(() => {
    const now = Date.now();
    for (const session of sessions.values()) if (!session.keepAlive(now)) drop(session);
  }, keepAliveMs / 6);
  watch.unref();

  async function handle(request: IncomingMessage, response: ServerResponse, { searchParams }: URL): Promise<void> {
    const sid = searchParams.get('SID');
    const form = request.method === 'POST' ? new URLSearchParams(await readText(request)) : new URLSearchParams();
    if (!sid) {
      const authorization = authorizationIn(form.get('headers')) ?? authorizationIn(searchParams.get('$httpHeaders')) ?? request.headers.authorization;
      const session = new Session(request, authorization, open);
      sessions.set(session.id, session);
      sendText(response, 200, frame(JSON.stringify([[0, ['c', session.id, '', 8, 12, keepAliveMs]]])));
      session.receive(form);
      return;
    }
    const session = sessions.get(sid);
    if (!session) return sendText(response, 400, 'Error: Unknown SID');
    if (searchParams.get('TYPE') === 'terminate') {
      drop(session);
      return sendText(response, 200, '');
    }
    const acknowledged = Number(searchParams.get('AID') ?? 0);
    if (searchParams.get('RID') === 'rpc') return session.openBackChannel(response, acknowledged, searchParams.get('CI') === '0');
    session.acknowledge(acknowledged);
    session.receive(form);
    sendText(response, 200, frame(JSON.stringify(session.state())));
  }

  return {
    handle,
    close(): void {
      clearInterval(watch);
      for (const session of sessions.values()) drop(session, wireError(new DocumentError('UNAVAILABLE', 'The server ends.')).body);
    },
  };
}
