/*
 * Checks the lookups that find a list's languages by locale, and the choice of the answer side.
 */
import { expect, test } from 'vitest';
import { collectLocales, getAnswerLanguageIndex, getLanguageFlagCode, getLanguageName } from './listLanguages.ts';

const dutch = { locale: 'nl', name: 'Dutch', flag_code: 'nl' };
const english = { locale: 'en', name: 'English', flag_code: 'gb' };

test('languages are found by their locale', () => {
  // Both lists hold the same two languages in opposite order, so the four entries collapse into
  // two locales.
  expect(collectLocales({ 7: [dutch, english], 8: [english, dutch] })).toEqual(new Set(['nl', 'en']));
  expect(getLanguageName([dutch, english], 'en')).toBe('English');
  expect(getLanguageFlagCode([dutch, english], 'en')).toBe('gb');
  expect(getLanguageName([dutch], 'en')).toBeUndefined();
});

// A missing side counts as 0, which makes the second language the answer.
test.each([
  [1, 0],
  [0, 1],
  [undefined, 1],
])('answer side %j gives language %j', (answer_subject_index, index) => {
  expect(getAnswerLanguageIndex({ answer_subject_index })).toBe(index);
});
