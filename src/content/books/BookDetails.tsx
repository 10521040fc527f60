/*
 * Loads the book that the address names and lays out its page, with skeletons until it has
 * arrived. `useBook` sends the request, empties the store on leaving, and hands out the book only
 * while its id matches the address; the parts of the page all draw from that one value.
 * `useSettledAddress` then brings the address into its present form. A press on an unfinished
 * chapter comes up from `BookChapterList` and opens the modal, whose state is held here.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { getBookSlug, navigateToBook } from '../../core/addresses/openPages.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { LanguageSelector } from '../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { clearBooksDetails, getBookDetails } from './actions.ts';
import { BookChapterList } from './BookChapterList.tsx';
import { BookHeader } from './BookHeader.tsx';
import { DisabledChapterModal } from './DisabledChapterModal.tsx';
import { type LoadedBook, selectLoadedBook } from './reducer.ts';
import { TopicsOfSubject } from './TopicsOfSubject.tsx';
import './bookDetails.css';

/**
 * This can stand above `BookDetails` because function declarations are hoisted; a `const`
 * component would not be initialised yet.
 */
export default withTutorChatModal(BookDetails);

/** A publisher's book: its chapters, the other books of its method, and the way to the subject's topics. */
function BookDetails({ parameters, isPublic, setIsOpenRegisterModal }: PageProps) {
  const book = useBook(parameters.id);
  useSettledAddress(parameters, book);
  const [isChapterMissing, setIsChapterMissing] = useState(false);
  return (
    <PageMain className="book-details" isPublic={isPublic}>
      {book && <BookHead book={book} />}
      <BookHeader book={book} isPublic={isPublic} setIsOpenRegisterModal={setIsOpenRegisterModal} />
      {book ? (
        <>
          <BookChapterList book={book} isPublic={isPublic} onMissingChapter={() => setIsChapterMissing(true)} />
          {book.subject.has_topics && <TopicsOfSubject subject={book.subject} isOfNextBook={book.type === 'next'} />}
        </>
      ) : (
        <div className="chapter-rows" aria-hidden="true">
          <SkeletonList count={6} customEl={<Skeleton type="card" className="chapter-row-skeleton" />} />
        </div>
      )}
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
      <DisabledChapterModal
        isOpen={isChapterMissing}
        subject={book?.subject}
        onClose={() => setIsChapterMissing(false)}
      />
    </PageMain>
  );
}

function useBook(id?: string) {
  const dispatch = useDispatch();
  useEffect(() => {
    // The former address of a book has its number elsewhere, and is replaced.
    if (!id) return;
    dispatch(getBookDetails(id));
    // The cleanup runs on unmounting and also before the effect runs for another id, so the store
    // is emptied first and the next request starts after that.
    return () => void dispatch(clearBooksDetails());
  }, [dispatch, id]);
  // The address gives its id as text, so the book's id is turned into text for the comparison: 42
  // matches `'42'`. Without a book the left side is the text `'undefined'`, which does not equal a
  // missing id.
  const book = useSelector(selectLoadedBook);
  // The former book stands until the page has said that it has gone.
  return String(book?.id) === id ? book : undefined;
}

/** A book's address has its name, level and edition. */
function useSettledAddress({ bookId, bookName = '' }: PageProps['parameters'], book?: LoadedBook) {
  useEffect(() => {
    // Each part is encoded on its own, so a slash in the name cannot add a segment: id 12 and name
    // `a/b` give `/books/12/a%2Fb`.
    if (bookId) navigateReplace(`/books/${[bookId, bookName].map(encodeURIComponent).join('/')}`);
  }, [bookId, bookName]);
  useEffect(() => {
    // `findEditions` in the reducer leaves the edition undefined when no entry of the method has
    // the book's grade and id. The address then stays as it is.
    if (!book?.bookEdition) return;
    const parts = [book.name, book.book_grade_display, book.bookEdition.edition_display] as const;
    // The effect runs again when `bookName` changes, so an address that already has the right slug
    // must not lead to another navigation.
    if (getBookSlug(...parts) !== bookName) navigateToBook(book.id, ...parts);
  }, [bookName, book]);
}

function BookHead({ book }: { book: LoadedBook }) {
  // A grade or edition that is undefined reaches the title as empty text.
  const { name: methodTitle, book_grade_display: bookGradeDisplay = '', edition_display: editionDisplay = '' } = book;
  return (
    <HelmetWrapper
      title="titles.book_details"
      titleProps={{ methodTitle, bookGradeDisplay, editionDisplay }}
      description={book.type === 'next' ? 'meta_descriptions.next_book_details' : 'meta_descriptions.book_details'}
      descProps={{ methodTitle }}
      noIndex={book.no_index}
    />
  );
}
