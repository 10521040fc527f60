/*
 * Answers book actions with API requests: one watcher loads a book's details, the other two put a
 * book into the collection or take it out. Both of those await the request first, then put a
 * notification and the success action, and call the optional callback last. A request that throws
 * therefore reaches none of these steps, and the second handler reports the failure instead.
 */
import { handleError } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { t } from '../../core/translation/translation.ts';
import { every, fetchesLatest, shows, until } from '../../core/workers.ts';
import type { Book } from '../records.ts';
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

export const bookWatchers = [
  until(
    clearBooksDetails,
    fetchesLatest(
      getBookDetails,
      ({ id }) => [`public/books/${id}`],
      getBookDetailsSuccess,
      shows('page-blocking', getBookDetailsError),
    ),
  ),

  every(
    addToMyBooks,
    async ({ bookId, name, callback }, { apiRequest, put }) => {
      const { data } = await apiRequest<{ subject_books: Book[] }>(`public/books/${bookId}/add_to_collection`, 'PUT');
      put(createNotification({ title: t('components.book_card.added_notification', { bookName: name }) }));
      // The reply brings the new collection, which goes on with the success action; a removal has
      // no such list to pass on.
      put(addToMyBooksSuccess(data.subject_books));
      callback?.();
    },
    (failure, { bookId }, { put }) => {
      put(handleError(failure, 'notification'));
      // The failure handler also receives the action's payload, so the error can name the book it
      // concerns.
      put(addToMyBooksError(bookId));
    },
  ),

  every(
    removeFromMyBooks,
    async ({ bookId, name, callback }, { apiRequest, put }) => {
      await apiRequest(`public/books/${bookId}/remove_from_collection`, 'DELETE');
      put(createNotification({ title: t('components.book_card.removed_notification', { bookName: name }) }));
      put(removeFromMyBooksSuccess());
      callback?.();
    },
    (failure, { bookId }, { put }) => {
      put(handleError(failure, 'notification'));
      put(removeFromMyBooksError(bookId));
    },
  ),
];
