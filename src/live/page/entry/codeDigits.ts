export const codeLength = 6;

const places = Array.from({ length: codeLength }, (_, index) => index);

/** One text for each box, empty where nothing stands. */
export const splitCode = (code = '') => places.map((place) => code[place] ?? '');

/** The digits after typing or pasting into a box. A whole code fills all boxes; of anything else the first digit stays. */
export function typeDigit(digits: readonly string[], place: number, text: string): string[] {
  const typed = text.replace(/\D/g, '');
  return typed.length === codeLength ? splitCode(typed) : digits.with(place, typed[0] ?? '');
}
