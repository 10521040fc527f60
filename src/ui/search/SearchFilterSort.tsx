import { type ReactNode, useState } from 'react';
import type { AnalyticsEvent } from '../../core/events/events.ts';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { Spinner } from '../kit/base/Spinner.tsx';
import { useOnChange } from '../kit/base/useOnChange.ts';
import { clearFilters, hasRealFilters, isNothing } from './appliedFilters.ts';
import { FilterRow } from './FilterRow.tsx';
import { NoResults, type NoResultsProps } from './NoResults.tsx';
import type { AppliedFilters, AvailableFilters, FilterName, SortOption } from './records.ts';
import { SearchRow } from './SearchRow.tsx';
import { useFiltersInForce } from './useFiltersInForce.ts';
import { useSearchText } from './useSearchText.ts';
import './searchFilterSort.css';

export interface SearchFilterSortProps extends Omit<NoResultsProps, 'appliedFilters' | 'hasFilters' | 'onClear'> {
  /** Kept in the screen's slice, which replaces them with what `changeFilters` gives it. */
  appliedFilters?: AppliedFilters;
  availableFilters?: AvailableFilters;
  changeFilters?: (change: { appliedFilters: AppliedFilters }) => void;
  /** Fetches the results; called without filters when none are applied. */
  getData?: (appliedFilters?: AppliedFilters) => void;
  /** The bare path of the page, whose address then holds the filters. */
  pageUrl?: string;
  /** The screen has fetched for the first time, or read the filters of its address (`readAppliedFilters`). */
  firstLoad?: boolean;
  /** Which filters are offered; without it all that are available. */
  filterOrder?: readonly FilterName[];
  /** The first one is the default order. */
  sortOptions?: readonly SortOption[];
  isResults?: boolean;
  loadingResults?: boolean;
  loadingSkeleton?: ReactNode;
  /** The results. */
  children?: ReactNode;
  /** Sorts by `sort_field` in place of `sort_direction`. */
  admin?: boolean;
  preventHistoryChange?: boolean;
  /** The screen fetches by itself. */
  preventSearch?: boolean;
  /** The filters are always in sight. */
  showFullBar?: boolean;
  withoutSearch?: boolean;
  withoutFilters?: boolean;
  /** The search field is next to the filters. */
  searchRight?: boolean;
  searchPlaceholder?: string;
  small?: boolean;
  menuHeight?: string | number;
  /** Called with every text that is searched for. */
  handleSearchInput?: (text: string) => void;
  /** Reports what is searched for. */
  sendEventRequest?: (event: AnalyticsEvent) => void;
}
const nothingApplied: AppliedFilters = {};

/** Searches, filters and sorts a list on the servers, and shows it. The address holds the search for bookmarks. */
export function SearchFilterSort(props: SearchFilterSortProps) {
  const { appliedFilters = nothingApplied, availableFilters = {}, isResults = false, loadingResults = false } = props;
  const { admin, withoutFilters, withoutSearch, showFullBar = false, changeFilters } = props;
  const hasFilters = hasRealFilters(appliedFilters, admin);
  const [isRowOpen, setIsRowOpen] = useState(false);
  const isRowShown = isRowOpen || showFullBar;
  const { isOffered, keepOffered } = useIsOffered(isResults || !isNothing(appliedFilters), loadingResults);

  // Before the first request, an empty list does not mean that there are no results.
  const isWaiting = loadingResults || (props.firstLoad === false && !isResults);

  const change = (next: AppliedFilters) => {
    keepOffered();
    changeFilters?.({ appliedFilters: next });
  };
  const clear = () => change(clearFilters(appliedFilters));
  const search = useSearchText(appliedFilters, change, props);
  useFiltersInForce(appliedFilters, props, () => hasFilters && setIsRowOpen(true));

  return (
    <>
      <div
        className={joinClasses(
          'search-filter-sort',
          withoutSearch && 'without-search',
          withoutFilters && 'without-filters',
          props.searchRight && 'search-right',
        )}
      >
        {isOffered && (
          <div className="search-bar-wrap">
            <SearchRow
              {...props}
              text={String(appliedFilters.search_terms ?? '')}
              onSearch={search}
              isRowOpen={isRowShown}
              toggleRow={withoutFilters || showFullBar ? undefined : () => setIsRowOpen(!isRowOpen)}
            />
          </div>
        )}
        {!withoutFilters && (isOffered || isWaiting) && Object.keys(availableFilters).length > 0 && (
          <FilterRow
            isOpen={isRowShown}
            available={availableFilters}
            applied={appliedFilters}
            order={props.filterOrder}
            sortOptions={isResults ? props.sortOptions : undefined}
            isAdmin={admin}
            menuHeight={props.menuHeight ?? '70vh'}
            onChange={change}
            onClear={hasFilters && isResults ? clear : undefined}
          />
        )}
      </div>
      {isWaiting && (props.loadingSkeleton ?? <Spinner />)}
      {!isWaiting && isResults && props.children}
      {!isWaiting && !isResults && (
        <NoResults {...props} appliedFilters={appliedFilters} hasFilters={hasFilters} onClear={clear} />
      )}
    </>
  );
}

/**
 * An empty list has no search field and no filters. But when the user has just emptied the field, it stays, with its
 * focus, until the whole list has loaded.
 */
function useIsOffered(isUseful: boolean, isLoading: boolean) {
  const [isKept, setIsKept] = useState(false);
  useOnChange(isLoading, (isLoadingNow) => {
    if (!isLoadingNow) setIsKept(false);
  });
  return { isOffered: isUseful || isKept, keepOffered: () => setIsKept(true) };
}
