import { t } from '../translation/translation.ts';
import { dropHalfCharacters } from './encodeText.ts';

const longestTitle = 64;

/** A title as part of an address. Only what would end or split the address goes; accents stay. */
export function slugify(text?: string | null) {
  return (text ?? '')
    .replace(/[%#]/g, '')
    .trim()
    .replace(/[ /\\]/g, '-')
    .replace(/[.?]/g, '')
    .toLowerCase();
}

/** A title as it stands in the address of its page, decoded; "-" when nothing of it can stand there. */
export const getSlug = (title?: string | null) => dropHalfCharacters(slugify(title)) || '-';

export function truncateText(text?: string | null) {
  const characters = [...(text ?? '')];
  return characters.length > longestTitle ? `${characters.slice(0, longestTitle).join('')}...` : characters.join('');
}

type ChapterNumber = number | string | null;

export function getChapterName(name?: string | null, number?: ChapterNumber) {
  return name || `${t('general.chapter')} ${isGiven(number) ? number : t('general.not_applicable')}`;
}

/** The name with the chapter's number before it. */
export function formatChapterTitle(name?: string | null, number?: ChapterNumber) {
  return name && isGiven(number) ? `${number} · ${name}` : getChapterName(name, number);
}

const isGiven = (number?: ChapterNumber) => number !== undefined && number !== null && number !== '';
