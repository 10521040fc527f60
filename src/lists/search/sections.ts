import type { SearchResultSection } from './records.ts';

type Sections = readonly SearchResultSection[];

/** How many results of a kind the overview shows, and how many books or methods. */
export const SEARCH_OVERVIEW_LIMIT = 5;
export const SEARCH_OVERVIEW_BOOKS_LIMIT = 3;
/** How many results of one kind are asked for at a time. */
export const SEARCH_DETAILS_PAGE_SIZE = 20;

/**
 * The sections of the overview, in the servers' order but for three kinds: books come first, or else methods, never
 * both; topics come before the rest unless books do.
 */
export function orderOverviewSections(sections: Sections): SearchResultSection[] {
  const shown: SearchResultSection[] = [];
  const hasBooks = () => shown.some(({ display_type }) => display_type === 'books');
  for (const section of sections) {
    if (!section.results.length) continue;
    const first = { ...section, results: section.results.slice(0, SEARCH_OVERVIEW_BOOKS_LIMIT) } as SearchResultSection;
    if (section.display_type === 'books') {
      const methods = shown.findIndex(({ display_type }) => display_type === 'publisher_methods');
      if (methods !== -1) shown.splice(methods, 1);
      shown.unshift(first);
    } else if (section.display_type === 'publisher_methods') {
      if (!hasBooks()) shown.unshift(first);
    } else if (section.display_type === 'topics' && !hasBooks()) shown.unshift(section);
    else shown.push(section);
  }
  return shown;
}

/** What the user has done with a group that was found. */
export type GroupResultChange = 'delete' | 'leave' | 'decline' | 'retract' | 'request_to_join';

export const applyGroupResultChange = (
  sections: Sections,
  change: GroupResultChange,
  groupId: number,
): SearchResultSection[] =>
  sections.map((section) => {
    if (section.search_type !== 'groups') return section;
    if (change === 'delete') return { ...section, results: section.results.filter(({ id }) => id !== groupId) };
    const status = change === 'request_to_join' ? 'requested_to_join' : null;
    return {
      ...section,
      results: section.results.map((group) => (group.id === groupId ? { ...group, status } : group)),
    };
  });

export const markBookAddedInSections = (sections: Sections, bookId: number, isAdded: boolean): SearchResultSection[] =>
  sections.map((section) =>
    section.search_type === 'books'
      ? {
          ...section,
          results: section.results.map((book) => (book.id === bookId ? { ...book, book_added: isAdded } : book)),
        }
      : section,
  );
