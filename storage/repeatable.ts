/** Makes a function that does the work. Calls during the work make it run once more afterwards. All calls resolve when no run is left. */
export function repeatable(work: () => Promise<void>): () => Promise<void> {
  let running: Promise<void> | undefined;
  let isAsked = false;

  async function run() {
    try {
      while (isAsked) {
        isAsked = false;
        await work();
      }
    } finally {
      running = undefined;
    }
  }

  return () => {
    isAsked = true;
    running ??= run();
    return running;
  };
}
