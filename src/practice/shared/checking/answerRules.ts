import { PUNCTUATION_CHARACTERS } from '../../../core/constants.ts';
import type { AnswerRules } from './records.ts';

const APOSTROPHE_LOOK_ALIKES = /[\u2018\u2019\u201b\u2032\u02b9\u02bb-\u02bf]/g;
/** Soft hyphens and the like, which get into a list when words are pasted. */
const INVISIBLE_CHARACTERS = /[\u00ad\u200b-\u200f\u2060]/g;
export const PUNCTUATION = new RegExp(`[\\${PUNCTUATION_CHARACTERS.join('\\')}]`, 'g');
const COMBINING_MARKS = /[\u0300-\u036f]/g;
const SPECIAL_LETTER_PATTERN = /[ßẞæÆœŒ]/g;
const SPECIAL_LETTER_FOLDING: Record<string, string> = { ß: 'ss', ẞ: 'SS', æ: 'ae', Æ: 'AE', œ: 'oe', Œ: 'OE' };

/** The text without what does not count: capitals, punctuation or diacritics, by the rules of the run. */
export function applyAnswerRules(text: string, { capitals, punctuation, diacritics }: AnswerRules): string {
  const counted = foldCaseUnlessSensitive(punctuation ? text : removePunctuation(text), capitals);
  return diacritics ? counted : foldDiacritics(counted);
}

/** Trimmed and with one kind of apostrophe. Letters are composed too: some keyboards send "é" as "e" and an accent. */
export function normalizeApostrophes(value: unknown): string {
  return String(value ?? '')
    .normalize('NFC')
    .trim()
    .replace(APOSTROPHE_LOOK_ALIKES, "'");
}

/** Undoes what phones and word processors replace while typing, such as quotes, dashes and dots. */
export function normalizeTyped(value: unknown): string {
  return normalizeApostrophes(value)
    .replace(INVISIBLE_CHARACTERS, '')
    .replace(/[´`]/g, "'")
    .replace(/[“”„]/g, '"')
    .replace(/[\u2010-\u2015\u2212]/g, '-')
    .replaceAll('…', '...')
    .replace(/\s+/g, ' ')
    .trim();
}

function removePunctuation(text: string): string {
  return text.replace(PUNCTUATION, '');
}

export function foldCaseUnlessSensitive(text: string, capitals: boolean | undefined): string {
  return capitals ? text : text.toLowerCase();
}

function foldDiacritics(text: string): string {
  return text
    .normalize('NFD')
    .replace(COMBINING_MARKS, '')
    .replace(SPECIAL_LETTER_PATTERN, (letter) => SPECIAL_LETTER_FOLDING[letter] ?? letter);
}
