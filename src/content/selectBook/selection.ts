import type { Book } from '../records.ts';
import type { SelectableBook } from '../shared/books/BookCard.tsx';

/*
 * The books that the user is choosing. One that was taken out in the list of chosen books stays there, unselected,
 * until that list closes.
 */

type Selection = readonly SelectableBook[];

const isSame = (one: Book, other: Book) => String(one.id) === String(other.id);

/** The user's books start selected; what was picked before they arrived stays. */
export const addOwnBooks = (selection: Selection, own: readonly Book[]): Selection => [
  ...own.map((book) => ({ ...book, selected: true })),
  ...selection.filter((book) => !own.some((other) => isSame(book, other))),
];

/** A press in the search results. */
export function toggleResult(selection: Selection, book: Book): Selection {
  const others = selection.filter((other) => !isSame(other, book));
  const isSelected = selection.some((other) => isSame(other, book) && other.selected);
  return isSelected ? others : [...others, { ...book, selected: true }];
}

/** A press in the list of chosen books. */
export const toggleChosen = (selection: Selection, book: Book): Selection =>
  selection.map((other) => (isSame(other, book) ? { ...other, selected: !other.selected } : other));

export const getSelected = (selection: Selection) => selection.filter(({ selected }) => selected);

/** Only what is selected is a new record, so that a press draws few of many cards again. */
export function markSelected(results: readonly Book[], selection: Selection): SelectableBook[] {
  const ids = new Set(getSelected(selection).map(({ id }) => String(id)));
  return results.map((book) => (ids.has(String(book.id)) ? { ...book, selected: true } : book));
}
