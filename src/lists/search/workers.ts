import { history } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { latest, shows, until } from '../../core/workers.ts';
import { buildAppliedFilters, isNothing } from '../../ui/search/appliedFilters.ts';
import {
  clearResultSection,
  searchDetailsError,
  searchDetailsSuccess,
  searchError,
  searchRequest,
  searchRequestDetails,
  searchSuccess,
  setAppliedFilters,
} from './actions.ts';
import { type SearchAddress, writeSearchAddress } from './address.ts';
import type { SearchReply, SearchResultSection } from './records.ts';
import { selectSearch, selectSearchDetails } from './reducer.ts';
import { orderOverviewSections, SEARCH_DETAILS_PAGE_SIZE } from './sections.ts';

/** Whoever empties the field or leaves has no use for the reply. */
export const searchWatchers = [
  until(
    clearResultSection,
    latest(
      searchRequest,
      async ({ data }, { apiRequest, put, select }) => {
        const { apply_default_filters = false, limit = SEARCH_DETAILS_PAGE_SIZE, offset = 0, country_code } = data;
        const { search_terms } = select(selectSearch);
        const showAddress = rememberPage();
        const query = { apply_default_filters, search_terms, limit, offset, country_code };
        const { result_sections: found } = (await apiRequest<SearchReply>('search', 'GET', query)).data;
        put(searchSuccess({ result_sections: orderOverviewSections(found), noResults: true, allSearchData: found }));
        showAddress('/search', { search_terms, filters: country_code ? { country_code } : {} });
      },
      shows('page-blocking', searchError),
    ),
  ),

  until(
    clearResultSection,
    latest(
      searchRequestDetails,
      async ({ data }, { apiRequest, put, select }) => {
        const { type, limit = SEARCH_DETAILS_PAGE_SIZE, offset = 0 } = data;
        const { isChangeFilters, search_terms, appliedFilters } = select(selectSearchDetails);
        const showAddress = rememberPage();
        const reply = await apiRequest<SearchReply>('search', 'GET', {
          apply_default_filters: !isChangeFilters && Boolean(data.apply_default_filters),
          search_terms,
          limit,
          offset,
          ...(type && { type }),
          ...appliedFilters,
        });
        const [found, ...others] = reply.data.result_sections;
        const former = (offset && select(selectSearchDetails).result_sections[0]?.results) || [];
        const first = found && ({ ...found, results: [...former, ...found.results] } as SearchResultSection);
        const sections = first ? [first, ...others] : [];
        put(
          searchDetailsSuccess({
            ...reply.data,
            result_sections: sections,
            noResults: !first?.results.length,
            allSearchData: sections,
          }),
        );

        const { applied_filters: chosen = {}, available_filters: available = {} } = found ?? {};
        let filters = appliedFilters;
        if (!isChangeFilters && !isNothing(chosen) && Object.keys(available).length > 0) {
          // The server leaves the country out.
          const { country_code } = appliedFilters;
          filters = { ...(country_code && { country_code }), ...buildAppliedFilters(chosen, available) };
          put(setAppliedFilters({ appliedFilters: filters }));
        }
        showAddress(`/search/${type}`, { search_terms, filters, change_filters: isChangeFilters });
      },
      shows('page-blocking', searchDetailsError),
    ),
  ),
];

/** The address follows the results, unless the user has gone on to another page meanwhile. */
function rememberPage() {
  const { pathname } = history.location;
  return (path: string, address: SearchAddress) => {
    if (history.location.pathname === pathname) navigateReplace(writeSearchAddress(path, address));
  };
}
