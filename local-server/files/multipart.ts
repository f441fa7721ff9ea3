/** The two parts of an upload in one request: a description as JSON, and the file. */
export function readMultipart(body: Buffer, contentType: string): { description: Record<string, unknown>; content: Buffer } | undefined {
  const boundary = /boundary="?([^";]+)/.exec(contentType)?.[1];
  if (!boundary) return undefined;
  const parts: Buffer[] = [];
  const border = Buffer.from(`--${boundary}`);
  for (let start = body.indexOf(border); start >= 0 && parts.length < 2;) {
    const end = body.indexOf(`\r\n--${boundary}`, start + border.length);
    const content = body.indexOf('\r\n\r\n', start + border.length);
    if (end < 0 || content < 0) return undefined;
    // An empty part ends where its headers end.
    parts.push(body.subarray(Math.min(content + 4, end), end));
    start = end + 2;
  }
  const [description, content] = parts;
  return description && content && { description: JSON.parse(description.toString()) as Record<string, unknown>, content };
}
