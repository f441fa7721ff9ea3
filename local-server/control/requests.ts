interface AskedRequest {
  n: number;
  time: string;
  method: string;
  path: string;
}

const mostRequests = 10_000;

/** The latest requests. Only their paths are kept, because queries and bodies hold tokens and personal data. */
export class RequestLog {
  private readonly requests: AskedRequest[] = [];
  private count = 0;

  add(method: string, path: string): void {
    // A map asks for so many tiles that they would push out all other requests.
    if (path.startsWith('/ground/')) return;
    this.count += 1;
    this.requests.push({ n: this.count, time: new Date().toISOString(), method, path });
    if (this.requests.length > mostRequests) this.requests.shift();
  }

  since(n: number): AskedRequest[] {
    return this.requests.filter((request) => request.n > n);
  }
}
