import { execSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { findBrowser } from './browser.js';

/* Brings a fresh machine as far as `npm start` needs it, and with the word "browser" as far as `npm test` does. */

const run = (command) => {
  console.log(`> ${command}`);
  execSync(command, { stdio: 'inherit' });
};

const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
const mark = 'node_modules/.installed';
if (!existsSync(mark) || readFileSync(mark, 'utf8') !== lock) {
  // Some libraries have parts that ask for a newer Node and are never loaded here.
  run('npm ci --loglevel error');
  writeFileSync(mark, lock);
}
if (process.argv.includes('browser') && !findBrowser()) installBrowser();

function installBrowser() {
  const hasApt = spawnSync('apt-get', ['--version']).status === 0;
  if (hasApt && process.getuid?.() === 0) run('apt-get update -qq && apt-get install -y -qq chromium');
  else run('npx playwright install chromium');
}
