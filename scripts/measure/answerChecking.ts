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
for (let round = 0; round < 2000; round++)
  for (const [answer, expected] of cases)
    checkWordAnswer(answer, expected, { capitals: false, punctuation: false, diacritics: false });
reportTime('10,000 answer checks', performance.now() - started, 250);
