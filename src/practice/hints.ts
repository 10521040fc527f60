import { EXERCISE_CONSTANTS } from './exerciseConstants.ts';

/** The letters of an answer, mixed up. An answer that no order can change stays as it is. */
export function buildPuzzleHint(answer: string, random = Math.random): string {
  // Composed, so that an accent stays on its letter.
  const word = answer.normalize('NFC');
  if (word === '' || hasSingleDistinctCharacter(word)) return word;
  let hint = word;
  while (hint === word) hint = shuffleLetters(word, random);
  return hint;
}

export function shuffleLetters(text: string, random = Math.random): string {
  const letters = [...text];
  const shuffled: string[] = [];
  while (letters.length > 0) shuffled.push(...letters.splice(Math.floor(random() * letters.length), 1));
  return shuffled.join('');
}

export function hasSingleDistinctCharacter(text: string): boolean {
  return new Set(text).size === 1;
}

export function maskVowels(text: string | undefined): string | undefined {
  return text?.normalize('NFC').replace(/./gu, (letter) => (EXERCISE_CONSTANTS.VOWELS.includes(letter) ? '.' : letter));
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
