/*
 * Keeps a client's query and document targets up to date over one conversation. The store's
 * watcher gathers changed paths in a set that the listeners share, and a later turn of the event
 * loop turns them into document messages, closed by one snapshot message. A new target first
 * flushes that set, then gets its result. What a listener has already shown decides whether a
 * document is sent, removed or passed over.
 */
import type { ServerContext } from '../context';
import { type Caller, readCaller } from '../documents/caller';
import type { StoredDocument } from '../documents/types';
import { sourceOf, type Source, type WireTarget } from './targets';
import type { Conversation, OpenConversation } from './webChannel';
import { type DatabaseName, documentName, wireDocument, wireError } from './wire';

interface ListenRequest {
  database: DatabaseName;
  addTarget?: WireTarget;
  removeTarget?: number;
}

interface Listener {
  source: Source;
  /** Paths of the documents that the client holds as its result. */
  shown: Set<string>;
}

/**
 * The token is just the commit time in base64, so the server needs no memory of the tokens it gave
 * out.
 */
const tokenOf = (time: string): string => Buffer.from(time).toString('base64');
const timeIn = ({ resumeToken, readTime }: WireTarget): string | undefined => (resumeToken ? Buffer.from(resumeToken, 'base64').toString() : readTime);

/** One client's listeners. Changed documents are sent one by one; the client shows them when the snapshot message follows. */
class ListenConversation implements Conversation {
  private database: DatabaseName = '';
  private readonly listeners = new Map<number, Listener>();
  private readonly changed = new Set<string>();
  private readonly stopWatching: () => void;
  private scheduled = false;
  /**
   * A held target can be released after the conversation has ended, so `add` checks this flag
   * first.
   */
  private isClosed = false;

  constructor(
    private readonly context: ServerContext,
    private readonly caller: Caller,
    private readonly send: (message: unknown) => void,
  ) {
    // Only paths are collected here. Documents are read when `tellChanges` runs, so two quick
    // commits to one path lead to a single look at its latest state.
    this.stopWatching = context.documents.watch((changes) => {
      for (const { path } of changes) this.changed.add(path);
      if (this.scheduled) return;
      // Commits that follow each other closely are reported together.
      this.scheduled = true;
      setImmediate(() => {
        this.scheduled = false;
        this.tellChanges();
      });
    });
  }

  receive(message: unknown): void {
    const { database, addTarget, removeTarget } = message as ListenRequest;
    this.database = database;
    if (addTarget) {
      const held = this.context.faults.holdQuery(JSON.stringify(addTarget));
      if (held) void held.then(() => this.add(addTarget));
      else this.add(addTarget);
    }
    // `delete` returns false for an unknown number, so a target that was already refused isn't
    // reported as removed again.
    if (removeTarget !== undefined && this.listeners.delete(removeTarget)) this.sendTarget('REMOVE', removeTarget);
  }

  close(): void {
    this.isClosed = true;
    this.stopWatching();
    this.listeners.clear();
  }

  private sendTarget(targetChangeType: string, id: number, more: object = {}): void {
    this.send({ targetChange: { targetChangeType, targetIds: [id], ...more } });
  }

  private sendDocument(document: StoredDocument, id: number): void {
    this.send({ documentChange: { document: wireDocument(this.database, document), targetIds: [id] } });
  }

  private sendGone(path: string, id: number): void {
    const gone = { document: documentName(this.database, path), removedTargetIds: [id], readTime: this.context.documents.lastCommit() };
    // A document that still exists has only left this result; one that the store no longer has is
    // reported as deleted.
    this.send(this.context.documents.read(path) ? { documentRemove: gone } : { documentDelete: gone });
  }

  private snapshotTime() {
    const readTime = this.context.documents.lastCommit();
    return { readTime, resumeToken: tokenOf(readTime) };
  }

  private refuse(id: number, error: unknown): void {
    this.listeners.delete(id);
    const { code, body } = wireError(error);
    this.sendTarget('REMOVE', id, { cause: { code, message: body.error.message } });
  }

  private add(target: WireTarget): void {
    if (this.isClosed) return;
    // Older listeners must hear of waiting changes first, because the last message below names no
    // target and so moves their snapshot time forward too.
    this.tellChanges();
    const id = target.targetId;
    this.sendTarget('ADD', id);
    try {
      const source = sourceOf(this.context, this.caller, target);
      const result = source.result();
      this.listeners.set(id, { source, shown: new Set(result.map(({ path }) => path)) });
      this.sendResult(id, source, result, timeIn(target));
      this.sendTarget('CURRENT', id, this.snapshotTime());
      this.send({ targetChange: this.snapshotTime() });
    } catch (error) {
      this.refuse(id, error);
    }
  }

  /** A client that reconnects gets no documents if nothing has changed since, and otherwise the whole result again. */
  private sendResult(id: number, source: Source, result: StoredDocument[], since: string | undefined): void {
    if (since !== undefined) {
      const deleted = this.context.documents.deletedSince(since)?.filter((path) => source.covers(path));
      // Candidates include documents outside the result, so an edit that made a document stop
      // matching also counts as a change. Without a list of deletions, `deleted` is undefined and
      // the whole result is sent.
      if (deleted?.length === 0 && ![...source.candidates()].some(({ updateTime }) => updateTime > since)) return;
      this.sendTarget('RESET', id);
      for (const path of deleted ?? []) this.sendGone(path, id);
    }
    for (const document of result) this.sendDocument(document, id);
  }

  private tellChanges(): void {
    const paths = [...this.changed];
    this.changed.clear();
    let told = false;
    for (const [id, listener] of this.listeners) {
      const covered = paths.filter((path) => listener.source.covers(path));
      if (!covered.length) continue;
      try {
        // The call stands left of `||`, so it still runs for later listeners once `told` is true.
        told = this.tellListener(id, listener, covered) || told;
      } catch (error) {
        this.refuse(id, error);
      }
    }
    if (told) this.send({ targetChange: this.snapshotTime() });
  }

  /**
   * Without `pick` the whole result is computed again and compared with `shown`. Say a query with
   * limit 2 has shown a and b, and a changed c now ranks before b: the result is a and c, so c is
   * sent, b is removed, and a, shown and untouched, is skipped.
   */
  private tellListener(id: number, { source: { pick, result }, shown }: Listener, covered: string[]): boolean {
    const answers = pick ? covered.map(pick).filter((document) => document !== undefined) : result();
    const present = new Map(answers.map((document) => [document.path, document]));
    const touched = new Set(covered);
    const updated = [...present.values()].filter(({ path }) => !shown.has(path) || touched.has(path));
    const gone = (pick ? covered : [...shown]).filter((path) => shown.has(path) && !present.has(path));
    for (const document of updated) {
      shown.add(document.path);
      this.sendDocument(document, id);
    }
    for (const path of gone) {
      shown.delete(path);
      this.sendGone(path, id);
    }
    return updated.length + gone.length > 0;
  }
}

export const openListen =
  (context: ServerContext): OpenConversation =>
  (request, authorization, send) => {
    try {
      return new ListenConversation(context, readCaller(request, authorization, context.secret), send);
    } catch (error) {
      send(wireError(error).body);
      // The caller has been told of the failure, and the session can go on calling both methods
      // without effect.
      return { receive: () => undefined, close: () => undefined };
    }
  };
