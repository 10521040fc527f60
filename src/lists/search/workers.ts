/*
 * Runs the two searches, one over everything and one among a single kind of result, and brings
 * store and address in line with the reply. Each takes its text from the store, not from the
 * action, asks the server, puts the results and then writes the address. When a request fails, the
 * error is shown first and the error action is put last. The helpers at the end decide between
 * replacing the address, navigating and a toast.
 */
import { isSamePage } from '../../core/addresses/address.ts';
import { history } from '../../core/addresses/history.ts';
import { navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { handleError } from '../../core/failures/errors.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { latest, until, type WorkerTools } from '../../core/workers.ts';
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
import { writeSearchAddress } from './address.ts';
import type { SearchReply, SearchResultSection } from './records.ts';
import { selectSearch, selectSearchDetails } from './reducer.ts';
import { orderOverviewSections, SEARCH_DETAILS_PAGE_SIZE } from './sections.ts';

/** Whoever empties the field or leaves has no use for the reply. */
export const searchWatchers = [
  until(
    clearResultSection,
    latest(
      searchRequest,
      async ({ data }, { apiRequest, put, select, isHere }) => {
        const { apply_default_filters = false, limit = SEARCH_DETAILS_PAGE_SIZE, offset = 0, country_code } = data;
        const { search_terms } = select(selectSearch);
        const query = { apply_default_filters, search_terms, limit, offset, country_code };
        const { result_sections: found } = (await apiRequest<SearchReply>('search', 'GET', query)).data;
        // The sections are stored twice: ordered and shortened for the overview, and as the server
        // sent them.
        put(searchSuccess({ result_sections: orderOverviewSections(found), noResults: true, allSearchData: found }));
        showAddress(describeOverview(search_terms, country_code), isHere);
      },
      (failure, { data }, tools) => {
        const { search_terms } = tools.select(selectSearch);
        showFailure(failure, describeOverview(search_terms, data.country_code), tools);
        tools.put(searchError());
      },
    ),
  ),

  until(
    clearResultSection,
    latest(
      searchRequestDetails,
      async ({ data }, { apiRequest, put, select, isHere }) => {
        const { type, limit = SEARCH_DETAILS_PAGE_SIZE, offset = 0 } = data;
        // Read before the request, so the address written later describes the search that was
        // sent, even if the store has changed meanwhile.
        const { isChangeFilters, search_terms, appliedFilters } = select(selectSearchDetails);
        // The server's default filters are asked for only while isChangeFilters is unset. The
        // applied filters are spread last, so they win over a field of the same name.
        const reply = await apiRequest<SearchReply>('search', 'GET', {
          apply_default_filters: !isChangeFilters && Boolean(data.apply_default_filters),
          search_terms,
          limit,
          offset,
          ...(type && { type }),
          ...appliedFilters,
        });
        // Only the first section grows page by page; others pass through as they came.
        const [found, ...others] = reply.data.result_sections;
        // Read again after the reply, to add to what the store holds now. With offset 20, 20
        // former results and 20 new ones make 40; with offset 0 the list starts afresh.
        const former = (offset && select(selectSearchDetails).result_sections[0]?.results) || [];
        const first = found && ({ ...found, results: [...former, ...found.results] } as SearchResultSection);
        const sections = first ? [first, ...others] : [];
        // noResults looks at the joined list, so an empty further page does not set it while
        // former results are there. A reply without sections does.
        put(
          searchDetailsSuccess({
            ...reply.data,
            result_sections: sections,
            noResults: !first?.results.length,
            allSearchData: sections,
          }),
        );

        // Without a section both are empty, and the filters stay as they were sent.
        const { applied_filters: chosen = {}, available_filters: available = {} } = found ?? {};
        let filters = appliedFilters;
        // Filters that the server chose are taken over only if the reply also lists available ones
        // to build them from.
        if (!isChangeFilters && !isNothing(chosen) && Object.keys(available).length > 0) {
          // The server leaves the country out.
          const { country_code } = appliedFilters;
          // The country goes first, so a country among the built filters would replace it.
          filters = { ...(country_code && { country_code }), ...buildAppliedFilters(chosen, available) };
          put(setAppliedFilters({ appliedFilters: filters }));
        }
        const search = { search_terms, filters, change_filters: isChangeFilters };
        showAddress(writeSearchAddress(`/search/${type}`, search), isHere);
      },
      (failure, { data: { type, offset } }, tools) => {
        const { search_terms, appliedFilters: filters, isChangeFilters } = tools.select(selectSearchDetails);
        const address = { search_terms, filters, change_filters: isChangeFilters };
        // The results that are there stay when further ones fail.
        if (offset) tools.put(handleError(failure, 'notification'));
        else showFailure(failure, writeSearchAddress(`/search/${type}`, address), tools);
        // Put in both cases, whether the failure was shown as a toast or in place of the page.
        tools.put(searchDetailsError());
      },
    ),
  ),
];

const describeOverview = (search_terms: string, country_code?: string) =>
  writeSearchAddress('/search', { search_terms, filters: country_code ? { country_code } : {} });

/** Whether the search that has this address belongs to the page that is open. */
const isOpen = (address: string) => isSamePage(history.location.pathname, localizePath(address.replace(/\?.*/, '')));

/** The address follows the results. The field in the menu searches from any page, to which Back then leads. */
function showAddress(address: string, isHere: WorkerTools['isHere']) {
  // Replacing keeps a repeated search on the same page from adding an entry to the history. If
  // neither condition holds, the address stays as it is.
  if (isOpen(address)) navigateReplace(address);
  else if (isHere()) navigate(address);
}

/** In place of its page, whose address then searches again; elsewhere as a toast. */
function showFailure(failure: unknown, address: string, { put }: WorkerTools) {
  // Decided once, before the address is replaced, so that the address and the form of the error go
  // by the same answer.
  const isShown = isOpen(address);
  if (isShown) navigateReplace(address);
  put(handleError(failure, isShown ? 'page-blocking' : 'notification'));
}
