import { BRAND_NAME } from '../settings.ts';
import type { Translate } from './keys.ts';
import { fillText, findText, type Table, type Values } from './lookup.ts';

interface Options {
  language: string;
  /** The language of texts that are missing in the one that shows. */
  fallback?: string;
  /** Tables at hand, by language. */
  tables?: Record<string, object>;
  /** Fetches the table of a language; nothing where it has none. */
  load?: (language: string) => Promise<object | undefined>;
}

const tables = new Map<string, Table>();
const listeners = new Set<(language: string) => void>();
let options: Options = { language: 'en' };
let shown: string | undefined;
let wanted = '';
/** The English table is still loading. Until it is there, a missing text shows nothing instead of its key. */
let isFallbackDue = false;
let isReady: () => void = () => {};
/** Settles when the first texts are there. */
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
  for (const [language, table] of Object.entries(given.tables ?? {})) tables.set(language, table as Table);
  if (given.load) await changeLanguage(given.language);
  else show(given.language);
}

/** The old texts stay until the new ones have loaded. */
export async function changeLanguage(language: string) {
  wanted = language;
  await fetchTable(language);
  if (!tableOf(language)) await fetchTable(options.fallback);
  if (wanted !== language) return;
  isFallbackDue = !tableOf(options.fallback);
  show(language);
  if (!isFallbackDue) return;
  // Without waiting: the page can show before this table is there.
  void fetchTable(options.fallback).then(() => {
    isFallbackDue = false;
    show(shown ?? language);
  });
}

/** Calls `listener` after every change of the texts, until the returned function is called. */
export function onLanguageChange(listener: (language: string) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The text of a key in the language that shows, else in English, else the key itself. */
export const t: Translate = (key: string, values: Values = {}) =>
  fill(findInTables(key, values) ?? (isFallbackDue ? '' : key), values);

/** Puts values into their places. Every text can name the product: `{{brandName}}` needs no value. */
export const fill = (text: string, values: Values) => fillText(text, { brandName: BRAND_NAME, ...values });

/** The text as its table has it, with its places and tags. */
export function findInTables(key: string, values: Values): string | undefined {
  for (const language of [shown, options.fallback]) {
    const table = tableOf(language);
    const text = language && table && findText(table, language, key, values);
    if (typeof text === 'string') return text;
  }
}

/** "nl-NL" reads the table of "nl". */
const tableOf = (language = '') => tables.get(language) ?? tables.get(language.split('-')[0] ?? '');

/** When a table does not load, its texts show in English, or as their keys. */
async function fetchTable(language = '') {
  if (tableOf(language)) return;
  const table = await options.load?.(language).catch(() => undefined);
  if (table) tables.set(language, table as Table);
}

function show(language: string) {
  shown = language;
  isReady();
  for (const tell of listeners) tell(language);
}
