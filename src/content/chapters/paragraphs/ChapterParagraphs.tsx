/*
 * Lays out a chapter's topics either as one flat list or as an accordion row for each paragraph.
 * The choice is made once for the whole chapter, from the shape of its paragraphs. The heading
 * appears only when the chapter has word lists too, so that the two sections can be told apart.
 */
import { memo } from 'react';
import { useIsMobile } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { KeptAccordion } from '../../../ui/page/KeptAccordion.tsx';
import type { Chapter, Paragraph } from '../../records.ts';
import { TopicItems } from '../../shared/topics/TopicItems.tsx';

/** The topics of a chapter by paragraph; in one list where each paragraph is a topic of the same name. */
export function ChapterParagraphs({ chapter, paragraphs }: { chapter: Chapter; paragraphs: readonly Paragraph[] }) {
  const { t } = useTranslation();
  const { book_id: bookId, lists } = chapter;
  // A single paragraph with two topics, or with a topic of another title, puts the whole chapter
  // into rows. An empty array also passes every and would give an empty flat list, but PracticeTab
  // draws this component only with at least one paragraph.
  const isCombined = paragraphs.every(({ title, topics }) => topics.length === 1 && topics[0]?.title === title);
  return (
    <section className="chapter-section">
      {lists?.highlighted.length || lists?.other.length ? (
        <h2>{t('chapter_details.paragraphs.paragraphs_section_title')}</h2>
      ) : null}
      {isCombined ? (
        <div className="combined-topics-list">
          <TopicItems topics={paragraphs.flatMap(({ topics }) => topics)} bookId={bookId} />
        </div>
      ) : (
        paragraphs.map((paragraph) => <ParagraphRow key={paragraph.id} paragraph={paragraph} bookId={bookId} />)
      )}
    </section>
  );
}

/**
 * memo compares props by identity, so a row is skipped only while the store keeps the same
 * paragraph object.
 */
const ParagraphRow = memo(function ParagraphRow({ paragraph, bookId }: { paragraph: Paragraph; bookId: number }) {
  const { t } = useTranslation();
  const { title, title_number, topics, topics_count: topicsCount, topics_practiced_count } = paragraph;
  // The hook is the condition itself and so runs on each render, as hooks must; only the
  // translation key depends on its result.
  const progress = useIsMobile() ? 'summary_item_progress_mobile' : 'summary_item_progress';
  return (
    <KeptAccordion
      name={`paragraph ${paragraph.id}`}
      className="paragraph-accordion"
      disabled={!topics.length}
      section={
        <div className="paragraph-header">
          <span className="paragraph-number">{title_number || '—'}</span>
          <h3>{title}</h3>
          <span className="paragraph-progress">
            {t(`chapter_details.paragraphs.${progress}`, { practicesTopicsCount: topics_practiced_count, topicsCount })}
          </span>
        </div>
      }
      content={<TopicItems topics={topics} bookId={bookId} />}
    />
  );
});
