import { existsSync, readFileSync } from 'node:fs';
import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { sandbox } from './sandbox/server.ts';
import { findBrowser } from './scripts/browser.js';
import { precache } from './scripts/precache.ts';

const executablePath = findBrowser();
/** What a deployment sets otherwise than src/core/settings.ts does; null where the sandbox plays all servers. */
const settings = existsSync('settings.json') ? JSON.parse(readFileSync('settings.json', 'utf8')) : null;

export default defineConfig({
  define: { __SETTINGS: settings },
  plugins: [react(), sandbox(), precache()],
  build: {
    target: 'baseline-widely-available',
    manifest: true,
    // All that start-up needs comes in one file; left alone, it falls into some thirty.
    rolldownOptions: { output: { codeSplitting: { groups: [{ name: 'start', test: /src\/main\.tsx$/ }] } } },
  },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts'],
          exclude: ['**/*.browser.test.*'],
          environment: 'node',
        },
      },
      {
        extends: true,
        // Named here, since what is found only while tests run reloads them, with a second copy of React.
        optimizeDeps: {
          include: [
            'react',
            'react/jsx-dev-runtime',
            'react-dom/client',
            'react-dom/server',
            'react-redux',
            '@reduxjs/toolkit',
            '@floating-ui/react',
            'dompurify',
            'katex',
            'marked',
            'react-datepicker',
          ],
        },
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.{ts,tsx}'],
          setupFiles: ['scripts/emptyBrowser.ts'],
          // For machines that do other work at the same time.
          testTimeout: 60_000,
          expect: { poll: { timeout: 15_000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
});
