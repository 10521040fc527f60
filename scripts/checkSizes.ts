import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Manifest } from 'vite';
import { filesOf } from '../manifest.ts';

/* What people load, measured on the production build in dist/, in KiB after gzip. */
const budgets = { firstScreen: 220, piece: 40, table: 40 };

/** Where visitors and users begin. */
const firstPages = ['src/accounts/signIn/SignIn.tsx', 'src/lists/dashboard/ListsDashboard.tsx'];

const manifest: Manifest = JSON.parse(readFileSync('dist/.vite/manifest.json', 'utf8'));
for (const name of firstPages) if (!manifest[name]) throw new Error(`${name} is no longer a page`);
const sizeOf = (file: string) => gzipSync(readFileSync(`dist/${file}`)).length / 1024;
const sum = (files: string[]) => files.reduce((total, file) => total + sizeOf(file), 0);

const entry = filesOf(manifest, 'index.html');
/** Pages, dialogs and tables. What these load in their turn, such as a date picker, comes only with its use. */
const pieces = Object.values(manifest)
  .filter(({ file }) => entry.includes(file))
  .flatMap(({ dynamicImports = [] }) => dynamicImports)
  .filter((name) => name.startsWith('src/'));
const isTable = (name: string) => name.startsWith('src/texts/');
/** What a piece brings that the first load has not brought already. */
const ownFiles = (name: string) => filesOf(manifest, name).filter((file) => !entry.includes(file));
const scriptSize = (name: string) => sum(ownFiles(name).filter((file) => file.endsWith('.js')));

const tables = pieces.filter(isTable).map((name) => ({ name, size: scriptSize(name), budget: budgets.table }));
const largestTable = Math.max(...tables.map(({ size }) => size));
const measured = [
  ...firstPages.map((name) => ({
    name: `First screen, with styles and texts: ${name}`,
    size: sum(entry) + largestTable + sum(ownFiles(name)),
    budget: budgets.firstScreen,
  })),
  ...tables,
  ...pieces.filter((name) => !isTable(name)).map((name) => ({ name, size: scriptSize(name), budget: budgets.piece })),
];

for (const { name, size, budget } of measured)
  console.log(`${size > budget ? 'TOO LARGE' : 'ok       '} ${size.toFixed(1).padStart(6)} of ${budget} KiB  ${name}`);
if (measured.some(({ size, budget }) => size > budget)) process.exitCode = 1;
