import { shuffle } from '../../engine/random.ts';

/** The letters of an answer, mixed up. An answer that no order can change stays as it is. */
export function buildPuzzleHint(answer: string, random = Math.random): string {
  // Composed, so that an accent stays on its letter.
  const word = answer.normalize('NFC');
  const letters = [...word];
  if (new Set(letters).size <= 1) return word;
  let hint = word;
  while (hint === word) hint = shuffle(letters, random).join('');
  return hint;
}

/** Capitals and letters with accents stay. */
export function maskVowels(text: string | undefined): string | undefined {
  return text?.normalize('NFC').replace(/[aeiou]/g, '.');
}

/** Of each word its first letter, and a dot for every other one. */
export function buildFirstLetterHint(answer: string): string {
  const maskWord = ([first = '', ...others]: string[]) => `${first}${'.'.repeat(others.length)} `;
  return answer
    .normalize('NFC')
    .trim()
    .split(' ')
    .map((word) => maskWord([...word]))
    .join('');
}
