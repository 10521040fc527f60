import { existsSync, readFileSync } from 'node:fs';
import basicSsl from '@vitejs/plugin-basic-ssl';
import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { sandbox } from './sandbox/server/plugin.ts';
import { getLaunchOptions } from './scripts/browser.js';
import { chunks } from './scripts/chunks.ts';
import { completeSettings } from './scripts/completeSettings.ts';
import { cutTexts } from './scripts/cutTexts.ts';
import { fetchBeforeImport } from './scripts/fetchBeforeImport.ts';
import { policy } from './scripts/policy.ts';
import { precache } from './scripts/precache.ts';
import { workersBesidePages } from './scripts/workersBesidePages.ts';

/** Where a deployment differs from src/core/settings.ts; null while the sandbox stands in for the servers. */
const settings = existsSync('settings.json') ? JSON.parse(readFileSync('settings.json', 'utf8')) : null;

export default defineConfig({
  define: { __SETTINGS: settings },
  plugins: [
    completeSettings(settings),
    workersBesidePages(),
    cutTexts(),
    fetchBeforeImport(),
    react(),
    sandbox(),
    policy(),
    precache(),
    // Without https, other devices than this one get no cookies.
    { ...basicSsl(), apply: ({ server }) => server?.host === true },
  ],
  build: {
    target: 'baseline-widely-available',
    manifest: true,
    // Workers find nearly all that they need already loaded. To list it would take 5 KiB of the first load.
    modulePreload: {
      resolveDependencies: (file, files) => (file.includes('/workers-') ? [file] : [...new Set([file, ...files])]),
    },
    rolldownOptions: { output: { codeSplitting: { groups: chunks } } },
  },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['src/**/*.test.{ts,tsx}', '{sandbox,scripts}/**/*.test.ts'],
          exclude: ['**/*.browser.test.*'],
          environment: 'node',
          // These tests wait for nobody. The limits only end what hangs, also on a very busy machine.
          testTimeout: 300_000,
          hookTimeout: 300_000,
        },
      },
      {
        extends: true,
        // A dependency that Vite finds only while tests run would reload them with a second copy of React.
        optimizeDeps: {
          include: [
            'react',
            'react/jsx-dev-runtime',
            'react-dom/client',
            'react-dom/server',
            'react-redux',
            '@reduxjs/toolkit',
            '@floating-ui/dom',
            'dompurify',
            'katex',
            'marked',
            'quill/core.js',
            ...['block', 'embed'].map((name) => `quill/blots/${name}.js`),
            ...['bold', 'italic', 'list', 'underline'].map((name) => `quill/formats/${name}.js`),
            'quill/modules/clipboard.js',
            'react-datepicker',
          ],
        },
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.{ts,tsx}'],
          setupFiles: ['scripts/emptyBrowser.ts'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
          // Some tests are about moments, which a busy machine may miss.
          retry: 1,
          expect: { poll: { timeout: 15_000 } },
          browser: {
            enabled: true,
            headless: true,
            // It starts while all other tests begin.
            connectTimeout: 300_000,
            screenshotFailures: false,
            provider: playwright({ launchOptions: getLaunchOptions() }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
});
