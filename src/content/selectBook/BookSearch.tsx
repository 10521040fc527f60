/*
 * Shows the books of a subject with search, filters and loading on scroll. Filters and results are
 * in the store: SearchFilterSort changes the filters and asks for data, the reply fills
 * selectBookData, and the cards are drawn from it. The selection belongs to the parent; it is only
 * used here to mark cards, and a press is passed up through onPick.
 */
import { useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { InfiniteLoad } from '../../ui/kit/scrolling/InfiniteLoad.tsx';
import type { AppliedFilters, FilterName } from '../../ui/search/records.ts';
import { SearchFilterSort } from '../../ui/search/SearchFilterSort.tsx';
import type { Book } from '../records.ts';
import { BookCard, type SelectableBook } from '../shared/books/BookCard.tsx';
import { BookCardsSkeleton } from '../shared/books/BookCardsSkeleton.tsx';
import { FiltersSkeleton } from '../shared/FiltersSkeleton.tsx';
import { getSelectBookPath, getSubjectTopicsPath } from '../shared/paths.ts';
import { DEFAULT_FILTERS, type FilterQuery } from '../shared/serverFilters.ts';
import { useFilterStart } from '../shared/useFilterStart.ts';
import { changeSelectBookFilters, getSelectBook, toggleSelectBookModal } from './actions.ts';
import { selectSelectBook } from './reducer.ts';
import { markSelected } from './selection.ts';

interface BookSearchProps {
  subjectId: string;
  subjectName: string;
  /**
   * Has to be a new array when a choice changes, since the marked cards are only worked out again
   * for a new reference.
   */
  selection: readonly SelectableBook[];
  onPick: (book: Book) => void;
}

const filterOrder: FilterName[] = ['school_track_id', 'grade_number', 'book_edition_number'];
/**
 * One shared array: a new [] at each drawing would count as a change and make useMemo mark the
 * books again every time.
 */
const nothing: Book[] = [];

/** The publishers' books of a subject, filtered and searched; a press chooses one. */
export function BookSearch({ subjectId, subjectName, selection, onPick }: BookSearchProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { selectBookData, appliedFilters, loading, loadingMore, subjectDetails } = useSelector(selectSelectBook);
  // The defaults hold until the first reply. Until then available is undefined, which is what
  // brings up the skeleton of the filters. inForce is compared with appliedFilters by identity
  // further down, so neither may be copied on the way.
  const { results = nothing, total_count = 0, applied_filters: inForce, available_filters: available } = selectBookData;
  const { subject } = subjectDetails;
  // Without an offset this asks for the start of a list, with one for its continuation: with 20
  // books held, scrolling on asks from offset 20 under the same filters.
  const load = (queries?: FilterQuery, offset?: number) => dispatch(getSelectBook({ subjectId, queries, offset }));
  const change = (changed: { appliedFilters: AppliedFilters }) => dispatch(changeSelectBookFilters(changed));
  // The opening load uses DEFAULT_FILTERS; later ones get their queries from SearchFilterSort.
  const isStarted = useFilterStart({ applied: appliedFilters, change, loadDefault: () => load(DEFAULT_FILTERS) });
  // Picking a book changes the selection but not the results, so both are needed here for the
  // cards to follow a press.
  const shown = useMemo(() => markSelected(results, selection), [results, selection]);
  // The button to the topics and its two descriptions come as one spread: without a subject, or
  // with one that has no topics, the spread adds nothing. The search skeleton shows only while
  // there are neither available nor applied filters.
  return (
    <SearchFilterSort
      firstLoad={isStarted}
      pageUrl={getSelectBookPath(subjectId, subjectName)}
      appliedFilters={appliedFilters}
      availableFilters={available}
      changeFilters={change}
      // The books for the filters that the server has chosen are there already. Only the very same record says so: equal
      // filters may follow a search.
      preventSearch={isStarted && appliedFilters === inForce}
      getData={(queries) => load(queries)}
      filterOrder={filterOrder}
      showFullBar
      searchPlaceholder={t('select_book.search_placeholder')}
      isResults={results.length > 0}
      emptyTitle={t('general.no_results')}
      emptyDescription={t('modals.select_book_modal.description')}
      emptyBtn={{ title: t('select_book.other_books_btn'), onClick: () => dispatch(toggleSelectBookModal(true)) }}
      loadingResults={loading}
      loadingSkeleton={
        <>
          {!available && !Object.keys(appliedFilters).length && <Skeleton className="search-skeleton" />}
          {!available && <FiltersSkeleton />}
          <BookCardsSkeleton />
        </>
      }
      {...(subject?.has_topics && {
        emptyExtraBtn: {
          title: t('book_details.search_topics_btn'),
          icon: 'icon-search',
          // Goes to the topics of the loaded subject, so id and name come from the store and not
          // from the address.
          onclick: () => navigate(getSubjectTopicsPath(subject.id, subject.name)),
        },
        noResultDescWithFilters: t('select_book.next_empty_desc_with_filter'),
        noResultDescWithoutFilters: t('select_book.next_empty_desc_without_filter'),
      })}
    >
      <InfiniteLoad
        className="book-cards"
        resultsLength={results.length}
        totalCount={total_count}
        loading={loadingMore}
        handlePagination={() => load(appliedFilters, results.length)}
      >
        {shown.map((book) => (
          <BookCard key={book.id} book={book} withoutActions hideSubjectIcon onSelect={onPick} />
        ))}
      </InfiniteLoad>
    </SearchFilterSort>
  );
}
