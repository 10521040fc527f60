import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { Book, BookDetails } from '../records.ts';
import {
  addToMyBooks,
  addToMyBooksError,
  addToMyBooksSuccess,
  clearBooksDetails,
  getBookDetails,
  getBookDetailsError,
  getBookDetailsSuccess,
  removeFromMyBooks,
  removeFromMyBooksError,
  removeFromMyBooksSuccess,
} from './actions.ts';

type BookGrade = BookDetails['publisher_method_books_per_combined_grade'][number];

/** The book that its page shows, once it has arrived, and where else in its method one can go. */
interface BookDetailsState extends Partial<Omit<BookDetails, 'chapters'>> {
  loading: boolean;
  chapters: BookDetails['chapters'];
  /** A book is being added to the user's collection or taken out of it. */
  btnLoading: boolean;
  /** The user's books of the subject. */
  subjectBooksData: Book[];
  /** All levels of the method, and that of the book. */
  bookGrades?: BookGrade[];
  bookGrade?: BookGrade;
  /** All editions at that level, and that of the book. */
  bookEditions?: Book[];
  bookEdition?: Book;
}
export interface WithBookDetails {
  bookDetailsReducer: BookDetailsState;
}

const initialState: BookDetailsState = { loading: false, chapters: [], btnLoading: false, subjectBooksData: [] };

export const bookDetailsReducer = createReducer(initialState, (on) => {
  on.addCase(getBookDetails, () => ({ ...initialState, loading: true }));
  on.addCase(getBookDetailsSuccess, ({ btnLoading }, { payload: { data } }) => ({
    ...data,
    ...findEditions(data),
    subjectBooksData: data.subject_books,
    btnLoading,
    loading: false,
  }));
  on.addCase(getBookDetailsError, (state) => {
    state.loading = false;
  });
  on.addCase(clearBooksDetails, () => initialState);

  // The switch changes at once, and back when the server did not take it.
  on.addCase(addToMyBooksSuccess, (state, { payload }) => {
    state.btnLoading = false;
    state.subjectBooksData = payload.data;
  });
  on.addCase(removeFromMyBooksSuccess, (state) => {
    state.btnLoading = false;
  });
  on.addMatcher(isAnyOf(addToMyBooks, removeFromMyBooks), (state) => {
    state.btnLoading = true;
  });
  on.addMatcher(isAnyOf(addToMyBooksError, removeFromMyBooksError), (state) => {
    state.btnLoading = false;
  });
  on.addMatcher(isAnyOf(addToMyBooks, removeFromMyBooksError), (state, { payload }) => {
    if (state.id === payload.bookId) state.is_added_by_user = true;
  });
  on.addMatcher(isAnyOf(removeFromMyBooks, addToMyBooksError), (state, { payload }) => {
    if (state.id === payload.bookId) state.is_added_by_user = false;
  });
});

function findEditions({ id, book_grade_display, publisher_method_books_per_combined_grade: bookGrades }: BookDetails) {
  const bookGrade = bookGrades.find((grade) => grade.book_grade_display === book_grade_display);
  const bookEditions = bookGrade?.books.map((book) => ({ ...book, book_grade_display }));
  return { bookGrades, bookGrade, bookEditions, bookEdition: bookEditions?.find((book) => book.id === id) };
}

export const selectBookDetails = (state: WithBookDetails) => state.bookDetailsReducer;

export type LoadedBook = BookDetailsState & BookDetails;
const isLoaded = (book: BookDetailsState): book is LoadedBook => book.id !== undefined;
/** The book, once it has arrived. */
export function selectLoadedBook({ bookDetailsReducer: book }: WithBookDetails) {
  return isLoaded(book) ? book : undefined;
}
