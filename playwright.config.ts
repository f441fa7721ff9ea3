import { defineConfig } from '@playwright/test';
import { chromium } from './scripts/chromium';

export default defineConfig({
  testDir: 'e2e',
  timeout: 60_000,
  expect: { timeout: 10_000 },
  // Browsers stall now and then. What passes only at the second try is told as "flaky".
  retries: 1,
  fullyParallel: true,
  workers: process.env.JOURNEY_WORKERS ? Number(process.env.JOURNEY_WORKERS) : 4,
  use: {
    actionTimeout: 40_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // Otherwise every journey would have its browser keep the whole application.
    serviceWorkers: 'block',
    launchOptions: {
      executablePath: chromium(),
      args: ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream', '--disable-background-networking'],
    },
    trace: 'on-first-retry',
  },
});
