/*
 * Times checkWordAnswer, first on ordinary answers in bulk, then once on each of some extreme
 * expected answers. The results of the checks are ignored.
 */
import { checkWordAnswer } from '../../src/practice/shared/checking/checkWordAnswer.ts';
import { reportTime } from '../reportTime.ts';

const cases = [
  ['de auto', 'de (het) auto'],
  ['it’s raining', "It's raining!"],
  ['hallo', 'hello / bye / ciao'],
  ['aeble', 'Æble'],
  ['a long wrong answer, typed in full', 'the right answer / another one (that is long) / the last of them'],
] as const;

const started = performance.now();
// 2000 rounds of five cases make the 10,000 in the label below, so these change together.
for (let round = 0; round < 2000; round++)
  for (const [answer, expected] of cases)
    checkWordAnswer(answer, expected, { capitals: false, punctuation: false, diacritics: false });
reportTime('10,000 answer checks', performance.now() - started, 250);

/* Words that somebody might write to see what happens. */
const choices = Array.from({ length: 30 }, (_, index) => `choice ${index}`).join('/');
/**
 * Four brackets of thirty choices have 30 × 30 × 30 × 30 = 810,000 combinations, so a check that
 * tried them one by one would show here.
 */
const words = {
  'many brackets': Array(200).fill('(to) go').join(' '),
  'four brackets of thirty choices': Array(4).fill(`(${choices})`).join(' go '),
  'many alternatives': Array(500).fill('(a) b').join('/'),
  'open brackets': '('.repeat(1000),
};
for (const [what, word] of Object.entries(words)) {
  const before = performance.now();
  checkWordAnswer('something else', word, { capitals: false, punctuation: false, diacritics: false });
  reportTime(`one answer check, ${what}`, performance.now() - before, 50);
}
