/** Does the work now; asked again meanwhile, it does it once more afterwards. Resolves when nothing is left. */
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
