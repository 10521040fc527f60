/*
 * Checks which tabs a subject offers to users and to visitors, and that number, name and link
 * agree for each one. The translate function given here returns its key, so titles play no part in
 * the result.
 */
import { expect, test, vi } from 'vitest';
import { getSubjectDetailsTabs } from './tabs.ts';

// Links have the language of the browser.
vi.stubGlobal('navigator', { language: 'en' });

test.each([
  ['a user', 'topics and exams', false, true, true, ['0', '1 topics', '2 exams', '3 created', '4 groups']],
  ['a user', 'exams alone', false, false, true, ['0', '2 exams', '3 created', '4 groups']],
  ['a visitor', 'topics and exams', true, true, true, ['0 topics', '1 exams']],
  ['a visitor', 'exams alone', true, false, true, ['0 exams']],
  ['a visitor', 'neither', true, false, false, []],
])('%s of a subject with %s', (_who, _what, isPublic, has_topics, exams_allowed, expected) => {
  const subject = { id: 4, name: 'Social studies', has_topics, exams_allowed };
  const tabs = getSubjectDetailsTabs(subject, isPublic, (key: string) => key);
  // The first tab of a user has an empty name: `0 ` is trimmed to `0`, and its link must end at
  // the subject's own path.
  expect(tabs.map(({ index, value }) => `${index} ${value}`.trim())).toEqual(expected);
  for (const { link, value } of tabs)
    expect(link).toMatch(new RegExp(`/subjects/4/social-studies${value && `/${value}`}$`));
});
