/** The time during which work may run, for instance a session. When it ends, all work that belongs to it ends too. */
export class Lifetime {
  private readonly endings = new Set<() => void>();
  private hasEnded = false;

  /** With `whole`, this lifetime is a part of another and ends together with it, if not earlier. */
  constructor(whole?: Lifetime) {
    const leaveWhole = whole?.onEnd(this.end);
    if (leaveWhole) this.onEnd(leaveWhole);
  }

  end = (): void => {
    if (this.hasEnded) return;
    this.hasEnded = true;
    for (const listener of this.endings) listener();
    this.endings.clear();
  };

  get isOver(): boolean {
    return this.hasEnded;
  }

  /** Calls back at the end, or at once if the end has passed. The returned function cancels this. */
  onEnd(listener: () => void): () => void {
    if (this.isOver) listener();
    else this.endings.add(listener);
    return () => this.endings.delete(listener);
  }

  /** Throws an error after the end. Call it just before a step that can't be undone. */
  check(): void {
    if (this.isOver) throw new Error('ended');
  }

  /** Gives the result of the operation, or rejects as soon as the end comes, whatever the operation does later. */
  during<T>(operation: PromiseLike<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const forget = this.onEnd(() => reject(new Error('ended')));
      operation.then(resolve, reject).then(forget, forget);
    });
  }
}
