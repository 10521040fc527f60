/*
 * Joins the level and edition of a book into one line, without a stray separator if either is
 * missing.
 */
import type { Translate } from '../../../core/translation/keys.ts';
import type { Book } from '../../records.ts';

/** Level and edition of a book: "vwo 2 · edition 6". */
export function describeBook(book: Book, t: Translate) {
  const { edition_number: number } = book;
  // A ready edition text wins over the number, and an edition of 0 counts as none.
  const edition = book.edition_display || (number && t('components.book_card.edition', { number }));
  return [book.book_grade_display || book.grade_display, edition].filter(Boolean).join(' · ');
}
