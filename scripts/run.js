// Runs scripts that are written in TypeScript: node scripts/run.js scripts/checkTexts.ts
import { resolve } from 'node:path';
import { runnerImport } from 'vite';

for (const file of process.argv.slice(2)) await runnerImport(resolve(file), { configFile: false });
