/*
 * Pins how lists of words are grouped, sorted and marked. The small builders below make rows whose
 * first word carries their id, so an assertion can compare bare ids or word pairs. The later tests
 * also compare records with toBe, because rows and sections that a change does not touch must stay
 * the same objects.
 */
import { expect, test } from 'vitest';
import { arrangeWords, changeMarks, getSelectedWords } from './markedWords.ts';
import {
  groupByPerformanceCategory,
  sortWordsAlphabetically,
  toggleCheckedRange,
  toggleGroupCheckedRange,
} from './wordRows.ts';

const pair = (word: string): [string, string] => [word, 'woord'];
const row = (id: string, performance_category = '', correctness_percentage = 0, incorrect_answers = 0) => ({
  id,
  words: pair(`Word ${id}`),
  isChecked: false,
  results: { performance_category, correctness_percentage, incorrect_answers },
});
const checked = (rows: { id: string; isChecked: boolean }[]) => rows.filter((r) => r.isChecked).map(({ id }) => id);

test('sections stand in the order of the server, unknown ones first, the weakest words first in each', () => {
  const rows = [
    row('1', 'good', 100),
    row('2', 'odd'),
    row('3', 'bad', 20, 1),
    row('4', 'bad', 20, 4),
    row('5', 'bad', 10),
  ];
  // "odd" is not in the list, so indexOf gives -1 and it sorts before "bad" at 0. Within "bad",
  // row 5 leads with 10 percent; 3 and 4 tie at 20, and the four mistakes of row 4 put it ahead.
  const groups = groupByPerformanceCategory(rows, 'results', ['bad', 'good']);
  expect(groups.map(({ title, group }) => [title, ...group.map(({ id }) => id)])).toEqual([
    ['odd', '2'],
    ['bad', '5', '4', '3'],
    ['good', '1'],
  ]);
  expect(groupByPerformanceCategory([], 'results')).toEqual([]);
});

test('letters decide, not capitals; equal words keep their order', () => {
  const rows = ['b', 'A', 'B', 'a'].map((word, id) => ({ id, words: pair(word) }));
  // The keys are B, A, B, A, so ids 1 and 3 tie, as do 0 and 2, and each tie keeps its input
  // order.
  expect(sortWordsAlphabetically(rows).map(({ id }) => id)).toEqual([1, 3, 0, 2]);
});

test('a range runs both ways from the anchor, inside one group only, and leaves the other rows untouched', () => {
  const rows = ['1', '2', '3', '4', '5'].map((id) => row(id));
  expect(checked(toggleCheckedRange(rows, '2', true, '4'))).toEqual(['2', '3', '4']);
  // No row has the id 99, so the range shrinks to the pressed row.
  expect(checked(toggleCheckedRange(rows, '5', true, '99'))).toEqual(['5']);
  expect(toggleCheckedRange(rows, '2', true)[0]).toBe(rows[0]);
  const groups = [
    { id: 'a', title: '', group: rows.slice(0, 3) },
    { id: 'b', title: '', group: rows.slice(3) },
  ];
  // The anchor "1" is in group a. Group b does not find it among its own rows, so only "5" is
  // marked.
  const toggled = toggleGroupCheckedRange(groups, 'b', '5', true, '1');
  expect(toggled.map(({ group }) => checked(group))).toEqual([[], ['5']]);
  expect(toggled[0]).toBe(groups[0]);
});

test('a section is marked as a whole; another view begins with nothing marked', () => {
  const rows = [row('1', 'good'), row('2', 'bad'), row('3', 'good')];
  const sections = arrangeWords(rows, { key: 'results', categories: ['bad', 'good'] });
  // Section 1 is "good", after "bad", and holds rows 1 and 3.
  const marked = changeMarks({ sections }, { type: 'section', sectionId: sections[1]?.id, isChecked: true });
  expect(getSelectedWords(marked)).toEqual([pair('Word 1'), pair('Word 3')]);
  expect(marked.sections[0]).toBe(sections[0]);
  const shown = changeMarks(marked, { type: 'show', sections: arrangeWords(rows, { isAlphabetical: true }) });
  expect([shown.sections.length, getSelectedWords(shown)]).toEqual([1, []]);
});
