import { fillText, findText, type Table, type Wanted } from './lookup.ts';

/*
 * Stands in for the library of this name, whose types go on checking every key; vite.config.ts puts it there. What the
 * application needs of the library fits into a tenth of its size, and every first visit has to fetch it.
 */
interface Options {
  lng?: string;
  fallbackLng?: string;
  resources?: Record<string, { translation: object }>;
  /** Fetches the texts of a language; nothing where it has none. */
  load?: (language: string) => Promise<object | undefined>;
}
type Listener = (language: string) => void;

const tables = new Map<string, Table>();
const listeners = new Set<Listener>();
let options: Options = {};
let wanted = '';
/** English is on its way: what the language lacks shows nothing until it has come. */
let isFallbackDue = false;

const i18next = {
  /** The language in which texts show. */
  language: undefined as string | undefined,
  /** Settles when the first texts are there. */
  waiting: undefined as Promise<void> | undefined,
  use: () => i18next,
  async init(given: Options) {
    options = given;
    const { lng = 'en', resources = {} } = given;
    for (const [language, { translation }] of Object.entries(resources)) tables.set(language, translation as Table);
    if (!given.load) return show(lng);
    i18next.waiting = new Promise((resolve) => i18next.on('languageChanged', () => resolve()));
    await i18next.changeLanguage(lng);
  },
  /** The former texts go on showing until the new ones have come. */
  async changeLanguage(language: string) {
    wanted = language;
    await fetchTable(language);
    if (!tableOf(language)) await fetchTable(options.fallbackLng);
    if (wanted !== language) return;
    isFallbackDue = !tableOf(options.fallbackLng);
    show(language);
    if (!isFallbackDue) return;
    // Beside the first drawing, not before it.
    void fetchTable(options.fallbackLng).then(() => {
      isFallbackDue = false;
      show(i18next.language ?? language);
    });
  },
  on: (_event: 'languageChanged', listener: Listener) => void listeners.add(listener),
  off: (_event: 'languageChanged', listener: Listener) => void listeners.delete(listener),
  t,
};
export default i18next;

/** The text of a key in the language that shows, else in English, else the key itself. */
export function t(key: string, values: Wanted = {}): string {
  return fillText(findInTables(key, values) ?? (isFallbackDue ? '' : key), values);
}

/** The text as its table has it, with its places and tags. */
export function findInTables(key: string, values: Wanted): string | undefined {
  for (const language of [String(values.lng ?? i18next.language), options.fallbackLng ?? '']) {
    const table = tableOf(language);
    const text = table && findText(table, language, key, values);
    if (text !== undefined) return text;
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
  i18next.language = language;
  for (const tell of listeners) tell(language);
}
