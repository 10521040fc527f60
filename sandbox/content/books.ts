/*
 * Shows publishers' books and methods, and keeps each user's own collection of books. A collection
 * is stored as a list of book ids per user; every change reads it through booksOf, makes a new
 * list and replaces the old one whole. Books, methods and subjects are compared as objects, so the
 * handlers rely on lookups handing out the shared curriculum objects, not copies. Replies turn
 * stored books into cards for the viewer as the last step.
 */
import type { BookDetails, CoreChapter, PublisherMethod } from '../../src/content/records.ts';
import { listItem } from '../lists/records.ts';
import { listsInChapter } from '../lists/store.ts';
import { filterRows } from '../server/filters.ts';
import { groupBy } from '../server/groupBy.ts';
import { removeFrom, type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { books, chapters, methods, type StoredBook, type StoredChapter } from './curriculum.ts';
import { bookCard, bookCrumbs, booksOf, collectionsOf, coverOf, filtersFor, find, subjectCrumb } from './records.ts';
import { suggestedSubjects } from './subjects.ts';

/** Publishers' books with their methods, and the books that a user has added. */
export function mountBooks(app: SandboxApp) {
  // Before the calls of a single book.
  app.put('/api/v3/public/books/replace_subject_collection', async (c) => {
    const { book_ids } = await c.req.json<{ book_ids: (number | string)[] }>();
    const viewer = viewerOf(c);
    const chosen = book_ids.map((id) => find(books, id));
    // The first chosen book decides which subject is replaced. With an empty list the subject is
    // undefined, no book is filtered out and the collection stays as it was.
    const subject = chosen[0]?.method.subject;
    const others = booksOf(viewer).filter(({ method }) => method.subject !== subject);
    // Books of other subjects keep their places, and the chosen ones follow them.
    collectionsOf(viewer.world).set(
      userOf(c).id,
      [...others, ...chosen].map(({ id }) => id),
    );
    return c.json({ suggested_subjects: suggestedSubjects(viewer) });
  });
  app.get('/api/v3/public/books/:id', (c) => c.json(bookDetails(find(books, c.req.param('id')), viewerOf(c))));
  app.put('/api/v3/public/books/:id/add_to_collection', (c) => {
    const book = find(books, c.req.param('id'));
    const viewer = viewerOf(c);
    const own = booksOf(viewer).map(({ id }) => id);
    // The set keeps the first place of each id, so adding a book twice changes nothing and a new
    // one comes last.
    collectionsOf(viewer.world).set(userOf(c).id, [...new Set([...own, book.id])]);
    // Read after the collection was stored, so the new book is among them. Only books of the same
    // subject are returned.
    return c.json({ subject_books: booksOf(viewer, book.method.subject.id).map((other) => bookCard(other, viewer)) });
  });
  app.delete('/api/v3/public/books/:id/remove_from_collection', (c) => {
    const book = find(books, c.req.param('id'));
    const others = removeFrom(booksOf(viewerOf(c)), (other) => other === book);
    collectionsOf(c.get('world')).set(
      userOf(c).id,
      others.map(({ id }) => id),
    );
    return c.body(null, 204);
  });
  app.post('/api/v3/book_requests', (c) => {
    userOf(c);
    return c.body(null, 204);
  });

  app.get('/api/v3/public/publisher_methods/:id', (c) => {
    const method = find(methods, c.req.param('id'));
    const viewer = viewerOf(c);
    const own = books.filter((book) => book.method === method);
    // books_count is the size of the whole method, while books holds only what the query leaves
    // over.
    const publisher_method: PublisherMethod = {
      id: method.id,
      name: method.name,
      cover_picture_url: coverOf(method),
      publisher: { name: method.publisher },
      books_count: own.length,
      breadcrumbs: [subjectCrumb(method.subject, viewer)],
      books: findBooks(own, c.req.query(), viewer),
    };
    return c.json({ publisher_method });
  });
}

function findBooks(offered: StoredBook[], query: Record<string, string>, viewer: Viewer) {
  const found = filterRows(offered, {
    query,
    searchType: 'books',
    // The publisher's name is part of the searched text, so typing it finds all its books in the
    // offered list.
    textOf: ({ name, method }) => `${name} ${method.publisher}`,
    facets: {
      grade_number: ({ year }) => [year],
      book_edition_number: ({ edition }) => [edition],
    },
    tracksOf: ({ tracks }) => tracks,
    defaults: filtersFor(viewer),
  });
  // Cards are made after filtering, because the filters read stored fields such as year, edition
  // and tracks.
  return { ...found, results: found.results.map((book) => bookCard(book, viewer)) };
}

function bookDetails(book: StoredBook, viewer: Viewer): BookDetails {
  const own = chapters.filter((chapter) => chapter.book === book);
  // Includes the book itself, so it also appears among the editions of its grade.
  const ofMethod = books.filter(({ method }) => method === book.method).map((other) => bookCard(other, viewer));
  const card = bookCard(book, viewer);
  // A core book shows its chapters with the word lists in them; other books show plain rows, in
  // which a draft is labelled and not accessible. Cards without a grade are grouped together under
  // an empty name.
  return {
    ...card,
    type: book.type,
    subject: card.subject ?? { id: 0, name: '' },
    publisher_method_id: book.method.id,
    is_added_by_user: Boolean(card.book_added),
    breadcrumbs: bookCrumbs(book, viewer).slice(0, 1),
    chapters:
      book.type === 'core'
        ? own.map((chapter) => coreChapter(chapter, viewer))
        : own.map(({ id, title, number, isDraft }) => ({
            id,
            title,
            title_number: number,
            display_draft_label: isDraft,
            accessible_by_current_user: !isDraft,
          })),
    publisher_method_books_per_combined_grade: groupBy(
      ofMethod,
      ({ book_grade_display = '' }) => book_grade_display,
    ).map(([book_grade_display, editions]) => ({ book_grade_display, books: editions })),
    subject_books: booksOf(viewer, book.method.subject.id).map((other) => bookCard(other, viewer)),
  };
}

/**
 * An untitled chapter goes by its number. Only a count of one takes the singular, so an empty
 * chapter reads "0 lists".
 */
function coreChapter(chapter: StoredChapter, viewer: Viewer): CoreChapter {
  const lists = listsInChapter(viewer.world, chapter).map((list) => listItem(list, viewer));
  const count = lists.length;
  return {
    name: chapter.title ?? chapter.number,
    list_count_display: wordFor(
      viewer,
      `${count} ${count === 1 ? 'list' : 'lists'}`,
      `${count} ${count === 1 ? 'lijst' : 'lijsten'}`,
    ),
    lists,
  };
}
