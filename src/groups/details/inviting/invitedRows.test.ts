/*
 * Checks the pure functions behind the invitation fields: the error of each row, the final list of
 * invited people, and the splitting of pasted text.
 */
import { expect, test } from 'vitest';
import { checkRows, listInvited, pasteRows } from './invitedRows.ts';

/**
 * The id equals the text, so '' points at the empty row in the paste test.
 */
const row = (value: string, isDemanded = false) => ({ id: value, value, isDemanded });

test('a row says what is wrong with it, as long as it holds that text', () => {
  const rows = [row('nobody'), row(' nobody@school.test '), row('sem'), row('', true), row('')];
  expect(checkRows(rows, ['nobody', 'nobody@school.test']).map(({ error }) => error)).toEqual([
    'user_name_not_found',
    'email_not_found',
    undefined,
    'field_error',
    undefined,
  ]);
});

// 'sem@school' does not pass isEmail and so counts as a user name. Of two spellings of one address
// the later one is kept.
test('addresses and user names are told apart, without blanks and repetitions', () =>
  expect(
    listInvited([row(' Emma@pelmora.test'), row('emma@pelmora.test'), row('sem'), row('sem '), row('sem@school')]),
  ).toEqual({
    emails: ['emma@pelmora.test'],
    usernames: ['sem', 'sem@school'],
  }));

// A line break at the end yields an empty piece, which is dropped; one name with such a break is
// still one name.
test.each([
  ['emma@pelmora.test\r\nsem@pelmora.test\n', ['noor', 'emma@pelmora.test', 'sem@pelmora.test']],
  ['emma@pelmora.test; sem', ['noor', 'emma@pelmora.test', 'sem']],
  ['emma@pelmora.test\n', undefined],
])('%j is pasted into fields of its own, unless it is one name', (text, values) =>
  expect(pasteRows([row('noor'), row('')], '', text)?.map(({ value }) => value)).toEqual(values),
);
