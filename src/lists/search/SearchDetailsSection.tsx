/*
 * Draws one section of the details page: heading, filter bar and a list that loads further pages.
 * The filters on show come from the store and the offered ones from the section; a change goes up
 * to the parent, while the next page is requested from here. Handlers for single results pass
 * through untouched.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { InfiniteLoad } from '../../ui/kit/scrolling/InfiniteLoad.tsx';
import { without } from '../../ui/search/appliedFilters.ts';
import type { AppliedFilters, AvailableFilters } from '../../ui/search/records.ts';
import { SearchFilterSort } from '../../ui/search/SearchFilterSort.tsx';
import { searchRequestDetails } from './actions.ts';
import type { SearchResultSection } from './records.ts';
import { selectSearchDetails } from './reducer.ts';
import { type ResultHandlers, SearchResults } from './results/SearchResults.tsx';
import { SearchFilter } from './SearchFilter.tsx';
import { SEARCH_DETAILS_PAGE_SIZE } from './sections.ts';

interface SearchDetailsSectionProps extends ResultHandlers {
  section: SearchResultSection;
  onFilterChange: (filters: AppliedFilters) => void;
}

/** All results of one kind, a page at a time, with the filters that narrow them. */
export function SearchDetailsSection({ section, onFilterChange, ...handlers }: SearchDetailsSectionProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { search_terms: searchTerms, appliedFilters, isSearching } = useSelector(selectSearchDetails);
  const { search_type: type, name, results, total_count } = section;
  // The number of results on the screen is also where the next page starts.
  const offset = results.length;
  // The last page asks only for what is left: with 45 in total, 40 loaded and a page size of 20,
  // the limit is 5. Once all are loaded it is 0.
  const limit = Math.min(total_count - offset, SEARCH_DETAILS_PAGE_SIZE);
  // `country_code` is held back from the filter bar, so `onFilterChange` gets filters without it
  // and the parent has to add it again.
  return (
    <SearchFilter title={t('search_details.section_name', { searchCategoryType: name, searchTerms })}>
      <SearchFilterSort
        appliedFilters={without(appliedFilters, 'country_code')}
        availableFilters={getOfferedFilters(section)}
        changeFilters={({ appliedFilters: filters }) => onFilterChange(filters)}
        isResults
        showFullBar
        withoutSearch
        preventHistoryChange
        preventSearch
      >
        <InfiniteLoad
          resultsLength={offset}
          totalCount={total_count}
          loading={isSearching}
          handlePagination={() => dispatch(searchRequestDetails({ type, offset, limit, noNeedLoader: true }))}
        >
          <SearchResults section={section} {...handlers} />
        </InfiniteLoad>
      </SearchFilterSort>
    </SearchFilter>
  );
}

/** The moderators' filter of questions is not for everybody. */
function getOfferedFilters({ search_type, available_filters = {} }: SearchResultSection): AvailableFilters {
  // Taken out of a copy, so the section in the store keeps it. A section without available filters
  // gives an empty object.
  const { status_for_admin, ...offered } = available_filters;
  return search_type === 'qna_questions' ? offered : available_filters;
}
