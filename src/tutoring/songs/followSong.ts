import type { LyricLine } from './records.ts';

/** The line that is sung, and the one to have in sight: the next line already a second before it begins. */
export function followSong(lyrics: readonly LyricLine[], position: number) {
  if (position <= 0) return { sung: -1, next: -1 };
  return {
    sung: lyrics.findIndex(({ start, end }) => start <= position && position < end),
    next: lyrics.findLastIndex(({ start, end }) => start <= position + 1 && position < end),
  };
}

/** The picture of the first word of the song that the line names. */
export function findPicture(text: string, wordImages: Record<string, string>) {
  const line = text.toLowerCase();
  const word = Object.keys(wordImages).find((word) => line.includes(word.toLowerCase()));
  return word && wordImages[word];
}
