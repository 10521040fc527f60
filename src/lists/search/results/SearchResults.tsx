/*
 * Draws the results of one section in the form that suits their kind, for the overview and the
 * details page alike. Books, methods and groups have cards of their own; the other kinds are first
 * turned into rows by `describeResults`. Presses and changes are not handled here but passed to
 * the handlers of the page, which own the state.
 */
import { BookCard } from '../../../content/shared/books/BookCard.tsx';
import { useMyBooks } from '../../../content/shared/books/useMyBooks.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ListCard } from '../../shared/ListCard.tsx';
import type { FoundBook, SearchResultSection } from '../records.ts';
import type { GroupResultChange } from '../sections.ts';
import type { PressedResult } from '../useSearchEvents.ts';
import { describeResults } from './describeResults.ts';
import { GroupResultCard } from './GroupResultCard.tsx';
import { MethodResultCard } from './MethodResultCard.tsx';

export interface ResultHandlers {
  /** A result is pressed, which opens it. */
  onOpen: (section: SearchResultSection, result: PressedResult) => void;
  /**
   * Called for both directions: `isAdded` is false when the book was taken out.
   */
  onBookChange: (bookId: number, isAdded: boolean) => void;
  onGroupChange: (groupId: number, change: GroupResultChange) => void;
}

/** What a search has found of one kind: books and methods as tiles, all else in rows. */
export function SearchResults({ section, ...handlers }: { section: SearchResultSection } & ResultHandlers) {
  // Binds a result now and reports it on the press, so cards need to know nothing of their
  // section.
  const open = (result: PressedResult) => () => handlers.onOpen(section, result);
  // Switching on `section.search_type` itself lets TypeScript narrow `section.results` to the
  // matching kind in each case.
  switch (section.search_type) {
    case 'books':
      return <FoundBooks books={section.results} open={open} onChange={handlers.onBookChange} />;
    case 'publisher_methods':
      return (
        <div className="cards-wrap">
          <div className="row book-cards">
            {section.results.map((method) => (
              <MethodResultCard key={method.id} method={method} onClick={open(method)} />
            ))}
          </div>
        </div>
      );
    case 'groups':
      return (
        <ul className="card-list group-cards">
          {section.results.map((group) => (
            <GroupResultCard
              key={group.id}
              group={group}
              onClick={open(group)}
              onChange={(change) => handlers.onGroupChange(group.id, change)}
            />
          ))}
        </ul>
      );
    // Here `section` is narrowed to `SectionOfRows`. A new kind without a case above lands here
    // and needs one in `describeResults`.
    default:
      return (
        <ul className="card-list list-cards">
          {describeResults(section).map((row) => (
            <ListCard key={row.id} {...row} isSearchView onClick={open(row)} />
          ))}
        </ul>
      );
  }
}

interface FoundBooksProps {
  books: readonly FoundBook[];
  open: (result: PressedResult) => () => void;
  onChange: ResultHandlers['onBookChange'];
}

/**
 * A component rather than a branch of the switch, because `useMyBooks` is a hook and must not be
 * called conditionally.
 */
function FoundBooks({ books, open, onChange }: FoundBooksProps) {
  const { t } = useTranslation();
  // One call serves all tiles; what it returns is spread into each card.
  const myBooks = useMyBooks(onChange);
  return (
    <div className="cards-wrap">
      <div className="row book-cards">
        {books.map(({ publisher_method_name: name = '', grade_display, edition_number: number, ...book }) => {
          // An edition 4 becomes the translated text for 4. A missing number skips the
          // translation, and `|| undefined` below also turns null or 0 into a missing edition.
          const edition_display = number && t('components.book_card.edition', { number });
          return (
            <BookCard
              key={book.id}
              book={{ ...book, name, book_grade_display: grade_display, edition_display: edition_display || undefined }}
              handleBookAction={open({ id: book.id, title: name })}
              {...myBooks}
            />
          );
        })}
      </div>
    </div>
  );
}
