/*
 * Checks how titles turn into parts of addresses, shortened texts and chapter headings, including
 * missing titles and halved characters.
 */
import { beforeAll, expect, test } from 'vitest';
import en from '../../texts/enLocale.json';
import { bracketQuery } from '../requests/query.ts';
import { startTexts } from '../translation/translation.ts';
import { encodeText } from './encodeText.ts';
import { formatChapterTitle, getSlug, slugify, truncateText } from './titles.ts';

// "Chapter" and "n.a." in the last cases come from this table.
beforeAll(() => startTexts({ language: 'en', tables: { en: en } }));

// Space, slash and space each give a hyphen, hence three in a row, while the dot and the question
// mark vanish.
test.each([
  ['Chapter 1.2: Cells / Tissues?', 'chapter-12:-cells---tissues'],
  [' A  B ', 'a--b'],
  ['100% Café #1 & "more"', '100-café-1-&-"more"'],
  ['Sets A\\B', 'sets-a-b'],
  ['', ''],
  [undefined, ''],
])('slugify %j', (title, slug) => expect(slugify(title)).toBe(slug));

test('half a character, as a title that was cut may end with, stands in no address', () => {
  // The fox takes two UTF-16 units, so this leaves a lone surrogate, on which `encodeURIComponent`
  // alone would throw.
  const cut = 'Nature 🦊'.slice(0, -1);
  expect([getSlug(cut), encodeText(cut), bracketQuery({ subject: cut })]).toEqual([
    'nature-',
    'Nature%20',
    'subject=Nature%20',
  ]);
});

// Length counts code points: 65 foxes are 130 units, yet 64 whole ones remain.
test.each([
  [undefined, ''],
  ['x'.repeat(64), 'x'.repeat(64)],
  ['x'.repeat(65), `${'x'.repeat(64)}...`],
  ['🦊'.repeat(65), `${'🦊'.repeat(64)}...`],
])('truncateText %j', (text, short) => expect(truncateText(text)).toBe(short));

test.each([
  ['Cells', 3, '3 · Cells'],
  ['Cells', undefined, 'Cells'],
  ['', 3, 'Chapter 3'],
  [undefined, null, 'Chapter n.a.'],
])('formatChapterTitle %j %j', (name, number, title) => expect(formatChapterTitle(name, number)).toBe(title));
