/*
 * Joins the address, the community slice and the general search component into one list of
 * questions. `useAddressFilters` first brings the filters of the address into the slice, and only
 * then is `SearchFilterSort` mounted. That component receives the applied filters and reports
 * changes and load requests, which are dispatched as actions. The results return through the slice
 * to the cards, and `InfiniteLoad` asks for each further page with the same filters and a new
 * offset.
 */
import { useCallback } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { sendEventRequest } from '../../../core/events/events.ts';
import type { Translate } from '../../../core/translation/keys.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { InfiniteLoad } from '../../../ui/kit/scrolling/InfiniteLoad.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { qnaSingleIcon } from '../../../ui/pictures/illustrations.ts';
import type { FilterName } from '../../../ui/search/records.ts';
import { SearchFilterSort } from '../../../ui/search/SearchFilterSort.tsx';
import { QuestionCard } from '../../shared/questions/QuestionCard.tsx';
import { changeOverviewFilters, getQAOverview } from '../actions.ts';
import { selectCommunity, type WithCommunity } from '../reducer.ts';
import { useAddressFilters } from './useAddressFilters.ts';

/**
 * Kept outside the component, so that the search component receives the same array on every
 * render.
 */
const filterOrder: FilterName[] = ['subject_id', 'school_track_id', 'grade_number', 'status'];

/**
 * These options are offered only while there are search terms; otherwise `sortOptions` is
 * undefined. It is a function because the titles depend on the current translation.
 */
const getQaSortOptions = (t: Translate) => [
  { value: 'rel', title: t('q_a.search_filter.sort_option_1') },
  { value: 'desc', title: t('q_a.search_filter.sort_option_2') },
];

/** All questions, which can be searched, filtered and sorted. */
export function QaOverviewTab({ isPublic, ask }: { isPublic?: boolean; ask: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The two flags are kept apart: `loading` goes to the search component as a whole, `loadingMore`
  // only to the list that is extended.
  const { overview, loading, loadingMore, appliedFilters } = useSelector(selectCommunity);
  // The number of results is also the offset of the next page: with 20 questions shown, the next
  // request has the applied filters and `offset: 20`. This relies on `results` holding the earlier
  // pages too, not just the latest one.
  const { results, total_count, available_filters } = overview;
  // While this is false the search component is not mounted, so its first load cannot start with
  // filters that differ from those in the address.
  const isReady = useAddressFilters();
  // One function for all cards, each of which calls it with a subject id.
  const filterBySubject = useSubjectFilter();
  return (
    <>
      <HelmetWrapper
        title="titles.questions_overview"
        description="meta_descriptions.questions_overview"
        noIndex={overview.no_index}
      />
      {isReady && (
        <SearchFilterSort
          firstLoad
          pageUrl="/questions/overview"
          appliedFilters={appliedFilters}
          availableFilters={available_filters}
          changeFilters={(change) => dispatch(changeOverviewFilters(change))}
          getData={(filters) => dispatch(getQAOverview(filters))}
          isResults={results.length > 0}
          loadingResults={loading}
          loadingSkeleton={
            <>
              {!available_filters && !appliedFilters.search_terms && <Skeleton className="search-skeleton" />}
              <SkeletonList count={5} type="card" className="list-item-skeleton community-skeleton" />
            </>
          }
          filterOrder={filterOrder}
          sortOptions={appliedFilters.search_terms ? getQaSortOptions(t) : undefined}
          sendEventRequest={(event) => dispatch(sendEventRequest(event))}
          searchPlaceholder={t('q_a.search_filter.search_placeholder')}
          menuHeight={400}
          emptyImage={qnaSingleIcon}
          emptyTitle={t('q_a.overview.empty_state.empty_list_title')}
          emptyDescription={t('q_a.overview.empty_state.empty_list_description')}
          emptyBtn={{ title: t('q_a.overview.ask_btn'), icon: 'icon-add', onClick: ask }}
        >
          <InfiniteLoad
            className="community-list"
            resultsLength={results.length}
            totalCount={total_count}
            loading={loadingMore}
            handlePagination={() => dispatch(getQAOverview({ ...appliedFilters, offset: results.length }))}
          >
            {results.map((question) => (
              <QuestionCard
                key={question.id}
                question={question}
                filterBySubject={filterBySubject}
                isAuthorPlain={isPublic}
              />
            ))}
          </InfiniteLoad>
        </SearchFilterSort>
      )}
    </>
  );
}

/** Leaves the questions about one subject. It stays the same function, so that a further page draws only its own cards. */
function useSubjectFilter() {
  // Takes the store instead of a selected value, so the filters are no dependency of the callback.
  // With `useSelector`, each change of a filter would make a new function and hand every card a
  // new prop.
  const store = useStore<WithCommunity>();
  return useCallback(
    (subjectId: number) => {
      // Read at the moment of the call, so the filters are current although the function is old.
      const { appliedFilters } = selectCommunity(store.getState());
      // Compared as text, so that '7' and 7 count as the same subject and choosing the applied one
      // again dispatches nothing. Without a subject filter the left side is 'undefined', which no
      // numeric id equals.
      if (String(appliedFilters.subject_id) !== String(subjectId))
        store.dispatch(changeOverviewFilters({ appliedFilters: { subject_id: subjectId } }));
    },
    [store],
  );
}
