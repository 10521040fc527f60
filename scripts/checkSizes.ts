import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Manifest } from 'vite';
import { listBuiltFiles } from './listBuiltFiles.ts';

/* What people load, measured on the production build in dist/, in KiB after gzip. */
const budgets = { firstScreen: 220, piece: 40, table: 40 };

/** The pages that visitors and users see first, with their chunks. */
const firstScreens = {
  'sign-in page': ['src/accounts/signIn/SignIn.tsx'],
  'home page': ['src/lists/dashboard/ListsDashboard.tsx', 'src/shell/layout/SidebarMenu.tsx'],
};

const manifest: Manifest = JSON.parse(readFileSync('dist/.vite/manifest.json', 'utf8'));
for (const name of Object.values(firstScreens).flat())
  if (!manifest[name]) throw new Error(`${name} is no longer a piece of its own`);
const sizeOf = (file: string) => gzipSync(readFileSync(`dist/${file}`)).length / 1024;
const sum = (files: string[]) => files.reduce((total, file) => total + sizeOf(file), 0);

const entry = listBuiltFiles(manifest, 'index.html');
/** Pages, dialogs and text tables. What these load themselves, such as a date picker, is loaded only when it is used. */
const pieces = Object.values(manifest)
  .filter(({ file }) => entry.includes(file))
  .flatMap(({ dynamicImports = [] }) => dynamicImports)
  .filter((name) => name.startsWith('src/'));
const isTable = (name: string) => name.startsWith('src/texts/');
/** The files of a chunk that the first load does not contain. */
const ownFiles = (name: string) => listBuiltFiles(manifest, name).filter((file) => !entry.includes(file));
const scriptSize = (name: string) => sum(ownFiles(name).filter((file) => file.endsWith('.js')));

const tables = pieces.filter(isTable).map((name) => ({ name, size: scriptSize(name), budget: budgets.table }));
const largestTable = Math.max(...tables.map(({ size }) => size));
const measured = [
  ...Object.entries(firstScreens).map(([name, parts]) => ({
    name: `First screen with styles and texts: ${name}`,
    size: sum(entry) + largestTable + sum([...new Set(parts.flatMap(ownFiles))]),
    budget: budgets.firstScreen,
  })),
  ...tables,
  ...pieces.filter((name) => !isTable(name)).map((name) => ({ name, size: scriptSize(name), budget: budgets.piece })),
];

for (const { name, size, budget } of measured)
  console.log(`${size > budget ? 'TOO LARGE' : 'ok       '} ${size.toFixed(1).padStart(6)} of ${budget} KiB  ${name}`);
if (measured.some(({ size, budget }) => size > budget)) process.exitCode = 1;
