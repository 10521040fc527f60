/*
 * Draws a section of two words and checks its heading colour, its answer and counts, and what
 * presses report. Each test goes through one helper, which supplies a store with just the play
 * button's state and replaces both callbacks with spies. Since texts are their own keys, the
 * expectations name keys instead of translations.
 */
import { configureStore } from '@reduxjs/toolkit';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { startTexts } from '../../../core/translation/translation.ts';
import { draw } from '../../../ui/kit/base/draw.tsx';
import { playButtonReducer } from '../../../ui/media/speech/reducer.ts';
import type { ResultRow } from '../records.ts';
import { RESULT_DETAILS_INITIAL_STATE } from '../reducer.ts';
import { ResultWordSection, type ResultWordSectionProps } from './ResultWordSection.tsx';

// Texts are their own keys.
beforeAll(() => startTexts({ language: 'cimode' }));

/**
 * Each row carries an answer and counts, so where a test finds none, the title has hidden them and
 * not the data.
 */
const row = (id: string, isChecked: boolean): ResultRow => ({
  id,
  isChecked,
  words: ['de zon', 'sun'],
  first_attempt_answer: 'son',
  count_per_word_in_result: { correct_answers: 0, incorrect_answers: 2 },
});

/**
 * The given props are spread last and replace the defaults, such as the two words of which only
 * the first is marked.
 */
function drawSection(title: string, props: Partial<ResultWordSectionProps> = {}) {
  const calls = { onChange: vi.fn(), handleSelectSection: vi.fn() };
  const { host } = draw(
    <Provider store={configureStore({ reducer: { playButtonReducer } })}>
      <ResultWordSection
        sectionId="s"
        title={title}
        words={[row('a', true), row('b', false)]}
        section="count_per_word_in_result"
        orderedSections={RESULT_DETAILS_INITIAL_STATE.orderedSections}
        showAnswerSection
        {...calls}
        {...props}
      />
    </Provider>,
  );
  // The button is null when the section offers no selection, as for visitors.
  return { host, ...calls, select: host.querySelector<HTMLElement>('.selection-btn') };
}

// Each case gives the title, the heading's class, the answer and the counts. Zero right and two
// wrong read as "2" alone. The last title equals the sixth of the ordered sections, so it has no
// colour, answer or counts.
test.each([
  ['list_details.section_titles.usually_wrong', 'title red', 'son', '2'],
  ['list_details.section_titles.known', 'title green', 'son', '2'],
  ['Nog niet geoefend', 'title', undefined, undefined],
])('%s', (title, className, answer, counts) => {
  const { host } = drawSection(title);
  const textOf = (selector: string) => host.querySelector(selector)?.textContent || undefined;
  expect([host.querySelector('h2')?.className, textOf('.given-answer'), textOf('.counts')]).toEqual([
    className,
    answer,
    counts,
  ]);
});

// With one of two words marked, a press asks to mark the section (true). With one of one marked,
// it asks to clear it (false).
test('a section is marked as a whole, and cleared when all of it is marked', () => {
  const some = drawSection('Fout');
  some.select?.click();
  expect([some.select?.textContent, some.handleSelectSection.mock.lastCall]).toEqual(['general.select 2', ['s', true]]);
  const all = drawSection('Fout', { words: [row('a', true)] });
  all.select?.click();
  expect([all.select?.textContent, all.handleSelectSection.mock.lastCall]).toEqual([
    'general.deselect 1',
    ['s', false],
  ]);
});

test('a press on a word is one change; visitors have none', () => {
  const own = drawSection('Fout');
  for (const place of ['li', '.first-word', '.box']) own.host.querySelector<HTMLElement>(place)?.click();
  // The spy leaves the row as it is, so "a" stays marked and each press reports false. Exactly
  // three calls also prove that a press on the box is not reported a second time by the row around
  // it.
  expect(own.onChange.mock.calls).toEqual(Array(3).fill(['s', 'a', false]));
  const shared = drawSection('Fout', { isPublic: true });
  shared.host.querySelector('li')?.click();
  expect([shared.onChange.mock.calls.length, shared.select, shared.host.querySelector('input')]).toEqual([
    0,
    null,
    null,
  ]);
});
