import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Manifest } from 'vite';
import { listBuiltFiles } from './listBuiltFiles.ts';

/* What people load, measured on the production build in dist/, in KiB after gzip. */
const budgets = { firstScreen: 200, laterScreen: 260, piece: 40, table: 40 };

const home = ['src/lists/dashboard/ListsDashboard.tsx', 'src/shell/layout/SidebarMenu.tsx'];
/** What must be there before a screen shows that was opened by its address. The first two need only the first texts and features. */
const screens = [
  { name: 'sign-in page', parts: ['src/accounts/signIn/SignIn.tsx'], halves: ['first'], budget: budgets.firstScreen },
  { name: 'home page', parts: home, halves: ['first'], budget: budgets.firstScreen },
  {
    name: 'list page',
    parts: ['src/lists/details/page/ListDetailsRoutes.tsx', 'src/shell/layout/SidebarMenu.tsx', 'src/laterFeatures.ts'],
    halves: ['first', 'rest'],
    budget: budgets.laterScreen,
  },
  {
    name: 'practice page',
    parts: ['src/practice/page/ExerciseDetails.tsx', 'src/laterFeatures.ts'],
    halves: ['first', 'rest'],
    budget: budgets.laterScreen,
  },
];

const manifest: Manifest = JSON.parse(readFileSync('dist/.vite/manifest.json', 'utf8'));
for (const name of screens.flatMap(({ parts }) => parts))
  if (!manifest[name]) throw new Error(`${name} is no longer a piece of its own`);
const sizeOf = (file: string) => gzipSync(readFileSync(`dist/${file}`)).length / 1024;
const sum = (files: Iterable<string>) => [...files].reduce((total, file) => total + sizeOf(file), 0);

const entry = listBuiltFiles(manifest, 'index.html');
/** Pages, dialogs and text tables. What these load themselves, such as a date picker, is loaded only when it is used. */
const pieces = Object.values(manifest)
  .filter(({ file }) => entry.includes(file))
  .flatMap(({ dynamicImports = [] }) => dynamicImports)
  .filter((name) => name.startsWith('src/'));
const tables = pieces.filter((name) => name.startsWith('src/texts/'));
const sizeOfTables = (half: string) =>
  Math.max(...tables.filter((name) => name.endsWith(half)).map((name) => sum(listBuiltFiles(manifest, name))));

/** The dialog for formulas opens only from an editor, which has loaded them. */
const isThere = new Set([...entry, ...listBuiltFiles(manifest, 'src/ui/richText/formulas.ts')]);
/** The pieces that load each script, beside the first load. Code that several of them share is measured once. */
const owners = new Map<string, string[]>();
for (const name of pieces)
  for (const file of listBuiltFiles(manifest, name))
    if (file.endsWith('.js') && !isThere.has(file)) owners.set(file, [...(owners.get(file) ?? []), name]);
const ownScripts = pieces.map((name) => {
  const files = [...owners].filter(([, names]) => names.join() === name);
  return {
    name,
    size: sum(files.map(([file]) => file)),
    budget: tables.includes(name) ? budgets.table : budgets.piece,
  };
});
const sharedScripts = [...owners]
  .filter(([, names]) => names.length > 1)
  .map(([file, names]) => ({ name: `${file} of ${names.length} pieces`, size: sizeOf(file), budget: budgets.piece }));

const measured = [
  ...screens.map(({ name, parts, halves, budget }) => {
    const files = new Set([...entry, ...parts.flatMap((part) => listBuiltFiles(manifest, part))]);
    const texts = halves.reduce((total, half) => total + sizeOfTables(half), 0);
    return { name: `${name}, with styles and texts`, size: sum(files) + texts, budget };
  }),
  ...ownScripts,
  ...sharedScripts,
];

for (const { name, size, budget } of measured)
  if (size > budget / 4)
    console.log(
      `${size > budget ? 'TOO LARGE' : 'ok       '} ${size.toFixed(1).padStart(6)} of ${budget} KiB  ${name}`,
    );
if (measured.some(({ size, budget }) => size > budget)) process.exitCode = 1;
