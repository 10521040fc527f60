/** What each character of a mask stands for; any other character stands for itself. */
export type FormatCharacters = Record<string, { validate: (character: string) => boolean }>;

const usualCharacters: FormatCharacters = {
  '1': { validate: (character) => /\d/.test(character) },
  a: { validate: (character) => /\p{L}/u.test(character) },
  '*': { validate: (character) => /[\p{L}\d]/u.test(character) },
};

/** Puts typed text into the form of a mask, as far as it reaches: "31122026" in "11-11-1111" gives "31-12-2026". */
export function applyMask(text: string, mask: string, formatCharacters: FormatCharacters = {}) {
  const formats = { ...usualCharacters, ...formatCharacters };
  const typed = [...text];
  let result = '';
  for (const place of mask) {
    const format = formats[place];
    if (!format) {
      if (typed[0] === place) typed.shift();
      if (typed.length === 0) break;
      result += place;
      continue;
    }
    while (typed[0] !== undefined && !format.validate(typed[0])) typed.shift();
    const fitting = typed.shift();
    if (fitting === undefined) break;
    result += fitting;
  }
  return result;
}
