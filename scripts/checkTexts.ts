/*
 * Checks the text tables in src/texts against the English one, and the keys that stand in the code
 * of src against it too. English is flattened once into a map from dotted key to text, which the
 * later checks share, so it and the other constants must be set before the first report. The
 * checks return their faults as lines, and one run prints those of all tables and files. Paths are
 * relative to the folder in which the script is started.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { AVAILABLE_LANGUAGES } from '../src/core/settings.ts';
import { KNOWN_LANGUAGES } from '../src/core/translation/knownLanguages.ts';

const maximumGzipBytes = 40 * 1024;
/**
 * A language that is not named here needs the forms "one" and "other".
 */
const pluralForms: Record<string, string[]> = { pl: ['one', 'few', 'many', 'other'] };
/** Dutch shows a link inside this answer, and has words for texts that are empty elsewhere. */
const dutchAnswerWithLink = 'tutoring.lesson_details.faq.section_1.description';

type Tree = { [key: string]: string | Tree };

const english = readTable('en');
const namespaces = [...new Set([...english.keys()].map((key) => key.split('.')[0]))];

/**
 * English is among these, so its own size and tags are checked as well.
 */
const tables = readdirSync('src/texts').map((file) => file.replace('Locale.json', ''));

report(findLanguageFaults());
for (const table of tables) report(findTableFaults(table));
for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
  if (/\.tsx?$/.test(file) && !/\.test\./.test(file)) report(findUnknownKeys(`src/${file}`));
}

/** Where something is missing, English would show. */
function findLanguageFaults() {
  const known = Object.entries(KNOWN_LANGUAGES);
  const dates = readFileSync('src/core/dates/dayjs.ts', 'utf8');
  const calendars = readFileSync('src/ui/forms/datePicker/calendarLanguages.ts', 'utf8');
  const faults = tables
    .filter((table) => !known.some(([, { texts }]) => texts === table))
    .map((table) => `${table}: missing in src/core/translation/knownLanguages.ts`);
  for (const [code, language] of known) {
    if (!tables.includes(language.texts)) faults.push(`${code}: no src/texts/${language.texts}Locale.json`);
    if (!dates.includes(`dayjs/locale/${language.dates}.js`))
      faults.push(`${code}: not imported in src/core/dates/dayjs.ts`);
    // The source is searched as plain text, so an entry counts only when written just like " nl:
    // () =>", with the space before it.
    if (!calendars.includes(` ${code}: () =>`))
      faults.push(`${code}: missing in src/ui/forms/datePicker/calendarLanguages.ts`);
    if (!AVAILABLE_LANGUAGES.includes(code))
      faults.push(`${code}: missing in available_languages of src/core/settings.ts`);
  }
  return faults;
}

function readTree(language: string): Tree {
  return JSON.parse(readFileSync(`src/texts/${language}Locale.json`, 'utf8'));
}

function readTable(language: string) {
  // { a: { b: 'x' } } becomes the pair 'a.b' and 'x'.
  const flatten = (tree: Tree, path: string): [string, string][] =>
    Object.entries(tree).flatMap(([key, value]) =>
      typeof value === 'string' ? [[path + key, value]] : flatten(value, `${path}${key}.`),
    );
  return new Map(flatten(readTree(language), ''));
}

function findTableFaults(language: string) {
  const table = readTable(language);
  const models = withPluralForms(pluralForms[language] ?? ['one', 'other']);
  const faults = [...models.keys()].filter((key) => !table.has(key)).map((key) => `${key}: missing`);
  for (const [key, text] of table) {
    const model = models.get(key);
    // An empty English text is falsy too, so only undefined may mean an unknown key.
    if (model === undefined) faults.push(`${key}: unknown to the English table`);
    else if (language === 'nl' && (!model || key === dutchAnswerWithLink)) continue;
    else if (!text !== !model) faults.push(`${key}: ${model ? 'empty' : 'empty in English'}`);
    else if (listMarks(text) !== listMarks(model)) faults.push(`${key}: should hold "${listMarks(model)}"`);
    // Closed pairs are taken out in a single pass, and any numbered tag left is a fault:
    // "<1>a</2>", but also the outer pair of "<1>a <2>b</2></1>".
    if (/<\/?\d/.test(text.replace(/<(\d)>[^<]*<\/\1>/g, ''))) faults.push(`${key}: tags are not closed in order`);
  }
  const gzipBytes = gzipSync(JSON.stringify(readTree(language))).length;
  if (gzipBytes > maximumGzipBytes) faults.push(`${gzipBytes} bytes compressed, of ${maximumGzipBytes}`);
  return faults.map((fault) => `${language} ${fault}`);
}

/** The English texts, with the keys of a language that has these plural forms. */
function withPluralForms(forms: string[]) {
  const models = new Map(english);
  for (const [key, text] of english) {
    // Added forms take the text of "_other": with day_one and day_other in English, Polish must
    // also have day_few and day_many, both compared with day_other.
    const stem = key.replace(/_other$/, '');
    if (!english.has(`${stem}_one`)) continue;
    for (const form of forms) if (!english.has(`${stem}_${form}`)) models.set(`${stem}_${form}`, text);
  }
  return models;
}

function listMarks(text: string) {
  // Sorted, since a translation may put its marks in another order; a mark used twice must still
  // appear twice.
  return (text.match(/{{\w+}}|<\/?\d>|<br\/>/g) ?? []).sort().join(' ');
}

/** A key in code may lack its plural form or context, and of a key that is built from parts only the beginning is known. */
function findUnknownKeys(file: string) {
  const literal = new RegExp(`(['"\`])((?:${namespaces.join('|')})\\.[\\w.]*)(\\1|\\$\\{)`, 'g');
  return [...readFileSync(file, 'utf8').matchAll(literal)].flatMap(([, , key = '', end]) => {
    // 'lists.day' also passes through 'lists.day_one', but not through 'lists.daylight'.
    const beginning = end === '${' || /[._]$/.test(key) ? key : `${key}_`;
    const isKnown = english.has(key) || [...english.keys()].some((known) => known.startsWith(beginning));
    return isKnown ? [] : [`${file}: no text ${key}`];
  });
}

function report(faults: string[]) {
  for (const fault of faults) console.error(fault);
  // Only sets the code, so that the reports after this one still run.
  if (faults.length) process.exitCode = 1;
}
