import { randomInt } from '../../core/random.ts';

/** Returns a number from 0 up to, but not including, 1: `Math.random`, or a seeded source in tests. */
export type Random = () => number;

/** Every order is equally likely. The list itself stays as it is. */
export function shuffle<Entry>(list: readonly Entry[], random: Random): Entry[] {
  const shuffled = [...list];
  for (let last = shuffled.length - 1; last > 0; last--) {
    const other = randomInt(0, last, random);
    [shuffled[last], shuffled[other]] = [shuffled[other] as Entry, shuffled[last] as Entry];
  }
  return shuffled;
}
