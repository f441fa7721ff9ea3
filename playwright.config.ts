import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './scripts/prepareJourneys',
  // Long enough for a busy machine. Tests that pass don't wait for these limits.
  timeout: 300_000,
  expect: { timeout: 30_000 },
  // Browsers hang now and then. A test that passes only at the second try is reported as "flaky".
  retries: 1,
  fullyParallel: true,
  workers: Number(process.env.JOURNEY_WORKERS) || availableParallelism(),
  use: {
    actionTimeout: 60_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Otherwise the browser would fetch and keep the whole app for each test.
    serviceWorkers: 'block',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--use-fake-ui-for-media-stream',
        '--use-fake-device-for-media-stream',
        '--disable-background-networking',
        // A journey is too short for optimised scripts to save the time that optimising takes. More memory for new objects means fewer clean-ups.
        '--js-flags=--no-maglev,--no-turbofan,--liftoff-only,--wasm-lazy-compilation,--min-semi-space-size=32',
        // No other sites. A route that refuses them would look at every request, and the browser would keep no scripts for the next start.
        '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost',
      ],
    },
    trace: 'on-first-retry',
  },
});
