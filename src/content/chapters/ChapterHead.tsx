/*
 * Fills the page's title and meta description from translation keys that end in the tab's name:
 * 'chapter_details_test' gives titles.chapter_details_test and
 * meta_descriptions.chapter_details_test. A further value of page therefore needs a text under
 * both.
 */
import { getChapterName } from '../../core/text/titles.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import type { Chapter } from '../records.ts';

interface ChapterHeadProps {
  chapter: Chapter;
  /** Which tab shows. */
  page: 'chapter_details' | 'chapter_details_summary' | 'chapter_details_test';
}

export function ChapterHead({ chapter, page }: ChapterHeadProps) {
  const chapterTitle = getChapterName(chapter.title, chapter.title_number);
  // These names are the placeholders that the title receives; the description gets only the first
  // of them.
  const { book_name: methodName, book_grade_display: bookGradeDisplay, book_edition_number: editionDisplay } = chapter;
  return (
    <HelmetWrapper
      title={`titles.${page}`}
      titleProps={{ chapterTitle, methodName, bookGradeDisplay, editionDisplay }}
      description={`meta_descriptions.${page}`}
      descProps={{ chapterTitle, methodName }}
      noIndex={chapter.no_index}
    />
  );
}
