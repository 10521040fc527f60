/*
 * Checks which lyric line counts as sung, which should be in sight, and which picture a line gets.
 */
import { expect, test } from 'vitest';
import { findPicture, followSong } from './followSong.ts';

const lyrics = [
  { text: 'Under the <em>tree</em>', start: 4, end: 8 },
  { text: 'I ride my <em>Bike</em> in the <em>sun</em>', start: 8, end: 12 },
];

// At 7.5 the first line (4 to 8) is still sung, while 7.5 + 1 = 8.5 is past the second line's
// start at 8.
test.each([
  [0, -1, -1],
  [2.8, -1, -1],
  [3.2, -1, 0],
  [7.5, 0, 1],
  [8, 1, 1],
  [12, -1, -1],
])('at %d s, line %d is sung and line %d comes into sight', (position, sung, next) => {
  expect(followSong(lyrics, position)).toEqual({ sung, next });
});

// The order of the picture keys decides, not that of the text: `Bike` stands earlier in the line,
// but `sun` is the first key.
test('a line shows the first of the words that it names', () => {
  const pictures = { sun: 'sun.svg', Bike: 'bike.svg' };
  expect(lyrics.map(({ text }) => findPicture(text, pictures))).toEqual([undefined, 'sun.svg']);
});
