/*
 * Runs the search page that covers all kinds at once. A text from the bar goes through
 * `useOverviewSearch`, which stores it and dispatches the request; the sections are then read from
 * the store and rendered. The address can begin a search too, on opening the page and when it
 * changes later other than by replacement. Leaving the page clears the search state, so that the
 * next search page does not begin with old results.
 */
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { WithRouter } from '../../core/addresses/history.ts';
import { goBack, navigateReplace } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { noResultsIcon, searchingIcon } from '../../ui/pictures/illustrations.ts';
import {
  cleanSearchState,
  clearResultSection,
  searchRequest,
  setNoResults,
  setSearchValue,
  updateBookResults,
  updateGroupResults,
} from './actions.ts';
import { readSearchAddress } from './address.ts';
import { selectSearch } from './reducer.ts';
import { SearchOverviewSection } from './SearchOverviewSection.tsx';
import { SearchPageBar } from './SearchPageBar.tsx';
import { SearchSkeleton } from './SearchSkeleton.tsx';
import { SEARCH_OVERVIEW_LIMIT } from './sections.ts';
import { useSearchEvents } from './useSearchEvents.ts';
import './search.css';

/** Searches everything, and shows the best results of each kind. */
export default function Search() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { search_terms: text, result_sections: sections, allSearchData, loading } = useSelector(selectSearch);
  const { isCountryOnly, search, changeCountry } = useOverviewSearch();
  const report = useSearchEvents({ term: text, found: allSearchData, source: 'overview' });
  const leave = () => {
    goBack();
    dispatch(clearResultSection());
  };
  return (
    <PageMain className="search-page">
      <HelmetWrapper title="titles.search" />
      <h1 className="visually-hidden">{t('titles.search')}</h1>
      <SearchPageBar
        text={text}
        placeholder={t('search.search')}
        onSearch={search}
        onBack={leave}
        isCountryOnly={isCountryOnly}
        onCountryChange={changeCountry}
      />
      {loading ? (
        <>
          <SearchSkeleton count={3} />
          <SearchSkeleton count={3} />
        </>
      ) : (
        sections.map((section) => (
          <SearchOverviewSection
            key={section.search_type}
            section={section}
            onOpen={report}
            onBookChange={(bookId, isAdded) => dispatch(updateBookResults(bookId, isAdded))}
            onGroupChange={(groupId, change) => dispatch(updateGroupResults(groupId, change))}
          />
        ))
      )}
      {!loading && sections.length === 0 && <NothingShown />}
    </PageMain>
  );
}

/**
 * Keeps the country choice in local state, while the text lives in the store. The page hands the
 * returned functions to its bar.
 */
function useOverviewSearch() {
  const dispatch = useDispatch();
  const country = useSelector(selectUser).country?.code;
  const { search_terms: present } = useSelector(selectSearch);
  // The initialiser runs once, so this stays the address that the page was opened with, even when
  // the address changes later.
  const [address] = useState(readSearchAddress);
  const { country_code: asked } = address.filters;
  const [isCountryOnly, setIsCountryOnly] = useState(asked !== undefined);

  // The choice is passed in rather than read from the state, because `isCountryOnly` still has its
  // old value right after `setIsCountryOnly`. The text is not passed: `search` puts it in the
  // store before it calls this.
  const request = (isForCountry: boolean) => {
    // The user's own country goes before the one in the address: a user from NL who opens a link
    // with BE searches in NL. Without either it is undefined.
    const country_code = country ?? (asked === undefined ? undefined : String(asked));
    const options = { apply_default_filters: true, type: null, limit: SEARCH_OVERVIEW_LIMIT };
    // With the choice off, `country_code` is left out altogether, as spreading `false` adds
    // nothing.
    dispatch(searchRequest({ ...options, ...(isForCountry && { country_code }) }));
  };
  const search = (search_terms: string) => {
    dispatch(setSearchValue({ search_terms, noResults: false }));
    // An empty text sends no request. The results are cleared and the address goes back to the
    // bare page by replacement, which `useOtherAddress` does not answer with another search.
    if (search_terms) return request(isCountryOnly);
    dispatch(clearResultSection());
    navigateReplace('/search');
  };
  const changeCountry = (isForCountry: boolean) => {
    setIsCountryOnly(isForCountry);
    request(isForCountry);
  };

  // As an effect event it sees the current `present` without being a dependency, so the effect
  // below can run for the opening of the page alone.
  const start = useEffectEvent(() => {
    // The field in the menu may have searched already, which has opened this page.
    const { search_terms: text } = address;
    // With "fish" in the address and in the store nothing is sent; with "fish" only in the address
    // the search begins.
    if (text && text !== present) search(text);
  });
  // Layout effects, so that the former page's results are gone before another search page begins.
  useLayoutEffect(() => start(), []);
  // An address without a text gives an empty string, which clears the results.
  useOtherAddress(() => search(readSearchAddress().search_terms ?? ''));
  useLayoutEffect(
    () => () => {
      // This is the cleanup, so it runs when the page is left and not when it opens.
      for (const clear of [setNoResults, clearResultSection, cleanSearchState]) dispatch(clear());
    },
    [dispatch],
  );
  return { isCountryOnly, search, changeCountry };
}

/** The link to this page was pressed on it, or the way back leads to another search. The page itself only replaces. */
function useOtherAddress(onChange: () => void) {
  const { location, action } = useSelector((state: WithRouter) => state.router);
  // The location that was dealt with last. It begins with the present one, so the first run of the
  // effect finds no change.
  const known = useRef(location);
  const follow = useEffectEvent(() => {
    // Locations are compared as objects, so a new entry with the same text still counts as a
    // change. A different pathname belongs to another page and is left alone.
    const isOther = known.current !== location && known.current.pathname === location.pathname;
    // Recorded for replacements too, or the next change would be compared with an outdated
    // location.
    known.current = location;
    if (isOther && action !== 'REPLACE') onChange();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every address
  useLayoutEffect(() => follow(), [location]);
}

/** Nothing was found, or nothing has been searched for. */
function NothingShown() {
  const { t } = useTranslation();
  const { noResults, search_terms: searchTerms } = useSelector(selectSearch);
  // The sections are empty in both cases, so only `noResults` tells a search in vain from no
  // search at all. `search` resets it with each new text.
  return noResults ? (
    <EmptyState
      image={noResultsIcon}
      title={t('search.search_empty_state.title', { searchTerms })}
      description={t('search.search_empty_state.description')}
    />
  ) : (
    <EmptyState
      image={searchingIcon}
      title={t('search.section_empty_state.title')}
      description={t('search.section_empty_state.description')}
    />
  );
}
