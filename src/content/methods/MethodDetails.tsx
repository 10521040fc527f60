/*
 * Shows one method with its books, and the filters that narrow them. The outer component decides
 * when a method may open and clears the state when it closes; the inner one reads that state and
 * sends the requests. Filters go into the store through `change`, and books are asked for through
 * `load`. Replies come back through `selectMethod` to the header, the filter bar and the grid.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { getSlug } from '../../core/text/titles.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { LanguageSelector } from '../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import type { AppliedFilters } from '../../ui/search/records.ts';
import { SearchFilterSort } from '../../ui/search/SearchFilterSort.tsx';
import { getMethodPath } from '../shared/paths.ts';
import { DEFAULT_FILTERS, type FilterQuery } from '../shared/serverFilters.ts';
import { useFilterStart } from '../shared/useFilterStart.ts';
import { changeMethodDetailsFilters, clearMethodDetails, getMethodDetailsRequest } from './actions.ts';
import { MethodBookGrid } from './MethodBookGrid.tsx';
import { MethodHeader } from './MethodHeader.tsx';
import { MethodSkeleton } from './MethodSkeleton.tsx';
import { selectMethod } from './reducer.ts';
import './methodDetails.css';

/** A publisher's method: its books for all levels, classes and editions. */
export default function MethodDetails({ parameters: { id = '', title }, isPublic }: PageProps) {
  const dispatch = useDispatch();
  // A method opens once the filters of the former one are gone. All that is one drawing.
  const [openId, setOpenId] = useState<string>();
  // Going from id 5 to 7, the first render still has `openId` 5, so no method is drawn. Then the
  // cleanup clears the state of 5, and `setOpenId` lets 7 mount with the initial state. A layout
  // effect does this before the browser paints; a plain effect could let the empty page flash.
  // `void` keeps the cleanup from returning the action.
  useLayoutEffect(() => {
    setOpenId(id);
    return () => void dispatch(clearMethodDetails());
  }, [dispatch, id]);
  return (
    <PageMain className="book-details method-details" isPublic={isPublic}>
      {openId === id && <Method key={id} id={id} title={title} isPublic={isPublic} />}
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

function Method({ id, title, isPublic }: { id: string; title?: string; isPublic?: boolean }) {
  const dispatch = useDispatch();
  const { publisher_method: method, no_index, appliedFilters, loading, loadingFilter } = useSelector(selectMethod);
  const { name, books } = method;
  const change = (changed: { appliedFilters: AppliedFilters }) => dispatch(changeMethodDetailsFilters(changed));
  // The name is undefined until the first reply. So the first request sends `firstLoad` as false
  // and the header shows skeletons too; later ones send true, and only the books reload.
  const load = (query: FilterQuery = {}) =>
    dispatch(getMethodDetailsRequest({ id, query, firstLoad: name !== undefined }));
  const isStarted = useFilterStart({ applied: appliedFilters, change, loadDefault: () => load(DEFAULT_FILTERS) });

  // Corrects an address whose title is missing or outdated, once the name is known. It replaces
  // the history entry, so going back does not lead to the wrong title, and it keeps the query
  // string.
  useEffect(() => {
    if (name && title !== getSlug(name)) navigateReplace(getMethodPath(id, name) + history.location.search);
  }, [id, name, title]);
  return (
    <>
      {name && (
        <HelmetWrapper
          title="titles.method_details"
          titleProps={{ methodTitle: name }}
          description="meta_descriptions.method_details"
          descProps={{ methodTitle: name }}
          noIndex={no_index}
        />
      )}
      <MethodHeader method={method} loading={loading} isPublic={isPublic} />
      <SearchFilterSort
        firstLoad={isStarted}
        pageUrl={getMethodPath(id, name ?? title)}
        appliedFilters={appliedFilters}
        availableFilters={books?.available_filters}
        changeFilters={change}
        getData={load}
        isResults={Boolean(books?.results.length)}
        withoutSearch
        showFullBar
        loadingResults={loadingFilter}
        loadingSkeleton={<MethodSkeleton withFilters={!books?.available_filters} />}
      >
        <MethodBookGrid books={books?.results ?? []} isPublic={isPublic} />
      </SearchFilterSort>
    </>
  );
}
