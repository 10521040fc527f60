/*
 * Shows a card for each book and keeps its own copy of the list, so that a book added or removed
 * changes here without a new request.
 */
import { useFollowing } from '../../ui/kit/base/useOnChange.ts';
import type { Book } from '../records.ts';
import { BookCard } from '../shared/books/BookCard.tsx';
import { useMyBooks } from '../shared/books/useMyBooks.ts';

/** The books of a method. Their menus know at once which ones the user has added. */
export function MethodBookGrid({ books, isPublic }: { books: Book[]; isPublic?: boolean }) {
  const [shown, setShown] = useFollowing(books);
  // Only the book with this id is replaced by a changed copy. The others stay the same objects,
  // and the list in the store is not touched.
  const { addToMyBooks, removeFromMyBooks } = useMyBooks((bookId, isAdded) =>
    setShown((present) => present.map((book) => (book.id === bookId ? { ...book, book_added: isAdded } : book))),
  );
  return (
    <div className="book-cards">
      {shown.map((book) => (
        <BookCard
          key={book.id}
          book={book}
          isPublic={isPublic}
          addToMyBooks={addToMyBooks}
          removeFromMyBooks={removeFromMyBooks}
        />
      ))}
    </div>
  );
}
