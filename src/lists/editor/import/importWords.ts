import type { ImportedPair } from '../actions.ts';

/** "1": a tab stands between the two words; "2": an equals sign with blanks. */
export type ImportMode = '1' | '2';

/** The lines of a text from any system. */
export const splitImportLines = (text: string) => text.split(/\r\n|\r|\n/);

/** One pair for each line, of its first two fields. They stay as they are, blanks included. */
export function splitImportColumns(mode: ImportMode, lines: readonly string[]): ImportedPair[] {
  const separator = mode === '1' ? '\t' : ' = ';
  return lines.map((line) => {
    const [first = '', second = ''] = line.split(separator, 2);
    return { words: [first, second] };
  });
}

export const isRecognised = ({ words }: ImportedPair) => words.every(Boolean);
