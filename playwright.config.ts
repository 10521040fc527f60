import { defineConfig } from 'playwright/test';
import { getLaunchOptions } from './scripts/browser.js';

const port = Number(process.env.PORT ?? 4173);
export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  reporter: 'list',
  // Long enough for a busy machine.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  // What passes at the second attempt is listed as "flaky" at the end: no reason to stop, but to be mended. Every second
  // time the mistake is one of the application, which only a busy machine brings to light.
  retries: 1,
  use: {
    baseURL: `http://127.0.0.1:${port}`,
    // A trace of every test would take half as much time again; `playwright test --trace on` records them.
    screenshot: 'only-on-failure',
    launchOptions: getLaunchOptions(),
  },
  webServer: {
    command: `vite build --logLevel error && vite preview --host 127.0.0.1 --port ${port} --strictPort --bypass-lock`,
    port,
    reuseExistingServer: !process.env.CI,
  },
});
