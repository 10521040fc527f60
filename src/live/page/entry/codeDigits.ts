export const codeLength = 6;

const places = Array.from({ length: codeLength }, (_, index) => index);

/** One text for each box, empty where nothing stands. */
export const splitCode = (code = '') => places.map((place) => code[place] ?? '');

/**
 * The digits after typing or pasting into a box. A whole code fills all boxes; of anything else the first new digit stays,
 * also when what stood there was not selected.
 */
export function typeDigit(digits: readonly string[], place: number, text: string): string[] {
  const typed = text.replace(/\D/g, '');
  const isBesideFormer = typed.length > 1 && typed.length !== codeLength;
  const added = isBesideFormer ? typed.replace(digits[place] ?? '', '') : typed;
  return added.length === codeLength ? splitCode(added) : digits.with(place, added[0] ?? '');
}
