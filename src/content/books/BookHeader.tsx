/*
 * Draws the head of a book's page, with skeletons standing in for the parts that need the book
 * until it is there. Choosing a level or an edition in `SiblingMenus` changes no state here: it
 * navigates, and the page then loads the book from the new address. `MyBooksControl` gets a
 * sign-up callback on a public page and none elsewhere, and that decides what its add button does.
 */
import { navigateToBook } from '../../core/addresses/openPages.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { Cover } from '../../ui/cards/Cover.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { BackButton } from '../../ui/page/BackButton.tsx';
import { Breadcrumbs } from '../../ui/page/breadcrumbs/Breadcrumbs.tsx';
import { MyBooksControl } from './MyBooksControl.tsx';
import type { LoadedBook } from './reducer.ts';

interface BookHeaderProps {
  /**
   * Missing while the book loads, which is what brings up the skeletons.
   */
  book?: LoadedBook;
  isPublic?: boolean;
  /**
   * Needed only on a public page; without it, a visitor's press on the add button does nothing.
   */
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** The top of a book's page: which one it is, the ways to its siblings, and whether it is among the user's books. */
export function BookHeader({ book, isPublic, setIsOpenRegisterModal }: BookHeaderProps) {
  // Drawn twice below: one copy has the class `hide-xs`, the other `hide-s hide-m hide-l`. The
  // classes complement each other, so a change to one set has to be matched in the other.
  const breadcrumbs = book?.breadcrumbs;
  return (
    <header className="book-header">
      <Breadcrumbs breadcrumbs={breadcrumbs} loading={!book} isPublic={isPublic} className="hide-xs" />
      <BackButton />
      <div className="book-header-main">
        {book ? (
          <Cover classname="medium" coverPicture={book.cover_picture_url} />
        ) : (
          <Skeleton className="cover-skeleton" />
        )}
        <div className="book-header-texts">
          {book ? (
            <h1>
              <CustomLink to={`/methods/${book.publisher_method_id}`}>
                {[book.name, book.book_grade_display, book.edition_display].filter(Boolean).join(' · ')}
              </CustomLink>
            </h1>
          ) : (
            <Skeleton type="title" />
          )}
          <Breadcrumbs breadcrumbs={breadcrumbs} isPublic={isPublic} className="hide-s hide-m hide-l" />
        </div>
      </div>
      <div className="book-header-controls">
        {book ? (
          <>
            <SiblingMenus book={book} />
            <MyBooksControl book={book} onSignUp={isPublic ? () => setIsOpenRegisterModal?.(true) : undefined} />
          </>
        ) : (
          <>
            <Skeleton className="control-skeleton" />
            <Skeleton className="control-skeleton" />
            <Skeleton className="control-skeleton" />
          </>
        )}
      </div>
    </header>
  );
}

/** The other levels and editions of the method. */
function SiblingMenus({ book }: { book: LoadedBook }) {
  const { t } = useTranslation();
  // These come from `findEditions` in the reducer. The editions are the books of the current
  // level, so both menus describe the place of the same book. If the level is not found among the
  // method's grades, `bookGrade`, `bookEditions` and `bookEdition` are all undefined.
  const { name, bookGrades, bookGrade, bookEditions, bookEdition } = book;
  const level = t('components.book_header.dd_level_title');
  const edition = t('components.book_header.dd_edition_title');
  // Choosing a level goes to the first of its books, whatever edition is open now: a level with
  // the books 7 and 9 leads to 7, and a level without books leads nowhere. The entries of the
  // edition menu carry a `book_grade_display` of their own, because the reducer copies it onto
  // each, so that handler can build the whole address from the chosen entry.
  return (
    <>
      <Dropdown
        type="simple"
        options={bookGrades}
        optionValueKey="book_grade_display"
        optionTitleKey="book_grade_display"
        value={bookGrade}
        label={level}
        drawerTitle={level}
        menuHeight="400px"
        onChange={({ book_grade_display, books: [first] }) =>
          first && navigateToBook(first.id, name, book_grade_display, first.edition_display)
        }
      />
      <Dropdown
        type="simple"
        options={bookEditions}
        optionValueKey="id"
        optionTitleKey="edition_display"
        value={bookEdition}
        label={edition}
        drawerTitle={edition}
        onChange={({ id, book_grade_display, edition_display }) =>
          navigateToBook(id, name, book_grade_display, edition_display)
        }
      />
    </>
  );
}
