/*
 * Loads the client's text table of each known language once, at import, keyed by locale. `textFor`
 * looks a key up in the viewer's table and fills in the values; a key without a text stands in for
 * it.
 */
import { readFileSync } from 'node:fs';
import { KNOWN_LANGUAGES } from '../../src/core/translation/knownLanguages.ts';
import { fillText, findText } from '../../src/core/translation/lookup.ts';
import type { Viewer } from './request.ts';

const readTable = (name: string) =>
  JSON.parse(readFileSync(new URL(`../../src/texts/${name}Locale.json`, import.meta.url), 'utf8'));
const tables = Object.fromEntries(
  Object.values(KNOWN_LANGUAGES).map(({ locale, texts }) => [locale, readTable(texts)]),
);

/** What the client calls the same thing. */
export const textFor = ({ locale }: Viewer, key: string, values: { count?: number } = {}) =>
  fillText(findText(tables[locale], locale, key, values) ?? key, values);
