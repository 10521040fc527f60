import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { goBack, navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { decodeText } from '../../core/addresses/routing.ts';
import { bracketQuery, parseQuery } from '../../core/requests/query.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import {
  cleanSearchState,
  clearResultSection,
  searchRequest,
  searchRequestDetails,
  setNoResults,
  setSearchResultsValue,
  setSearchValue,
} from '../../lists/search/actions.ts';
import { selectSearchText } from '../../lists/search/selectors.ts';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { useOnChange } from '../../ui/kit/base/useOnChange.ts';
import { Input } from '../../ui/kit/inputs/Input.tsx';
import { isWithin, usePath } from './place.ts';

const resultsPerKind = 5;

/** Searches everything, or one kind of result on the page of that kind. The search pages show the results. */
export function SearchBox() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const path = usePath();
  const country = useSelector((state: WithUser) => selectUser(state).country?.code);
  const [isFocused, setIsFocused] = useState(false);
  const isSearchPage = isWithin(path, '/search');
  const type = isSearchPage ? decodeText(path.split('/')[2] ?? '') : '';
  const text = useSelector(selectSearchText(type));
  const endedVisits = useEndedVisits(isSearchPage);

  const search = (search_terms: string) => {
    const { country_code } = parseQuery(history.location.search);
    const setText = type ? setSearchResultsValue : setSearchValue;
    dispatch(setText({ search_terms, noResults: false }));
    const options = { apply_default_filters: true, type: type || null, limit: resultsPerKind };
    if (!search_terms) {
      // The choice of a country stays for the next text.
      const query = bracketQuery({ country_code });
      navigateReplace((isSearchPage ? path : '/search') + (query && `?${query}`));
      dispatch(clearResultSection());
    } else if (type) dispatch(searchRequestDetails({ ...options, offset: 0 }));
    else dispatch(searchRequest({ ...options, ...(country_code && { country_code: country }) }));
  };
  const leave = () => {
    goBack();
    for (const clear of [clearResultSection, cleanSearchState, setNoResults]) dispatch(clear());
  };
  return (
    <search className={joinClasses('menu-search', (isFocused || isSearchPage) && 'expanded')}>
      <Input
        key={`${endedVisits} ${type}`}
        type="search"
        size="small"
        placeholder={t('search.search')}
        value={text}
        focusOnMount={Boolean(type)}
        goBack={isSearchPage ? leave : undefined}
        onChange={search}
        onClick={() => !isSearchPage && navigate('/search')}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
      />
    </search>
  );
}

/**
 * How often the user has left the search pages. As part of the field's key it resets the field each time. Otherwise a
 * search that still waits for more typing would open the search page again.
 */
function useEndedVisits(isSearchPage: boolean) {
  const [count, setCount] = useState(0);
  useOnChange(isSearchPage, (isOnSearchPage) => {
    if (!isOnSearchPage) setCount(count + 1);
  });
  return count;
}
