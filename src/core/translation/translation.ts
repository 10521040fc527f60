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
/** English is on its way: what the language lacks shows nothing until it has come. */
let isFallbackDue = false;
let isReady: () => void = () => {};
/** Settles when the first texts are there. */
export const firstTexts = new Promise<void>((resolve) => {
  isReady = () => {
    resolve();
    // By this React knows, without waiting, that it may draw.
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

/** The former texts go on showing until the new ones have come. */
export async function changeLanguage(language: string) {
  wanted = language;
  await fetchTable(language);
  if (!tableOf(language)) await fetchTable(options.fallback);
  if (wanted !== language) return;
  isFallbackDue = !tableOf(options.fallback);
  show(language);
  if (!isFallbackDue) return;
  // Beside the first drawing, not before it.
  void fetchTable(options.fallback).then(() => {
    isFallbackDue = false;
    show(shown ?? language);
  });
}

/** Tells about every change of the texts; what it returns ends that. */
export function onLanguageChange(listener: (language: string) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The text of a key in the language that shows, else in English, else the key itself. */
export const t: Translate = (key: string, values: Values = {}) =>
  fillText(findInTables(key, values) ?? (isFallbackDue ? '' : key), values);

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

/** What does not arrive is shown in English, or by its keys. */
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
