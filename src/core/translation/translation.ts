import { BRAND_NAME } from '../settings.ts';
import type { Translate } from './keys.ts';
import { fillText, findText, type Table, type Values } from './lookup.ts';

/** The build cuts each table: the texts of the first screens, and all others. */
export type Half = 'first' | 'rest';

interface Options {
  language: string;
  /** The language of texts that are missing in the one that shows. */
  fallback?: string;
  /** Whole tables at hand, by language. */
  tables?: Record<string, object>;
  load?: (language: string, half: Half) => Promise<object>;
}

/** What has loaded of each table. */
const tables = new Map<string, Table[]>();
const fetches = new Map<string, Promise<void>>();
const listeners = new Set<(language: string) => void>();
let options: Options = { language: 'en' };
let shown: string | undefined;
let wanted = '';
/** A text was asked for that may still arrive. */
let hasGap = false;
let fallbackTexts: 'unneeded' | 'awaited' | 'settled' = 'unneeded';
let isReady: () => void = () => {};
/** Settles when the texts of the first screens are there. */
export const firstTexts = new Promise<void>((resolve) => {
  isReady = () => {
    resolve();
    // React's `use` reads this field, and then renders at once instead of waiting for the promise.
    Object.assign(firstTexts, { status: 'fulfilled' });
  };
});

/** The language in which texts show. */
export const currentLanguage = () => shown;

export async function startTexts(given: Options) {
  options = given;
  for (const [language, table] of Object.entries(given.tables ?? {})) tables.set(language, [table as Table]);
  if (given.load) await changeLanguage(given.language);
  else show(given.language);
}

/**
 * The old texts stay until all new ones have loaded, also when that fails. At the start, those of the first screens are
 * enough. Tells whether the language shows now, and not another one that was chosen meanwhile.
 */
export async function changeLanguage(language: string) {
  wanted = language;
  const former = shown;
  if (former)
    await fetchAllTexts().catch((failure) => {
      if (wanted === language) wanted = former;
      throw failure;
    });
  else await fetchHalf(language, 'first')?.catch(() => {});
  if (wanted !== language) return false;
  show(language);
  // After a failure, the next page that needs them tries again.
  fetchAllTexts().catch(() => {});
  return true;
}

/** Settles when all texts of the language are there. Where no tables are fetched, there is nothing to wait for. */
export const fetchAllTexts = async (language = wanted) =>
  void (await Promise.all([fetchHalf(language, 'first'), fetchHalf(language, 'rest')]));

/** Calls `listener` after every change of the texts, until the returned function is called. */
export function onLanguageChange(listener: (language: string) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The text of a key in the language that shows, else in English, else the key itself; nothing while it may arrive. */
export const t: Translate = (key: string, values: Values = {}) => fill(findInTables(key, values), values);

/** Puts values into their places. Every text can name the product: `{{brandName}}` needs no value. */
export const fill = (text: string, values: Values) => fillText(text, { brandName: BRAND_NAME, ...values });

/** The same as its table has it, with its places and tags. */
export function findInTables(key: string, values: Values): string {
  for (const language of [shown, options.fallback])
    for (const table of tablesOf(language)) {
      const text = findText(table, language as string, key, values);
      if (typeof text === 'string') return text;
    }
  if (!options.load) return key;
  if (tablesOf(shown).length === 2) {
    if (fallbackTexts === 'settled') return key;
    if (fallbackTexts === 'unneeded') void fetchFallback();
  }
  hasGap = true;
  return '';
}

/** "nl-NL" reads the table of "nl". */
const tablesOf = (language = '') => tables.get(language) ?? tables.get(language.split('-')[0] ?? '') ?? [];

async function fetchFallback() {
  fallbackTexts = 'awaited';
  await fetchAllTexts(options.fallback).catch(() => {});
  fallbackTexts = 'settled';
  show(shown as string);
}

/** Each half is fetched once, and again only after a failure. */
function fetchHalf(language: string, half: Half) {
  const name = `${language} ${half}`;
  const known = fetches.get(name);
  if (known || !options.load) return known;
  const fetching = options.load(language, half).then((table) => {
    tables.set(language, [...(tables.get(language) ?? []), table as Table]);
    if (hasGap && shown) show(shown);
  });
  fetches.set(name, fetching);
  fetching.catch(() => fetches.delete(name));
  return fetching;
}

function show(language: string) {
  shown = language;
  hasGap = false;
  isReady();
  for (const tell of listeners) tell(language);
}
