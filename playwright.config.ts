import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { chromium } from './scripts/chromium';

export default defineConfig({
  testDir: 'e2e',
  // A busy machine takes its time. Whatever passes waits for none of it.
  timeout: 300_000,
  expect: { timeout: 30_000 },
  // Browsers stall now and then. What passes only at the second try is told as "flaky".
  retries: 1,
  fullyParallel: true,
  workers: Number(process.env.JOURNEY_WORKERS) || availableParallelism(),
  use: {
    actionTimeout: 60_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Otherwise every journey would have its browser keep the whole app.
    serviceWorkers: 'block',
    launchOptions: {
      executablePath: chromium(),
      args: ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream', '--disable-background-networking'],
    },
    trace: 'on-first-retry',
  },
});
