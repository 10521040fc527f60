/*
 * Checks how answers changed on two devices are joined, given the state that both began with. A
 * capital letter marks a changed answer.
 */
import { expect, test } from 'vitest';
import { joinAnswers } from './joinAnswers.ts';

/**
 * "a b" becomes two answers with the ids 1 and 2.
 */
const read = (texts: string) => texts.split(' ').map((answer, index) => ({ id: index + 1, answer, is_correct: false }));
/**
 * The same without ids, as for the device's own answers and the result.
 */
const write = (texts: string) => read(texts).map(({ id: _id, ...answer }) => answer);

test.each([
  ['each device has changed one', 'a b c', 'a b C', 'A b c', 'A b C'],
  ['both have changed the same one', 'a b', 'B b', 'A b', 'B b'],
  ['both have added one', 'a b', 'a b c', 'a b d', 'a b c d'],
  ['one has removed the last, the other changed the first', 'a b c', 'a b', 'A b c', 'A b'],
  ['the other way round', 'a b c', 'A b c', 'a b', 'A b'],
  ['after one was removed before others, what is here holds', 'a b c', 'b c', 'a B c', 'b c'],
])('%s', (_what, former, own, theirs, joined) => {
  expect(joinAnswers(read(former), write(own), read(theirs))).toEqual(write(joined));
});
