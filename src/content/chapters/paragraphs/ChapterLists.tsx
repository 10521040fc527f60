/*
 * Chooses between two sources of word lists by the type of book. Any type but 'next' shows
 * core_lists alone, without a heading; 'next' shows the highlighted lists and puts the others
 * behind a button that opens and closes them.
 */
import { useKept } from '../../../core/addresses/kept.ts';
import { isHeadlessChrome } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ListCards } from '../../../lists/shared/ListCards.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import type { Chapter } from '../../records.ts';

/** The word lists of a chapter: those that belong to it, and on request others that suit it. */
export function ChapterLists({ chapter, isPublic }: { chapter: Chapter; isPublic?: boolean }) {
  const { t } = useTranslation();
  // In headless Chrome the other lists start open, unless a kept value says otherwise.
  const [isExpanded, setIsExpanded] = useKept('otherLists', isHeadlessChrome());
  const { lists, core_lists = [] } = chapter;
  if (chapter.book_type !== 'next') return <ListCards lists={core_lists} isPublic={isPublic} />;

  // Missing lists count as two empty ones, so past this line lists exists and can be taken apart.
  // With 0 highlighted and 3 others the section still shows, and its button counts 3.
  if (!lists?.highlighted.length && !lists?.other.length) return null;
  const { highlighted, other } = lists;
  return (
    <section className="chapter-section">
      <h2>{t('chapter_details.paragraphs.lists_section_title')}</h2>
      <ListCards lists={highlighted} isPublic={isPublic} />
      {isExpanded && <ListCards lists={other} isPublic={isPublic} />}
      {other.length > 0 && (
        <Button
          type="link"
          color="purple"
          btnType="button"
          className="expand-more-btn"
          iconName="expand-more"
          tabIndex={0}
          active={isExpanded}
          title={t('chapter_details.paragraphs.expand_more_lists_btn', { listLength: other.length })}
          onClick={() => setIsExpanded(!isExpanded)}
        />
      )}
    </section>
  );
}
