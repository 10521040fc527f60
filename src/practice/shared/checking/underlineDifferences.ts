import { escapeHtml } from '../../../core/text/html.ts';

/** HTML of a text in which the characters that differ from the other text, place by place, are underlined. */
export function underlineDifferences(text: string | undefined, other: string | undefined): string {
  if (!text || !other) return '';
  const otherCharacters = splitCharacters(other);
  return splitCharacters(text)
    .map((character, place) =>
      character === otherCharacters[place]
        ? escapeHtml(character)
        : `<span class="underline">${escapeHtml(character)}</span>`,
    )
    .join('');
}

function splitCharacters(text: string): string[] {
  return [...text.normalize('NFC').trim()];
}
