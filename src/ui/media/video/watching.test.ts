/*
 * Runs lists of timed events through `watch` and compares the total. A closing pause at 45 adds
 * the stretch that is still playing.
 */
import { expect, test } from 'vitest';
import type { VideoEvent } from './videoHost.ts';
import { notWatched, watch } from './watching.ts';

// In the second row 0 to 30 and 35 to 45 count, which makes 40; in the third only 20 to 30.
test.each<[number, string, [VideoEvent, number][]]>([
  [0, 'never played', []],
  [
    40,
    'waiting for the network does not count',
    [
      ['play', 0],
      ['bufferstart', 30],
      ['bufferend', 35],
    ],
  ],
  [
    10,
    'neither does a pause, nor buffering in it',
    [
      ['bufferstart', 0],
      ['play', 10],
      ['bufferend', 20],
      ['pause', 30],
      ['bufferstart', 31],
      ['bufferend', 32],
    ],
  ],
  [
    25,
    'what is watched again counts again',
    [
      ['play', 0],
      ['ended', 20],
      ['play', 40],
    ],
  ],
])('%d seconds: %s', (seconds, _rule, events) => {
  const watching = events.reduce((before, [event, at]) => watch(before, event, at), notWatched);
  expect(watch(watching, 'pause', 45).watchedMs).toBe(seconds);
});
