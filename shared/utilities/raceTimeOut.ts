/** Rejects with "timeout" when the operation takes too long. The operation isn't stopped, but its late result is ignored. */
export function raceTimeOut<T>(operation: T | PromiseLike<T>, milliseconds = 10_000): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const timeOut = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('timeout')), milliseconds);
  });
  return Promise.race([operation, timeOut]).finally(() => clearTimeout(timer));
}
