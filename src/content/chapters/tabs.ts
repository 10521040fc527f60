import type { Translate } from '../../core/translation/keys.ts';
import { localizePath } from '../../core/translation/languages.ts';
import type { Chapter } from '../records.ts';
import { getChapterPath } from '../shared/paths.ts';

/** The tabs of a chapter. Their numbers stay the same whichever of them there are. */
export const getChapterTabs = (t: Translate, hideSummary = false, hideTest = false) => [
  { title: t('chapter_details.tabs.paragraphs'), value: '', index: 0 },
  ...(hideSummary ? [] : [{ title: t('chapter_details.tabs.summary'), value: 'summary', index: 1 }]),
  ...(hideTest ? [] : [{ title: t('chapter_details.tabs.test'), value: 'test', index: 2 }]),
];

/** What a chapter has besides its exercises. One that belongs to a single method may lack both. */
export const getChapterParts = ({ is_method_specific, has_summary, has_tests }: Chapter) => ({
  hasSummary: !is_method_specific || Boolean(has_summary),
  hasTest: !is_method_specific || Boolean(has_tests),
});

/** The tabs that lead somewhere. A single one needs no bar, and neither does a book that has only word lists. */
export function getChapterTabLinks(chapter: Chapter, t: Translate) {
  const { hasSummary, hasTest } = getChapterParts(chapter);
  const tabs = getChapterTabs(t, !hasSummary, !hasTest);
  if (chapter.book_type !== 'next' || tabs.length < 2) return false;
  return tabs.map((tab) => ({ ...tab, link: localizePath(getChapterPath(chapter.id, chapter, tab.value)) }));
}
