/*
 * Draws the books in one of three forms: a button to add the first, a wide card for a single one,
 * or a grid with a button below it for two or more. The books come from the parent, so a removal
 * shows here only when the recent lists have been loaded anew.
 */
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { getRecentLists } from '../../../lists/dashboard/actions.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import type { Subject, SubjectBook } from '../../records.ts';
import { BookCard } from '../../shared/books/BookCard.tsx';
import { useMyBooks } from '../../shared/books/useMyBooks.ts';
import { useSubjectActions } from '../useSubjectActions.ts';
import { SingleBookCard } from './SingleBookCard.tsx';

/** The user's books of the subject, or the place where the first one will stand. */
export function SubjectBooksSection({ subject, books }: { subject: Subject; books: SubjectBook[] }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { goToSelectBook } = useSubjectActions(subject);
  // The recent lists hold the books as well, which is why a change of books asks for them again,
  // for this subject alone.
  const { removeFromMyBooks } = useMyBooks(() => dispatch(getRecentLists({ subject_id: subject.id, update: true })));
  // With an empty array this is undefined, so the test below covers the case of no books and also
  // narrows the type for the single card.
  const [book] = books;
  // Where the subject has no books to offer, nothing is drawn at all.
  if (!book)
    return (
      subject.books_available && (
        <button type="button" className="first-book" onClick={goToSelectBook}>
          <Icon name="add" />
          {t('subject_details.btn_add_book')}
        </button>
      )
    );
  if (books.length === 1)
    return (
      <section className="subject-books">
        <SingleBookCard data={book} removeFromMyBooks={removeFromMyBooks} goToSelectBook={goToSelectBook} />
      </section>
    );
  return (
    <section className="subject-books">
      <div className="book-cards">
        {books.map((own) => (
          <BookCard key={own.id} book={own} myBook hideSubjectIcon removeFromMyBooks={removeFromMyBooks} />
        ))}
      </div>
      <Button
        type="link"
        color="purple"
        btnType="button"
        className="below-books"
        iconName="bookshelf"
        tabIndex={0}
        title={t('subject_details.manage_books_btn', { subjectName: subject.name })}
        onClick={goToSelectBook}
      />
    </section>
  );
}
