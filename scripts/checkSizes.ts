import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { build, type Manifest, type Rolldown } from 'vite';
import { listBuiltFiles } from './listBuiltFiles.ts';

/* What people load, measured on the production build in dist/, in KiB after gzip. */
const budgets = { firstScreen: 200, laterScreen: 260, piece: 40, table: 40 };
/** Where schools' filters allow only old connections, each file costs more than its content. */
const fileBudgets = { firstScreen: 14, laterScreen: 65 };

/** "accounts" and "lists" share their files with what other pages use of them. */
const home = ['lists', 'src/shell/layout/SidebarMenu.tsx'];
/** What must be there before a screen shows that was opened by its address. The first two need only the first texts and features. */
const screens = [
  { name: 'sign-in page', parts: ['accounts'], halves: ['first'], kind: 'firstScreen' },
  { name: 'home page', parts: home, halves: ['first'], kind: 'firstScreen' },
  {
    name: 'list page',
    parts: ['src/lists/details/page/ListDetailsRoutes.tsx', 'src/shell/layout/SidebarMenu.tsx', 'src/laterFeatures.ts'],
    halves: ['first', 'rest'],
    kind: 'laterScreen',
  },
  {
    name: 'practice page',
    parts: ['src/practice/page/ExerciseDetails.tsx', 'src/laterFeatures.ts'],
    halves: ['first', 'rest'],
    kind: 'laterScreen',
  },
] as const;

// What runs this script has begun as development.
process.env.NODE_ENV = 'production';
const { output } = (await build({ logLevel: 'error' })) as Rolldown.RolldownOutput;
const manifest: Manifest = JSON.parse(readFileSync('dist/.vite/manifest.json', 'utf8'));
/** A piece is known by its source, or by the name that `chunks.ts` gives it. */
function findPiece(name: string) {
  const key = Object.keys(manifest).find((key) => key === name || manifest[key]?.name === name);
  if (!key) throw new Error(`${name} is no longer a piece of its own`);
  return key;
}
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
    files: files.map(([file]) => file),
    size: sum(files.map(([file]) => file)),
    budget: tables.includes(name) ? budgets.table : budgets.piece,
  };
});
const sharedScripts = [...owners]
  .filter(([, names]) => names.length > 1)
  .map(([file, names]) => ({
    name: `${file} of ${names.length} pieces`,
    files: [file],
    size: sizeOf(file),
    budget: budgets.piece,
  }));

interface Measured {
  name: string;
  files: string[];
  size: number;
  budget: number;
  unit?: string;
}
const measured: Measured[] = [
  ...screens.flatMap(({ name, parts, halves, kind }) => {
    const files = [...new Set([...entry, ...parts.flatMap((part) => listBuiltFiles(manifest, findPiece(part)))])];
    const texts = halves.reduce((total, half) => total + sizeOfTables(half), 0);
    return [
      { name: `${name}, with styles and texts`, files, size: sum(files) + texts, budget: budgets[kind] },
      { name, files, size: files.length + halves.length, budget: fileBudgets[kind], unit: 'files' },
    ];
  }),
  ...ownScripts,
  ...sharedScripts,
];

for (const { name, files, size, budget, unit = 'KiB' } of measured) {
  const isTooLarge = size > budget;
  if (size > budget / 4)
    console.log(
      `${isTooLarge ? 'TOO LARGE' : 'ok       '} ${size.toFixed(unit === 'KiB' ? 1 : 0).padStart(6)} of ${budget} ${unit.padEnd(5)}  ${name}`,
    );
  if (!isTooLarge) continue;
  console.log(`${' '.repeat(10)}most of it, in KiB before gzip: ${listHeaviest(files).join(', ')}`);
  process.exitCode = 1;
}

/** The packages and folders that most of these files comes from: what has just come in is often among them. */
function listHeaviest(files: string[]) {
  const sizes = new Map<string, number>();
  for (const chunk of output)
    if (chunk.type === 'chunk' && files.includes(chunk.fileName))
      for (const [id, { renderedLength }] of Object.entries(chunk.modules)) {
        const [source = id] = /(?<=node_modules\/)(@[^/]+\/)?[^/]+|src\/[^/]+(\/[^/.]+(?=\/))?/.exec(id) ?? [];
        sizes.set(source, (sizes.get(source) ?? 0) + renderedLength / 1024);
      }
  const heaviest = [...sizes].sort(([, one], [, other]) => other - one).slice(0, 12);
  return heaviest.map(([source, size]) => `${source} ${size.toFixed(0)}`);
}
