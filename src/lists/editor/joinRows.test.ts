/*
 * Checks how rows are brought together when a list was also saved elsewhere. findRowChanges works
 * out by name what was added and removed here, and joinRows uses that to tell the others' new rows
 * from those removed here; adoptRows needs no such changes and follows the others' order.
 */
import { expect, test } from 'vitest';
import { adoptRows, findRowChanges, joinRows, nameRows } from './joinRows.ts';
import { createRow } from './rows.ts';

/** "cat dog" are two pairs, and "-" is an empty one. */
const write = (words: string) => words.split(' ').map((word) => createRow(word === '-' ? ['', ''] : [word, word]));
const read = (rows: ReturnType<typeof write>) => rows.map(({ words }) => words[0] || '-').join(' ');

test.each<[what: string, before: string, own: string, theirs: string, joined: string]>([
  ['both have added a word', 'cat dog', 'cat dog fish -', 'cat cow dog', 'cat cow dog fish -'],
  ['a word was added at the end', 'cat', 'cow cat -', 'cat dog', 'cow cat dog -'],
  ['a word was added at the beginning', 'cat', 'cat dog', 'cow cat', 'cow cat dog'],
  ['a word was removed there', 'cat dog', 'cat dog fish', 'cat', 'cat fish'],
  ['a word was removed here', 'cat dog', 'dog', 'cat dog fish', 'dog fish'],
  ['both have changed the same word', 'cat', 'cats', 'kitten', 'kitten cats'],
  ['nobody else has done anything', 'cat', 'dog cat -', 'cat', 'dog cat -'],
])('%s', (_what, before, own, theirs, joined) => {
  const rows = write(own);
  // With "cat dog" before and "dog" now, cat is noted as removed, so the others' cat is not taken
  // for new, while their fish is.
  const changes = findRowChanges(nameRows(rows), nameRows(write(before)), []);
  expect(read([...joinRows(rows, changes, write(theirs))])).toBe(joined);
});

test("what was saved on the way to a word is not taken for somebody else's", () => {
  const own = write('elephant');
  // Both saved beginnings count as removed, so "eleph" brings nothing new and the very same array
  // comes back.
  const changes = findRowChanges(nameRows(own), [], nameRows(write('ele eleph')));
  expect(joinRows(own, changes, write('eleph'))).toBe(own);
});

test('who has changed nothing gets the order of the others, and keeps the records of rows that stay', () => {
  // Equal rows are used up in turn: the first cat there gets own[0], the second own[3].
  const own = write('cat - dog cat');
  const adopted = adoptRows(own, write('cow dog cat cat'));
  expect(read([...adopted])).toBe('cow dog cat cat -');
  expect([adopted[1], adopted[2], adopted[3], adopted[4]]).toEqual([own[2], own[0], own[3], own[1]]);
});
