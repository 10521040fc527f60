/*
 * Runs a search for one kind of result, named by the route, and draws the sections it finds with
 * their filters. On mount the address is copied into the details state of the store and a request
 * goes out; later each change of text, filters or country writes that state first and then asks
 * again. The request itself carries only the kind and some flags, so text and filters have to be
 * in the store before it is dispatched.
 */
import { useEffectEvent, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { goBack, navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import NotFound from '../../ui/page/errors/NotFound.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { isNothing, without } from '../../ui/search/appliedFilters.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import {
  changeSearchDetailsFilters,
  clearResultSection,
  searchRequestDetails,
  setAppliedFilters,
  setSearchResultsValue,
  updateBookResults,
  updateSearchDetailsGroupResults,
} from './actions.ts';
import { readSearchAddress } from './address.ts';
import { NoSearchResults } from './NoSearchResults.tsx';
import type { SearchType } from './records.ts';
import { selectSearchDetails } from './reducer.ts';
import { SearchDetailsSection } from './SearchDetailsSection.tsx';
import { SearchPageBar } from './SearchPageBar.tsx';
import { SearchSkeleton } from './SearchSkeleton.tsx';
import { useSearchEvents } from './useSearchEvents.ts';
import './search.css';

/**
 * Also the list of kinds the route accepts. `satisfies` makes a new `SearchType` without a title
 * fail to compile.
 */
const titles = {
  books: 'titles.search_books',
  publisher_methods: 'titles.search_methods',
  official_lists: 'titles.search_official_lists',
  user_lists: 'titles.search_user_lists',
  groups: 'search.search_groups',
  topics: 'search.search_topics',
  qna_questions: 'search.search_qna_questions',
  full_exams: 'search.search_full_exams',
  exam_practice_sets: 'search.search_exam_practice_sets',
  user_quizzes: 'search.search_user_quizzes',
} as const satisfies Record<SearchType, string>;
/**
 * Looks at own keys only, so that a path ending in "constructor" or "toString" is not taken for a
 * kind, as it would be with `in`.
 */
const isSearchType = (type: string): type is SearchType => Object.hasOwn(titles, type);

/** Searches one kind of result, and shows all of them with their filters. */
export default function SearchDetails({ parameters: { type = '' } }: PageProps) {
  // The key mounts `Details` anew when the kind changes. Without it the mount effect would not run
  // again, and the results of the former kind would stay. A missing parameter becomes '' and ends
  // in `NotFound`.
  return isSearchType(type) ? <Details key={type} type={type} /> : <NotFound />;
}

function Details({ type }: { type: SearchType }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const {
    search_terms: text,
    result_sections: sections,
    allSearchData,
    loading,
    appliedFilters,
  } = useSelector(selectSearchDetails);
  const { search, changeFilters, clearFilters, changeCountry } = useDetailsSearch(type);
  const report = useSearchEvents({ term: text, found: allSearchData });
  // The skeleton shows only while `loading` is set; requests with `noNeedLoader` leave the present
  // sections standing. The first section alone decides between results and the empty message. The
  // country switch is on when the key `country_code` exists, whatever its value, so turning it off
  // must remove the key.
  return (
    <PageMain className="search-page">
      <HelmetWrapper title={titles[type]} />
      <h1 className="visually-hidden">{t(titles[type])}</h1>
      <SearchPageBar
        text={text}
        placeholder={t(`search.search_${type}`)}
        onSearch={search}
        onBack={goBack}
        isCountryOnly={'country_code' in appliedFilters}
        onCountryChange={changeCountry}
      />
      {loading ? (
        <SearchSkeleton count={6} withFilters />
      ) : sections[0]?.results.length ? (
        sections.map((section) => (
          <SearchDetailsSection
            key={section.search_type}
            section={section}
            onFilterChange={changeFilters}
            onOpen={report}
            onBookChange={(bookId, isAdded) => dispatch(updateBookResults(bookId, isAdded))}
            onGroupChange={(groupId, change) => dispatch(updateSearchDetailsGroupResults(groupId, change))}
          />
        ))
      ) : (
        <NoSearchResults type={type} onClear={clearFilters} />
      )}
    </PageMain>
  );
}

function useDetailsSearch(type: SearchType) {
  const dispatch = useDispatch();
  const { search_terms: present, appliedFilters, isChangeFilters } = useSelector(selectSearchDetails);
  const country = useSelector(selectUser).country?.code;

  // Stores the text, then asks for results; an empty text sends no request and clears the sections
  // instead. `isChangeFilters` is the value of the last render, so a caller that has just
  // dispatched a new one must pass it along, as `start` does.
  const begin = (search_terms: string, areFiltersChosen = isChangeFilters) => {
    dispatch(setSearchResultsValue({ search_terms, noResults: false }));
    if (search_terms) dispatch(searchRequestDetails({ type, apply_default_filters: !areFiltersChosen }));
    else dispatch(clearResultSection());
  };
  const search = (search_terms: string) => {
    begin(search_terms);
    if (!search_terms) navigateReplace(`/search/${type}`);
  };
  // Replaces the whole set of filters, so callers pass along whatever should remain.
  const apply = (filters: AppliedFilters, apply_default_filters = false) => {
    dispatch(setAppliedFilters({ appliedFilters: filters }));
    dispatch(searchRequestDetails({ type, apply_default_filters, noNeedLoader: true }));
  };
  /** The country has a switch of its own, and stays. */
  const changeFilters = (filters: AppliedFilters) => {
    // The filter bar never gets to see the country, so it is missing from `filters` and is taken
    // from the store again.
    const { country_code } = appliedFilters;
    dispatch(changeSearchDetailsFilters({ isChangeFilters: true }));
    // With country NL applied, an empty choice gives { country_code: 'NL' } and asks for the
    // default filters, because only `filters` is counted, not the country.
    apply({ ...filters, ...(country_code && { country_code }) }, Object.keys(filters).length === 0);
  };
  // The old key is taken out first, so switching off leaves none. Switching on while the user's
  // country is unknown has the same outcome.
  const changeCountry = (isForCountry: boolean) =>
    apply({ ...without(appliedFilters, 'country_code'), ...(isForCountry && country && { country_code: country }) });

  /** The country goes last, when nothing else is left to clear. */
  const clearFilters = () =>
    isNothing(without(appliedFilters, 'country_code')) ? changeCountry(false) : changeFilters({});

  // As an effect event it reads the text of the latest render without being a dependency, so the
  // effect below can run on mount only.
  const start = useEffectEvent(() => {
    // Without a text in the address, the one already in the store is searched for.
    const { search_terms = present, filters, change_filters } = readSearchAddress();
    dispatch(changeSearchDetailsFilters({ isChangeFilters: change_filters }));
    dispatch(setAppliedFilters({ appliedFilters: filters }));
    begin(search_terms, change_filters);
  });
  // Before the first drawing: the results of a former visit must not show.
  useLayoutEffect(() => start(), []);
  return { search, changeFilters, clearFilters, changeCountry };
}
