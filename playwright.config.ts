import { defineConfig } from '@playwright/test';
import { launchOptions } from './tools/browser';

export default defineConfig({
  testDir: 'journeys',
  testMatch: '*.spec.ts',
  // Emptied at each start: two runs in one checkout need a folder each.
  outputDir: process.env.JOURNEYS_OUTPUT || 'test-results',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'line',
  // Long enough for a busy machine; a journey that goes well never waits them out.
  timeout: 120_000,
  expect: { timeout: 15_000 },
  use: {
    actionTimeout: 15_000,
    navigationTimeout: 30_000,
    viewport: { width: 390, height: 780 },
    timezoneId: 'Asia/Dhaka',
    locale: 'en-US',
    screenshot: 'only-on-failure',
    launchOptions: launchOptions(),
  },
});
