import './vitest.strictDate';
import { FetchingRequest } from './local-server/testing/xmlHttpRequest';
import { firstScreenDrawn } from './services/firstScreen';

// The document SDK speaks through the browser's request object, which Node doesn't have.
globalThis.XMLHttpRequest ??= FetchingRequest as unknown as typeof XMLHttpRequest;

// Tests draw no screen.
firstScreenDrawn();
