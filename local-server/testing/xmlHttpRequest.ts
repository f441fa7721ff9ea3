/** The part of the browser's XMLHttpRequest that the document SDK needs for its streams. */
export class FetchingRequest {
  readyState = 0;
  status = 0;
  statusText = '';
  responseText = '';
  responseType = '';
  withCredentials = false;
  onreadystatechange: (() => void) | null = null;
  private method = '';
  private url = '';
  private readonly headers = new Headers();
  private received = new Headers();
  /**
   * Once aborted, it stays so: each object serves one request.
   */
  private readonly ending = new AbortController();

  open(method: string, url: string): void {
    this.method = method;
    this.url = url;
    this.enter(1);
  }

  setRequestHeader(name: string, value: string): void {
    this.headers.set(name, value);
  }

  getResponseHeader(name: string): string | null {
    return this.received.get(name);
  }

  getAllResponseHeaders(): string {
    return [...this.received].map(([name, value]) => `${name}: ${value}`).join('\r\n');
  }

  abort(): void {
    this.ending.abort();
  }

  send(body?: string): void {
    this.load(body).catch(() => {
      // After `abort` the listener hears nothing more; other failures end in state 4 with status
      // 0, even if a status such as 200 had already arrived.
      if (this.ending.signal.aborted) return;
      this.status = 0;
      this.enter(4);
    });
  }

  private enter(state: number): void {
    this.readyState = state;
    this.onreadystatechange?.();
  }

  private async load(body?: string): Promise<void> {
    const response = await fetch(this.url, { method: this.method, headers: this.headers, body, signal: this.ending.signal });
    // Status and headers must be in place before state 2 is announced, because the listener may
    // read them at once.
    this.status = response.status;
    this.received = response.headers;
    this.enter(2);
    // One decoder serves all parts, since a character may be split between two: if two of its
    // three bytes come first, they wait for the third.
    const text = new TextDecoder();
    for await (const part of response.body ?? []) {
      this.responseText += text.decode(part as Uint8Array, { stream: true });
      this.enter(3);
    }
    this.enter(4);
  }
}
