import type { WordSuggestions } from './actions.ts';

/** Each cell has one entry, its newest. */
export function mergeWordSuggestions(list: readonly WordSuggestions[], entry: WordSuggestions): WordSuggestions[] {
  const place = list.findIndex(({ id, column }) => id === entry.id && column === entry.column);
  return place < 0 ? [...list, entry] : list.with(place, { ...list[place], ...entry });
}

/** Stand in texts whose bytes were read in the wrong way, and now and then in correct ones. */
const suspects = /[Ã¤¶¼\u009f]/;

/** Some dictionaries of the server hold UTF-8 that was read as Latin-1: "KÃ¤se" for "Käse". */
export function repairMisdecodedUtf8(text: string): string {
  const units = Array.from({ length: text.length }, (_, index) => text.charCodeAt(index));
  if (!suspects.test(text) || units.some((unit) => unit > 0xff)) return text;
  try {
    const repaired = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(Uint8Array.from(units));
    return suspects.test(repaired) ? text : repaired;
  } catch {
    // It was correct all along, such as "NÃO".
    return text;
  }
}
