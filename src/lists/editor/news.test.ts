/*
 * Judges the same news three times: while somebody types in the open cell, during a pause, and
 * with no cell open. The pairs that arrived are compared where the news may show in a pause.
 */
import { expect, test } from 'vitest';
import type { Edits } from './listForm.ts';
import { findArrived, judgeNews } from './news.ts';
import { createRow } from './rows.ts';

/**
 * The word doubles as the id, so a pair keeps its identity when it moves between lists.
 */
const readRows = (words: string) => words.split(' ').map((word) => ({ ...createRow([word, '']), id: word }));
const first = { id: 1, name: 'Dutch', locale: { id: 10, code: 'nl' } };

/** Of the pairs "dog cat cow", "cat" has the open cell. */
test.each<[event: string, rows: string, others: Edits, whileTyping: string, inPause: string, arrived?: string[]]>([
  ['nothing', 'dog cat cow', {}, 'nothing new', 'nothing new'],
  ['a title', 'dog cat cow', { title: 'Animals' }, 'waits', 'shows'],
  ['another language', 'dog cat cow', { first }, 'waits', 'waits'],
  ['pairs before and after', 'ant dog cat hen cow', {}, 'waits', 'shows', ['hen']],
  ['the open pair removed', 'dog cow', {}, 'waits', 'waits'],
  ['the next pair moved to the top', 'cow dog cat', {}, 'waits', 'waits'],
])('%s from elsewhere disturbs nobody who writes', (_event, words, others, whileTyping, inPause, arrived = []) => {
  const former = readRows('dog cat cow');
  const rows = readRows(words);
  // Rows are named as a change only if they differ, as in the edits that editTowards returns.
  const changes = words === 'dog cat cow' ? others : { ...others, rows };
  const news = { changes, former, rows, openRow: 'cat' };
  expect(judgeNews({ ...news, isTyping: true })).toBe(whileTyping);
  expect(judgeNews({ ...news, isTyping: false })).toBe(inPause);
  // Both "ant" and "hen" are new, but only "hen" stands behind the open "cat".
  if (inPause === 'shows') expect(findArrived(news)).toEqual(arrived);
  // Without an open cell, there is nobody to disturb.
  const alone = whileTyping === 'waits' ? 'shows' : whileTyping;
  expect(judgeNews({ ...news, openRow: undefined, isTyping: true })).toBe(alone);
});
