/*
 * Turns the chapters of a loaded book into rows, and picks the kind of row by the book's `type`.
 * Core chapters become accordions that hold their lists, so the user stays on the page; the others
 * become rows that lead away from it. The exception is a draft the user has no access to: its row
 * is a button whose press goes up through `onMissingChapter`, and the parent decides what to show.
 */
import { getChapterName } from '../../core/text/titles.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { ListCards } from '../../lists/shared/ListCards.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Label } from '../../ui/kit/base/Label.tsx';
import { KeptAccordion } from '../../ui/page/KeptAccordion.tsx';
import type { BookChapter, CoreChapter } from '../records.ts';
import { getChapterPath } from '../shared/paths.ts';
import type { LoadedBook } from './reducer.ts';

interface BookChapterListProps {
  book: LoadedBook;
  isPublic?: boolean;
  /** The user has pressed a chapter that is not finished yet. */
  onMissingChapter: () => void;
}

/** A "core" book has word lists in its chapters, any other one leads to their pages. */
export function BookChapterList({ book: { type, chapters }, isPublic, onMissingChapter }: BookChapterListProps) {
  // Without chapters not even the empty container is drawn.
  if (chapters.length === 0) return null;
  // The casts in both branches rest on this test alone. TypeScript does not check them, so a new
  // book type with chapters of another shape needs its own branch here.
  if (type === 'core')
    return (
      <div className="chapter-rows">
        {(chapters as CoreChapter[]).map((chapter, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: these chapters have no identity, and their names may repeat
          <CoreChapterAccordion key={index} name={`chapter ${index}`} chapter={chapter} isPublic={isPublic} />
        ))}
      </div>
    );
  return (
    <ul className="chapter-rows">
      {(chapters as BookChapter[]).map((chapter) => (
        <li key={chapter.id}>
          <BookChapterRow chapter={chapter} onMissingChapter={onMissingChapter} />
        </li>
      ))}
    </ul>
  );
}

/**
 * The name comes from the position, so the first chapter is `chapter 0`, and two chapters with the
 * same title still differ. A chapter without lists stays visible as a disabled accordion.
 */
function CoreChapterAccordion({
  name: place,
  chapter,
  isPublic,
}: {
  name: string;
  chapter: CoreChapter;
  isPublic?: boolean;
}) {
  const { t } = useTranslation();
  const { name, list_count_display, lists } = chapter;
  return (
    <KeptAccordion
      name={place}
      bordered
      className="core-chapter"
      disabled={lists.length === 0}
      section={
        <div className="core-chapter-header">
          <h2>{name}</h2>
          <span>{list_count_display}</span>
        </div>
      }
      content={
        <ListCards
          lists={lists}
          showHeader
          columnsTitle={getBookDetailsColumns(t)}
          isBookLists
          isPublic={isPublic}
          dateColumnKey="last_practiced_display"
        />
      }
    />
  );
}

/**
 * A plain function may not call hooks, so the component passes in its own `t`.
 */
const getBookDetailsColumns = (t: Translate) => [
  t('book_details.header.columns.subject'),
  t('book_details.header.columns.title'),
  t('book_details.header.columns.paragraph'),
  t('book_details.header.columns.number'),
];

function BookChapterRow({ chapter, onMissingChapter }: { chapter: BookChapter; onMissingChapter: () => void }) {
  const { t } = useTranslation();
  const { id, title, title_number, display_draft_label: isDraft, accessible_by_current_user: isAccessible } = chapter;
  // Shared by the button and the link below, so that a row has the same content either way. A
  // chapter with a missing or empty `title_number` gets a dash in the number's place.
  const content = (
    <>
      <span className="chapter-number">{title_number || '—'}</span>
      <span className="chapter-name">{getChapterName(title, title_number)}</span>
      {isDraft && <Label title={t('subject_book_details.disable_chapter_label')} color="grey" className="hide-xs" />}
      <Icon name="chevron-right" />
    </>
  );
  // One of the two conditions is enough for the `disabled` class, but it takes both to lose the
  // link below. A draft that the user may open therefore has the class and is still a link, and so
  // is a finished chapter that the user may not open.
  const className = joinClasses('chapter-row', (isDraft || !isAccessible) && 'disabled');
  if (isDraft && !isAccessible)
    return (
      <button type="button" className={className} onClick={onMissingChapter}>
        {content}
      </button>
    );
  return (
    <CustomLink to={getChapterPath(id, chapter)} className={className}>
      {content}
    </CustomLink>
  );
}
