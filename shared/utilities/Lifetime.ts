/** How long something may go on. What belongs to it ends with it, also what is still on its way. */
export class Lifetime {
  private readonly endings = new Set<() => void>();
  private hasEnded = false;

  /** It ends with the one that it is a part of, at the latest. */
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

  /** Calls back at the end, or at once when it is over already. Gives the function that cancels this. */
  onEnd(listener: () => void): () => void {
    if (this.isOver) listener();
    else this.endings.add(listener);
    return () => this.endings.delete(listener);
  }

  /** Throws after the end. For the last moment before something can't be called back. */
  check(): void {
    if (this.isOver) throw new Error('ended');
  }

  /** The operation's outcome, or a failure as soon as the end comes: whoever waits hears nothing later. */
  during<T>(operation: PromiseLike<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const forget = this.onEnd(() => reject(new Error('ended')));
      operation.then(resolve, reject).then(forget, forget);
    });
  }
}
