import type { IncomingMessage, ServerResponse } from 'node:http';

const exposed = 'X-HTTP-Session-Id, X-Goog-Upload-Status, X-Goog-Upload-URL, X-Goog-Upload-Size-Received, Date, Content-Range';

/** Lets pages of any origin read the answers. The answer names the page's origin, because browsers refuse "*" for requests with credentials. */
export function allowOrigin({ headers }: IncomingMessage, response: ServerResponse): void {
  response.setHeader('Cross-Origin-Resource-Policy', 'cross-origin');
  if (!headers.origin) return;
  response.setHeader('Vary', 'Origin');
  response.setHeader('Access-Control-Allow-Origin', headers.origin);
  response.setHeader('Access-Control-Allow-Credentials', 'true');
  response.setHeader('Access-Control-Expose-Headers', exposed);
}

export function answerPreflight({ headers }: IncomingMessage, response: ServerResponse): void {
  response
    .writeHead(204, {
      'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
      'Access-Control-Allow-Headers': headers['access-control-request-headers'] ?? '',
      'Access-Control-Max-Age': '7200',
    })
    .end();
}
