import { vi } from 'vitest';
import './vitest.strictDate';
import { FetchingRequest } from './local-server/testing/xmlHttpRequest';
import { firstScreenDrawn } from './services/firstScreen';

// The SDK of the document database uses the browser's XMLHttpRequest, which Node doesn't have.
globalThis.XMLHttpRequest ??= FetchingRequest as unknown as typeof XMLHttpRequest;

// Tests draw no screen, but some work waits for the first one.
firstScreenDrawn();

// Long enough for a busy machine. Tests that pass don't wait for this limit.
const { waitFor } = vi;
vi.waitFor = (check, options) => waitFor(check, { timeout: 60_000, ...(typeof options === 'number' ? { timeout: options } : options) });
