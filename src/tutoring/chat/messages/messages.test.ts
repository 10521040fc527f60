/*
 * Checks the pure functions below the chat: how a tutor message splits into texts and button
 * groups, how the list of messages grows, and which divider stands between two messages. The
 * action lists are made with JSON.stringify, which gives them the closed, one-line form that the
 * markup patterns look for.
 */
import { expect, test } from 'vitest';
import { hideOpenActions, readMessage } from './markup.ts';
import { addQuestion, findTutorsLastWords, getDivider, readHistory, showReply } from './messages.ts';

const check = { type: 'CHECK_KNOWLEDGE', action: 'BUTTON', text: 'Test me' };
const practise = { type: 'PRACTICE_TOPIC', text: 'Practise', param: { topic_id: 3, stream_id: null } };
const list = (...actions: object[]) => JSON.stringify(actions);

// Two cases stay text for different reasons: [{a: 1}] fits the pattern but is no JSON, while the
// list over two lines never fits, as a dot in the pattern does not match a line break.
test.each([
  ['words alone', 'Hello\n', ['Hello']],
  ['words and buttons', `Ready? ${list(check)}`, ['Ready?', [check]]],
  [
    'two groups in place',
    `${list(check)} or ${list(check, practise)}\nGood luck`,
    [[check], 'or', [check, practise], 'Good luck'],
  ],
  ['what only looks like buttons', `Write [{a: 1}] and ${list(check)}`, ['Write [{a: 1}] and', [check]]],
  ['entries that are no buttons', `Hm ${list({ type: 'CLOSE' }, check)} ${list({ type: 'CLOSE' })}`, ['Hm', [check]]],
  ['a list over two lines', 'See [{"type":\n"CLOSE"}]', ['See [{"type":\n"CLOSE"}]']],
  ['a record in place of a text', { a: 1 }, ['{"a":1}']],
])('a message shows %s', (_case, message, blocks) => expect(readMessage(message)).toEqual(blocks));

test('buttons wait until they have come as a whole', () => {
  const text = `A [note] ${list(check)}`;
  const start = text.indexOf('[{');
  // Tries each unfinished beginning of the list, from nothing to all but its last bracket.
  // "[note]" stays, because an open list is "[" at the very end or "[" followed by "{".
  for (let end = start; end < text.length; end++) expect(hideOpenActions(text.slice(0, end))).toBe('A [note] ');
  expect(hideOpenActions(`${text} and more [{`)).toBe(`${text} and more `);
});

const said = { added_on: '2026-05-12T10:00:00Z', session_id: 's' };
const reply = { ...said, id: 'r', show_divider: false };
const history = readHistory([
  { ...said, chat_log_id: 1, chat_log: { user: 'Why?', assistant: 'Because.' } },
  { ...said, chat_log_id: 2, chat_log: { assistant: 'Oh no' }, is_error: true },
]);

test('a reply grows in one bubble, below the question', () => {
  let messages = addQuestion(history, { id: 'q', message: 'And now?', added_on: said.added_on });
  // Both texts carry the id "r", so the second replaces the first; "r2" below opens a new bubble.
  for (const text of ['Now', 'Now then']) messages = showReply(messages, { ...reply, text });
  messages = showReply(messages, { ...reply, id: 'r2', text: 'More' });
  expect(messages.map(({ id, message, session_id }) => [id, message, session_id])).toEqual([
    ['user1', 'Why?', 's'],
    ['ai1', 'Because.', 's'],
    ['ai2', 'Oh no', 's'],
    ['q', 'And now?', 's'],
    ['r', 'Now then', 's'],
    ['r2', 'More', 's'],
  ]);
  // The search runs from the end and passes over "Oh no", which is marked as an error.
  expect(findTutorsLastWords(history)).toBe('Because.');
});

/**
 * Months count from 0, so 2 is March. The times are local, as are the midnights that getDivider
 * compares.
 */
const at = (day: number, hour = 12, minute = 0) => new Date(2026, 2, day, hour, minute).toISOString();
test.each([
  ['two minutes over midnight', at(29, 23, 59), at(30, 0, 1), false, 'today'],
  ['the night on which clocks change', at(28), at(29, 0, 30), false, 'yesterday'],
  ['longer ago', at(9), at(12), false, '12 March 2026'],
  ['the same day', at(30, 9), at(30), false, undefined],
  ['a new talk on the same day', at(30, 9), at(30), true, 'line'],
])('the divider for %s', (_case, before, added_on, show_divider, expected) => {
  const [first, second] = [before, added_on].map((time) => ({
    ...reply,
    type: 'ai' as const,
    message: '',
    added_on: time,
  }));
  // The present is fixed at 15:00 on 30 March, so the results do not depend on when the test runs.
  if (first && second) expect(getDivider({ ...second, show_divider }, first, new Date(at(30, 15)))).toBe(expected);
});
